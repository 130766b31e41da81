/*
 * Turns the names of files into the numbers under which a list keeps them; the list is asked for
 * anew at each look-up, and until SetList is given one, no name is found.
 */
#include "engine/data/NamedNumbers.h"

#include "engine/data/Numbers.h"

namespace engine {

namespace {

const Json& (*listed)() = nullptr;

std::string_view NameOf(const Json& file) {
    const std::string_view path = file.Text();
    // Without a slash rfind gives npos, and npos + 1 wraps to 0: the whole text is the name.
    return path.substr(path.rfind('/') + 1);
}

}  // namespace

bool NamedNumbers::SetList(const Json& (*list)()) {
    listed = list;
    return true;
}

bool NamedNumbers::Find(std::string_view name, int& number) {
    if (listed)
        for (const auto& [key, file] : listed().AsMap())
            if (NameOf(file) == name) return ReadNumber(key, number);
    return false;
}

std::vector<std::string> NamedNumbers::All() {
    std::vector<std::string> names;
    if (listed)
        for (const auto& [key, file] : listed().AsMap()) names.emplace_back(NameOf(file));
    return names;
}

}  // namespace engine
