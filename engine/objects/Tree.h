#pragma once

#include <string>
#include <vector>

#include "engine/objects/Component.h"

namespace engine {

// What the templates and scenes of content are made of: reads a file into a tree of objects that doesn't live yet.
class Tree {
public:
    // The JSON of a file with the templates it builds on worked in; null when there is no such file.
    static const Json& Resolved(std::string_view file);
    static Json ResolvedHere(const Json& writtenInPlace);

    // Makes all objects first and then reads their fields. The root has no parent.
    static GameObject& Build(const Json& resolved, std::string_view name);

    // Single objects that don't live yet.
    static GameObject& MakeObject(std::string name, GameObject* parent);
    static GameObject& MakeTwin(const GameObject& original, GameObject* parent);
    static void Hang(GameObject& object, GameObject& below);

    static void Forget();
};

}  // namespace engine
