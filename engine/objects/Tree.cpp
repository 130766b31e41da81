/*
 * Turns a blueprint into a tree of objects, in two passes. MakeAll creates objects and components
 * depth first and notes which part of the blueprint belongs to which component; ReadFields then
 * fills them in that order. While a component is read, `reading` tells ReadRef and AuthoredEvent
 * where they are, so that names in the file can be resolved against the tree around that
 * component. Mistakes in the file are reported and passed over, and the rest of the tree is still
 * built.
 */
#include "engine/objects/Tree.h"

#include "engine/app/Log.h"
#include "engine/data/Lists.h"
#include "engine/objects/Blueprint.h"

namespace engine {

namespace {

// `from` points into the blueprint, which therefore has to stay in place until Build has read all
// fields.
struct ToRead {
    Component* component;
    const Json* from;
};

// The object and tree whose fields are being read, for references and authored events.
struct Reading {
    GameObject* object = nullptr;
    GameObject* root = nullptr;
};
// Set only for the length of ReadFields. Outside it `object` is null, and references and calls are
// refused.
Reading reading;

// The objects called `name` on the highest level below `object` that has any.
std::vector<GameObject*> NearestBelow(GameObject& object, std::string_view name) {
    std::vector<GameObject*> found, level = object.Children();
    while (found.empty() && !level.empty()) {
        std::vector<GameObject*> next;
        // The level is walked to its end even after a hit, so that all namesakes on it are found
        // and FindNamed can tell that a name is ambiguous.
        for (GameObject* one : level) {
            if (one->name == name) found.push_back(one);
            Append(next, one->Children());
        }
        level = std::move(next);
    }
    return found;
}

// The object that a file means by a name or a path: looked for below `from`, then below the objects above it, until
// some bear the name. `count` tells how many did. ".." is the object right above.
GameObject* FindNamed(GameObject& from, std::string_view path, size_t& count) {
    if (path == "..") return count = from.Parent() ? 1 : 0, from.Parent();
    // Only the first part of a path is searched for. For "Sea/Boat" the nearest "Sea" is looked
    // for, then "Boat" is asked of it as a child; a name without a slash is its own first part.
    const std::string_view first = path.substr(0, path.find('/'));
    for (GameObject* at = &from; at; at = at->Parent()) {
        // Each object on the way up is tested itself before what lies below it, so a component can
        // name its own object.
        auto found = at->name == first ? std::vector{at} : NearestBelow(*at, first);
        count = found.size();
        if (!count) continue;
        // The search ends with the first part found: if the rest of the path is missing there, the
        // result is null although `count` isn't 0, and no higher object is tried.
        return first == path ? found.front() : found.front()->Child(path.substr(first.size() + 1));
    }
    return nullptr;
}

void AddNames(GameObject& object, std::vector<std::string>& names) {
    names.push_back(object.name);
    for (GameObject* child : object.Children()) AddNames(*child, names);
}

void ReadPlace(GameObject& object, const Json& from) {
    const auto read = [&](const char* word, vec3 value) {
        FromJson(from[word], value);
        return value;
    };
    object.SetLocalPosition(read("position", vec3(0)));
    object.SetLocalRotation(read("rotation", vec3(0)));
    object.SetLocalScale(read("scale", vec3(1)));
    object.SetActive(from["active"].Bool(true));
}

// Adds the components but reads none of their fields. Words that are neither a component nor known
// for objects are reported and skipped.
void MakeComponents(GameObject& object, const Json& node, std::vector<ToRead>& toRead) {
    for (const auto& [key, value] : node.AsMap()) {
        if (!Blueprint::NamesComponent(key)) {
            if (!Blueprint::IsObjectWord(key)) NoSuch("word for objects", key, Blueprint::ObjectWords(), value);
            continue;
        }
        const ComponentClass* type = ComponentClass::Find(key);
        if (!type) {
            NoSuch("component", key, ComponentClass::Names(), value);
            continue;
        }
        if (!value.IsList()) {
            toRead.push_back({&object.Add(*type), &value});
            continue;
        }
        // A list stands for several components of one class: two entries add two, each read from
        // its own entry.
        for (const Json& each : value.AsList()) toRead.push_back({&object.Add(*type), &each});
    }
}

// A name in the file comes first, then the one the caller gives, then the first component's class.
// A child with only a "Camera" in it is called "Camera".
std::string NameOf(const Json& node, std::string_view fallback) {
    if (node["name"].IsText()) return node["name"].Text();
    if (!fallback.empty()) return std::string(fallback);
    for (const auto& entry : node.AsMap())
        if (Blueprint::NamesComponent(entry.first)) return entry.first;
    return "Object";
}

void ReadFields(const ToRead& one, GameObject& root) {
    // Reading a template field can run Build again inside this call, so the outer state is kept
    // here and put back at the end. Without that, the remaining references would be looked up in
    // the wrong tree.
    const Reading outer = std::exchange(reading, {&one.component->object, &root});  // a field may read a template
    RecordType& fields = one.component->Class().fields;
    if (!one.from->IsNull()) ReadRecord(*one.from, one.component, fields);

    // A reference left out takes the object below that bears the field's name.
    for (const Field& field : fields.Of(one.component)) {
        // Reference fields are known by their read function. One that the file does fill is left
        // alone, even if its name couldn't be resolved.
        if (field.type->read != &detail::ReadRef || !(*one.from)[field.name].IsNull()) continue;
        const auto found = NearestBelow(one.component->object, field.name);
        const auto& ways = *static_cast<const detail::RefWays*>(field.type->ways);
        // Among several objects of that name the first is taken without a word, unlike in ReadRef.
        // `take` gets the address of the field inside the component.
        if (!found.empty()) ways.take(reinterpret_cast<char*>(one.component) + field.offset, *found.front());
    }
    reading = outer;
}

GameObject& MakeAll(const Json& node, std::string_view name, GameObject* parent, std::vector<ToRead>& toRead) {
    GameObject& object = Tree::MakeObject(NameOf(node, name), parent);
    ReadPlace(object, node);
    MakeComponents(object, node, toRead);
    for (const Json& child : node["children"].AsList()) MakeAll(child, "", &object, toRead);
    return object;
}

}  // namespace

// Nothing here frees the object: it belongs to whoever hangs it into a tree or discards it.
GameObject& Tree::MakeObject(std::string name, GameObject* parent) {
    auto& object = *new GameObject();
    object.name = std::move(name);
    if (parent) object.Attach(parent);
    return object;
}

// Takes over name, place and active flag, but neither components nor children;
// Template::CopyUnborn adds those itself.
GameObject& Tree::MakeTwin(const GameObject& original, GameObject* parent) {
    GameObject& twin = MakeObject(original.name, parent);
    twin.localPosition = original.localPosition;
    twin.localRotation = original.localRotation;
    twin.localScale = original.localScale;
    twin.active = original.active;
    return twin;
}

void Tree::Hang(GameObject& object, GameObject& below) { object.Attach(&below); }

GameObject& Tree::Build(const Json& blueprint, std::string_view name) {
    std::vector<ToRead> toRead;
    GameObject& root = MakeAll(blueprint, name, nullptr, toRead);
    // A component may refer to an object that stands later in the file, so no field is read before
    // the last object exists.
    for (const ToRead& one : toRead) ReadFields(one, root);
    return root;
}

// --- References and authored events, which need to know the tree around them ---

void detail::ReadRef(const Type& type, const Json& from, void* to) {
    if (from.IsNull()) return;
    if (!reading.object || !from.IsText()) return Expected("the name of an object of this file", from);
    size_t count = 0;
    GameObject* found = FindNamed(*reading.object, from.Text(), count);
    std::vector<std::string> known;
    // The names of the whole tree are gathered only for the message about a name that wasn't
    // found.
    if (!found) AddNames(*reading.root, known);
    // Asked first, because an ambiguous name still yields an object, and that one must not be
    // taken.
    if (count > 1)
        Expected(Text("a name that one object bears, but ", int(count), " are called \"", from.Text(), "\""), from);
    else if (!found)
        NoSuch("object", from.Text(), known, from);
    else if (!static_cast<const RefWays*>(type.ways)->take(to, *found))
        Expected(Text("an object with the right component, but \"", from.Text(), "\" has none"), from);
}

void detail::WriteRef(const Type&, JsonWriter& to, const void*) { to.Null(); }

void AuthoredEvent::ReadFrom(const Json& from) {
    // Reading replaces earlier calls, and a null leaves the event empty.
    calls.clear();
    if (from.IsNull()) return;
    if (from.IsMap() && !from["calls"].IsNull()) {
        for (const Json& call : from["calls"].AsList()) ReadCall(call);
    } else {
        ReadCall(from);
    }
}

// A call is "Hide", ["Show", 3] or {"on": "Sun", "call": ["Wobble", 2]}.
void AuthoredEvent::ReadCall(const Json& from) {
    if (!reading.object) return Expected("no call here: only components can have them", from);
    const Json& words = from.IsMap() ? from["call"] : from;
    const std::string& name = words.IsList() ? words[0].Text() : words.Text();

    GameObject* host = reading.object;
    if (from.IsMap() && !from["on"].IsNull()) {
        size_t count = 0;
        host = FindNamed(*host, from["on"].Text(), count);
        if (!host || count > 1) return Expected("the name of one object as \"on\"", from);
    }
    std::vector<std::string> known;
    // The search starts at the component's own object, or the one given as "on", and climbs to the
    // root. The first operation of that name wins, so a nearer component hides one higher up.
    for (; host; host = host->Parent()) {
        for (Component* component : host->Components()) {
            for (const Operation& operation : component->Class().operations) {
                known.emplace_back(operation.name);
                if (operation.name != name) continue;
                // The first entry of a list is the operation's name: ["Show", 3] has two entries
                // and so gives one argument, a plain "Hide" none.
                const int given = words.IsList() ? int(words.AsList().size()) - 1 : 0;
                // A wrong number of arguments ends the search; an operation of the same name
                // higher up isn't tried.
                if (given != operation.argumentCount)
                    return Expected(Text(operation.argumentCount, " arguments for \"", name, "\""), words);
                OneCall call{component, &operation, {}};
                for (int i = 1; i <= operation.argumentCount; ++i) call.with.push_back(ReadArgument(words[size_t(i)]));
                calls.push_back(std::move(call));
                return;
            }
        }
    }
    NoSuch("operation", name, known, from);
}

// A text that names an object of the file stands for that object too.
Argument AuthoredEvent::ReadArgument(const Json& from) {
    Argument argument{from, nullptr};
    size_t count = 0;
    // Any text is tried as a name, and one that fits nothing is no mistake: `object` stays null
    // and the text itself is kept. Of several namesakes the first is taken.
    if (from.IsText()) argument.object = FindNamed(*reading.object, from.Text(), count);
    return argument;
}

}  // namespace engine
