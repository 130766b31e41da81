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

    // A .json file by its name without ending. Of a damaged one there is what stands before the mistake, of a missing
    // one null; either is one error line.
    static const Json& Read(std::string_view name);
    static bool IsDamaged(std::string_view name);  // whether a mistake was found when it was read

    // The entries of a file that holds thousands, each still a text, to be parsed when it is needed. None is kept here.
    static std::vector<Json::Entry> ReadEntries(std::string_view name);

    // A record that is a file of its own. All who name it share it until `Forget`; a missing one is none, and one that
    // can't be read has its defaults.
    template <class T> static std::shared_ptr<T> Load(std::string_view name) { return detail::LoadShared<T>(name); }

    // Names of all files in a folder of the content and below it, sorted: "items/Corn", "items/Egg". "": of all.
    static std::vector<std::string> List(std::string_view folder);

    // Whether a mistake in content is to be told; see `Mistake`.
    static bool IsNewMistake(const std::string& line);

    // Drops what was read, so that a restart begins with fresh copies. Whoever holds a record keeps it.
    static void Forget();
};

namespace detail {

// A record that is a file. `whole` is where the record itself begins, whatever base it is kept as.
struct FileRecord {
    std::shared_ptr<void> record;
    const void* whole = nullptr;
};
const FileRecord& ShareFile(std::string_view name, const Type& type, FileRecord (*read)(const Json&));

template <class T> std::shared_ptr<T> LoadShared(std::string_view name) {
    const auto read = [](const Json& from) {
        std::shared_ptr<T> record;
        FromJson(from, record);
        return FileRecord{record, sharedWays<T>.get(&record)};
    };
    return std::static_pointer_cast<T>(ShareFile(name, TypeOf<std::shared_ptr<T>>(), read).record);
}

}  // namespace detail

}  // namespace engine
