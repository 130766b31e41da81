#pragma once

#include <string>
#include <vector>

#include "engine/objects/Component.h"

namespace engine {

// Makes a tree of objects that doesn't live yet, from the blueprint of a template or a scene.
class Tree {
public:
    // Makes all objects first and then reads their fields. The root has no parent.
    static GameObject& Build(const Json& blueprint, std::string_view name);

    // Single objects that don't live yet.
    static GameObject& MakeObject(std::string name, GameObject* parent);
    static GameObject& MakeTwin(const GameObject& original, GameObject* parent);
    static void Hang(GameObject& object, GameObject& below);
};

}  // namespace engine
