#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Json.h"

namespace engine {

// Files that have a number may be called by name wherever content wants that number, as a value or as a key: "Corn" for
// 14, when the game's list says { "14": "items/Corn" }.
class NamedNumbers {
public:
    static bool SetList(const Json& (*list)());
    static bool Find(std::string_view name, int& number);
    static std::vector<std::string> All();
};

}  // namespace engine
