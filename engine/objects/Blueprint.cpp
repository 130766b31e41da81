/*
 * Works templates into written objects. Of looks a file up in a cache and otherwise calls
 * ResolveFile; Resolve first builds the template that a node names, through ResolveFile again, and
 * Apply then lays the node's own keys over it, resolving children as it adds them. Place finds the
 * spot that a path in "change", "settings" or "childrenIn" leads to. Mistakes found on the way are
 * reported and passed over, so the rest of the tree still comes out.
 */
#include "engine/objects/Blueprint.h"

#include <map>

#include "engine/app/Log.h"
#include "engine/data/Content.h"
#include "engine/data/Lists.h"
#include "engine/objects/Component.h"

namespace engine {

bool Blueprint::NamesComponent(std::string_view key) { return !key.empty() && key[0] >= 'A' && key[0] <= 'Z'; }

const std::vector<std::string>& Blueprint::ObjectWords() {
    static const std::vector<std::string> words{"name",  "active",   "position", "rotation",
                                                "scale", "children", "settings", "childrenIn"};
    return words;
}

bool Blueprint::IsObjectWord(std::string_view key) { return Contains(ObjectWords(), key); }

namespace {

std::map<std::string, Json, std::less<>>& ResolvedFiles() {
    // Entries of a map stay where they are, so references that Of gave out hold while files are
    // added, until Forget.
    static std::map<std::string, Json, std::less<>> files;
    return files;
}

Json* ChildNamed(Json& node, std::string_view name) {
    if (!node["children"].IsList()) return nullptr;
    for (Json& child : node["children"].MakeList())
        if (std::as_const(child)["name"].Text() == name) return &child;
    return nullptr;
}

// The keys that may stand beside the components of an object that builds on a template.
std::vector<std::string> SettingsOf(const Json& object) {
    std::vector<std::string> names = Blueprint::ObjectWords();
    for (const auto& entry : object["settings"].AsMap()) names.push_back(entry.first);
    return names;
}

// Fields are replaced one by one, so that a variation says only what differs.
void ChangeComponent(Json& component, const Json& change) {
    // A component with a text and a size, changed by a size alone, keeps its text. If either side
    // isn't a map, the whole is replaced.
    if (!change.IsMap() || !component.IsMap()) {
        component = change;
        return;
    }
    for (const auto& [field, value] : change.AsMap()) component[field] = value;
}

// Follows "Label.Text.text": children by name, then a component, then its fields.
Json* Place(Json& node, std::string_view path) {
    Json* at = &node;
    bool isInComponent = false;
    while (!path.empty()) {
        const size_t dot = path.find('.');
        const std::string_view step = path.substr(0, dot);
        path = dot == path.npos ? std::string_view() : path.substr(dot + 1);
        // A key that the object has goes before a child of that name, and after the first key no
        // more children are looked for: in "Label.Text.text", Label is a child, Text its component
        // and text a field.
        Json* child = isInComponent || std::as_const(*at).AsMap().Has(step) ? nullptr : ChildNamed(*at, step);
        if (child) {
            at = child;
            continue;
        }
        // A capitalised step that is neither a child, a component already there nor a known class
        // leads nowhere, which callers report. A known class passes, so a path can add a
        // component.
        if (!isInComponent && Blueprint::NamesComponent(step) && !std::as_const(*at).AsMap().Has(step) &&
            !ComponentClass::Find(step))
            return nullptr;
        isInComponent = true;
        at = &(*at)[step];
    }
    return at;
}

Json Resolve(const Json& node);
Json ResolveFile(std::string_view file);

// The files that are being resolved, each within the one before it.
std::vector<std::string>& Unfinished() {
    static std::vector<std::string> files;
    return files;
}

// Where a template wants the children of those who build on it: "childrenIn": "Window.Rows"
Json& Inside(Json& to, const std::string& path) {
    // An empty path leads to `to` itself, so the children then go directly below it.
    Json* found = Place(to, path);
    if (found && found->IsMap()) return *found;
    Expected(Text("the path of an object below as \"childrenIn\", but there is no \"", path, "\""), to["childrenIn"]);
    return to;
}

void Apply(Json& to, const Json& from) {
    // Taken before the loop, which may overwrite it: the template decides where these children go,
    // while the object's own "childrenIn" is for those who build on it.
    const std::string childrenIn = std::as_const(to)["childrenIn"].Text();
    for (const auto& [key, value] : from.AsMap()) {
        if (key == "template") continue;
        if (key == "children") {
            auto& children = Inside(to, childrenIn)["children"].MakeList();
            for (const Json& child : value.AsList()) children.push_back(Resolve(child));
        } else if (key == "change") {
            for (const auto& [path, change] : value.AsMap()) {
                Json* object = Place(to, path);
                if (object && object->IsMap())
                    Apply(*object, change);
                else
                    Expected(Text("the path of an object below, but there is no \"", path, "\""), change);
            }
        } else if (key == "settings") {
            for (const auto& [name, path] : value.AsMap()) to["settings"][name] = path;
        } else if (Blueprint::NamesComponent(key)) {
            ChangeComponent(to[key], value);
        } else if (const Json* setting = std::as_const(to)["settings"].AsMap().Find(key)) {
            // If the settings hold "title": "Label.Text.text", then "title": "Shop" writes into
            // that field. Settings are tried before the object words, so one of the same name
            // wins.
            if (Json* place = Place(to, setting->Text()))
                *place = value;
            else
                Expected(Text("a setting that leads somewhere, but \"", setting->Text(), "\" doesn't"), *setting);
        } else if (Blueprint::IsObjectWord(key)) {
            to[key] = value;
        } else if (from["template"].IsNull() || Content::Has(from["template"].Text())) {  // a missing template was told
            NoSuch("setting", key, SettingsOf(to), value);
        }
    }
}

Json Resolve(const Json& node) {
    static const Json kEmpty{Json::Map()};
    if (!node.IsMap()) {
        Expected("an object", node);
        return kEmpty;
    }
    const Json& base = node["template"];
    Json made = kEmpty;
    // If A builds on B and B on A, A is still listed when it comes up again. The base then stays
    // empty, and the node's own keys are applied all the same.
    if (Contains(Unfinished(), base.Text()))
        LogError(Text(base.Place(), ": this template builds on itself"));
    else if (Content::Has(base.Text()))
        made = ResolveFile(base.Text());
    else if (!base.IsNull())
        NoSuch("template", base.Text(), Content::List(""), base);
    Apply(made, node);
    return made;
}

// The object in a file is called like the file, unless it says otherwise. A damaged file still makes the class that
// bears its name, so that a broken window is an empty one.
Json ResolveFile(std::string_view file) {
    const std::string name(file.substr(file.rfind('/') + 1));
    const Json& json = Content::Read(file);
    // Listed only while its own tree is resolved, so two siblings may build on one template
    // without counting as a circle.
    Unfinished().emplace_back(file);
    Json made = json.IsNull() ? Json(Json::Map()) : Resolve(json);
    Unfinished().pop_back();
    // `made` may bear the template's name, which the file's own replaces: "Windows/Shop" gives
    // "Shop".
    if (json["name"].IsNull()) made["name"] = name;
    if (Content::IsDamaged(file) && ComponentClass::Find(name) && std::as_const(made)[name].IsNull())
        made[name] = Json::Map();
    return made;
}

}  // namespace

const Json& Blueprint::Of(std::string_view file) {
    static const Json kNone;
    auto& files = ResolvedFiles();
    if (auto found = files.find(file); found != files.end()) return found->second;
    // A file that is there but reads as null still becomes an object. A missing one isn't cached,
    // so it is looked for again next time.
    if (Content::Read(file).IsNull() && !Content::Has(file)) return kNone;
    return files[std::string(file)] = ResolveFile(file);
}

Json Blueprint::OfPart(const Json& writtenInPlace) { return Resolve(writtenInPlace); }

void Blueprint::Forget() { ResolvedFiles().clear(); }

}  // namespace engine
