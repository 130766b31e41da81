/*
 * Reads template files into trees that never live, and stamps living copies from them. The
 * constructor builds a tree once per file and shares it through a map, while a template written in
 * place gets a tree of its own. TemplateTree numbers the objects and components of the original;
 * CopyUnborn makes the twins in exactly that order, so a number found for an original is also the
 * index of its twin. The public copying methods differ in what they set before Life::Update, or
 * leave that call out.
 */
#include "engine/objects/Template.h"

#include <algorithm>
#include <map>

#include "engine/app/Log.h"
#include "engine/data/Content.h"
#include "engine/objects/Blueprint.h"
#include "engine/objects/Life.h"
#include "engine/objects/Scenes.h"
#include "engine/objects/Tree.h"

namespace engine {

namespace {

// Notes whether a component refers to anything in its own tree.
struct RefCounter : Twins {
    Referable* TwinOf(Referable&) const override {
        ++count;
        return nullptr;
    }
    mutable int count = 0;
};

}  // namespace

// The original: a tree that never lives, kept as the list that copying walks. Parents stand before their children.
struct TemplateTree {
    // `refers` is found out once, when the template is made, so that copying can skip the
    // rebinding of components without references into the tree.
    struct Part {
        Component* component;
        bool refers;
    };
    struct Object {
        GameObject* object;
        // An index into `objects`, or -1 for the root.
        int parent;
        std::vector<Part> parts;
    };

    std::string file;
    std::vector<Object> objects;
    // Two objects with one and two components get 0 and 1 for the objects, then 2 for the first
    // one's component and 3 and 4 for the second one's.
    std::vector<std::pair<const Referable*, int>> numbers;  // sorted by address; components after objects

    TemplateTree(std::string file, GameObject& root) : file(std::move(file)) {
        Add(root, -1);
        for (int i = 0; i < int(objects.size()); ++i) numbers.emplace_back(objects[size_t(i)].object, i);
        int next = int(objects.size());
        for (Object& object : objects)
            for (Part& part : object.parts) numbers.emplace_back(part.component, next++);
        std::ranges::sort(numbers);
    }
    // The template owns its tree: when the last holder of the shared pointer lets go, the whole
    // original is discarded.
    ~TemplateTree() { Life::Discard(*objects.front().object); }

    void Add(GameObject& object, int parent) {
        Object made{&object, parent, {}};
        for (Component* component : object.Components()) {
            RefCounter counter;
            RebindRecord(component, component->Class().fields, counter);
            made.parts.push_back({component, counter.count > 0});
        }
        // The number is taken and the object stored before the recursion, which puts each parent
        // ahead of its children.
        const int number = int(objects.size());
        objects.push_back(std::move(made));
        for (GameObject* child : object.Children()) Add(*child, number);
    }
};

namespace {

// The objects and components of one copy, by the numbers of their originals.
struct Copies : Twins {
    explicit Copies(const TemplateTree& tree) : tree(tree) { made.reserve(tree.numbers.size()); }

    Referable* TwinOf(Referable& original) const override {
        // A binary search, which relies on `numbers` being sorted by address. An original outside
        // the tree has no twin and gives null.
        auto found = std::ranges::lower_bound(tree.numbers, &original, {}, [](auto& entry) { return entry.first; });
        return found != tree.numbers.end() && found->first == &original ? made[size_t(found->second)] : nullptr;
    }

