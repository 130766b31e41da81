#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Json.h"

namespace engine {

// What content says of a tree of objects, with the templates that it builds on worked in: one JSON object for each
// scene object, by which a `Tree` is made.
class Blueprint {
public:
    static const Json& Of(std::string_view file);  // null when there is no such file
    static Json OfPart(const Json& writtenInPlace);
    static void Forget();

    // Of the keys of such an object, those with a capital are components; the others must be one of these words.
    static bool NamesComponent(std::string_view key);
    static bool IsObjectWord(std::string_view key);
    static const std::vector<std::string>& ObjectWords();
};

}  // namespace engine
