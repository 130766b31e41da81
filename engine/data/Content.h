#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/data/Fields.h"

namespace engine {

// The files that the game is filled with. They are data: no name reaches outside the content folder or runs anything.
class Content {
public:
    static void SetFolder(std::string folder);  // "content", unless a test has its own
    static const std::string& Folder();

    // The path of a file below the folder, empty when it is missing or the name leads outside.
    static std::string PathOf(std::string_view name);
    static bool Has(std::string_view name);  // without its ending: "tables/Levels"

    // A .json file by its name without ending. A missing or broken one is one error line, and null.
    static const Json& Read(std::string_view name);

    // A record that is a file of its own. All who name it share it until `Forget`; a missing one is none.
    template <class T> static std::shared_ptr<T> Load(std::string_view name) { return detail::LoadShared<T>(name); }

    // Names of all files in a folder of the content, sorted: "items/Corn", "items/Egg".
    static std::vector<std::string> List(std::string_view folder);

    // Drops what was read, so that a restart begins with fresh copies. Whoever holds a record keeps it.
    static void Forget();
};

namespace detail {
// Answers the shared record of a file, made by `make` when it isn't loaded yet.
std::shared_ptr<void> SharedFile(std::string_view name, const Type& type, std::shared_ptr<void> (*make)(const Json&));

template <class T> std::shared_ptr<T> LoadShared(std::string_view name) {
    const auto make = [](const Json& from) {
        std::shared_ptr<T> record;
        FromJson(from, record);
        return std::shared_ptr<void>(record);
    };
    return std::static_pointer_cast<T>(SharedFile(name, TypeOf<std::shared_ptr<T>>(), make));
}
}  // namespace detail

}  // namespace engine