    const TemplateTree& tree;
    std::vector<Referable*> made;
};

std::map<std::string, std::shared_ptr<const TemplateTree>, std::less<>>& Loaded() {
    static std::map<std::string, std::shared_ptr<const TemplateTree>, std::less<>> loaded;
    return loaded;
}

}  // namespace

Template::Template(std::string_view file) {
    // The entry found can be a null pointer while that same file is still being built. The
    // template then stays empty, and ReadFrom logs it.
    if (auto found = Loaded().find(file); found != Loaded().end()) {
        tree = found->second;
        return;
    }
    const Json& json = Blueprint::Of(file);
    if (json.IsNull()) return;
    Loaded()[std::string(file)];  // a template that names itself finds nothing here
    // The root is named after the last part of the path: "views/QuitView" gives "QuitView".
    // Without a slash, `rfind` gives npos, which wraps to 0 with the 1 added, and the whole name
    // is taken.
    GameObject& root = Tree::Build(json, file.substr(file.rfind('/') + 1));
    tree = Loaded()[std::string(file)] = std::make_shared<const TemplateTree>(std::string(file), root);
}

// Templates still held elsewhere keep their trees through their own shared pointers; only later
// lookups read anew.
void Template::Forget() {
    Loaded().clear();
    Blueprint::Forget();
    Content::Forget();
}

const GameObject* Template::Root() const { return tree ? tree->objects.front().object : nullptr; }

GameObject& Template::Copy(GameObject* parent, vec3 localPosition) const {
    GameObject& copy = CopyUnborn(parent);
    // The place is set before the update, so whatever that sets going finds the copy where it
    // belongs.
    copy.SetLocalPosition(localPosition);
    Life::Update(copy);
    return copy;
}

GameObject& Template::CopyInactive(GameObject* parent) const {
    GameObject& copy = CopyUnborn(parent);
    copy.SetActive(false);
    return copy;
}

GameObject& Template::CopyAt(vec3 worldPosition, GameObject* parent) const {
    GameObject& copy = CopyUnborn(parent);
    // World coordinates depend on the parent, so this needs the copy to be hung already, as
    // CopyUnborn leaves it.
    copy.SetPosition(worldPosition);
    copy.SetRotation(vec3(0));
    Life::Update(copy);
    return copy;
}

// All objects first, then their fields, so that references inside the tree find the copies.
GameObject& Template::CopyUnborn(GameObject* parent) const {
    if (!tree) throw std::logic_error("a copy of a template that isn't there");
    Copies copies(*tree);
    for (const auto& one : tree->objects) {
        GameObject* above = one.parent < 0 ? nullptr : static_cast<GameObject*>(copies.made[size_t(one.parent)]);
        copies.made.push_back(&Tree::MakeTwin(*one.object, above));
    }
    // Components are appended in the order in which TemplateTree numbered them. All must be there
    // before the first rebinding, or TwinOf would index past the end of `made`.
    for (size_t i = 0; i < tree->objects.size(); ++i) {
        auto& object = static_cast<GameObject&>(*copies.made[i]);
        for (const auto& part : tree->objects[i].parts) copies.made.push_back(&object.Add(part.component->Class()));
    }
    size_t next = tree->objects.size();
    for (const auto& one : tree->objects) {
        for (const auto& part : one.parts) {
            auto* component = static_cast<Component*>(copies.made[next++]);
            RecordType& fields = part.component->Class().fields;
            // The copied fields still refer to the original's objects, so the rebinding has to
            // come after the copying, never before.
            CopyRecord(part.component, component, fields);
            if (part.refers) RebindRecord(component, fields, copies);
        }
    }
    auto& root = static_cast<GameObject&>(*copies.made.front());
    // Hung last, so the tree above gets the copy only when it is complete.
    Tree::Hang(root, parent ? *parent : Scenes::BootRoot());
    return root;
}

void Template::ReadFrom(const Json& from) {
    if (from.IsNull()) return;
    if (from.IsMap()) {
        const Json blueprint = Blueprint::OfPart(from);
        tree = std::make_shared<const TemplateTree>("", Tree::Build(blueprint, ""));
        return;
    }
    if (!Content::Has(from.Text())) return NoSuch("template", from.Text(), Content::List(""), from);
    if (const Template read(from.Text()); read)
        *this = read;
    else
        LogError(Text(from.Place(), ": this template names itself"));
}

void Template::WriteTo(JsonWriter& to) const {
    if (tree)
        to.Text(tree->file);
    else
        to.Null();
}

}  // namespace engine
