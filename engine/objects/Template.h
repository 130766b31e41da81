#pragma once

#include <memory>

#include "engine/objects/Component.h"

namespace engine {

struct TemplateTree;

// A tree of objects that can be copied: a cell, an item, a window. Content names it by its file, "views/QuitView", or
// writes it in place: { "template": "board/Source", "energy": 5 }.
class Template {
public:
    Template() = default;
    Template(std::string_view file);

    explicit operator bool() const { return tree != nullptr; }
    friend bool operator==(const Template&, const Template&) = default;

    // The copy is the parent's last child and can be used at once. It starts with the template's active flag; fields of
    // an inactive copy can be filled before it is first switched on.
    GameObject& Copy(GameObject* parent = nullptr, vec3 localPosition = {0, 0, 0}) const;
    GameObject& CopyInactive(GameObject* parent = nullptr) const;                // whatever the template's own flag
    GameObject& CopyAt(vec3 worldPosition, GameObject* parent = nullptr) const;  // unrotated

    // A component of the template itself, to be read without a copy.
    template <class T> const T* Get() const { return Root() ? Root()->template Get<T>() : nullptr; }

    // Drops what was read of the content, templates and all, so that a restart reads its files anew.
    static void Forget();

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;

private:
    const GameObject* Root() const;
    GameObject& CopyUnborn(GameObject* parent) const;
    std::shared_ptr<const TemplateTree> tree;
};

}  // namespace engine
