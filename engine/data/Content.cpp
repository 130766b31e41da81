/*
 * Finds, reads and remembers the game's JSON files by name, without their extension. Names are
 * checked and turned into paths below one folder; parsed files and the typed records made from
 * them then stay in one shared store until Forget empties it. Mistakes found while parsing are
 * logged and mark the file as damaged, which also silences later reports through IsNewMistake.
 */
#include "engine/data/Content.h"

#include <SDL2/SDL_filesystem.h>

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <map>
#include <unordered_set>

#include "engine/app/Log.h"
#include "engine/data/DidYouMean.h"
#include "engine/data/Files.h"

namespace engine {

namespace {

namespace files = std::filesystem;

// The content lies beside the program. Mistakes in it are named as seen from where the game was started.
std::string UsualFolder() {
    char* place = SDL_GetBasePath();
    const std::string beside = Text(place ? place : "", "content");
    SDL_free(place);
    // If no relative path can be made, the path beside the program is used as it is.
    std::error_code noSuchPlace;
    const std::string fromHere = files::proximate(beside, noSuchPlace).string();
    return noSuchPlace ? beside : fromHere;
}

struct Loaded {
    std::string folder = UsualFolder();
    // std::less<> lets a string_view be looked up without making a string first.
    std::map<std::string, Json, std::less<>> read;
    // The type is part of the key, so one file read as two types makes two records.
    std::map<std::pair<const Type*, std::string>, detail::FileRecord> records;
    std::unordered_set<const void*> shared;
    std::unordered_set<std::string> mistakes;
    std::unordered_set<std::string> damaged;
};

Loaded& Now() {
    static Loaded loaded;
    return loaded;
}

// Content names are plain: letters, digits, blanks, brackets, '_', '-' and single dots, in folders below the content's
// own.
bool IsPlain(std::string_view name) {
    if (name.empty() || name.front() == '/' || name.find("..") != name.npos) return false;
    // Bytes above 127 are let through, so names in UTF-8 with letters beyond ASCII work.
    return std::ranges::all_of(name,
                               [](unsigned char c) { return std::isalnum(c) || c > 127 || std::strchr(" _-./()", c); });
}

void Note(std::string_view damaged, const std::string& mistake) {
    if (mistake.empty()) return;
    LogError(Text(damaged, ".json, ", mistake));
    Now().damaged.emplace(damaged);
}

}  // namespace

void Content::SetFolder(std::string folder) {
    // What is stored is keyed by name alone, so files of the old folder would otherwise answer for
    // the new one.
    Forget();
    Now().folder = std::move(folder);
}

const std::string& Content::Folder() { return Now().folder; }

std::string Content::PathOf(std::string_view name) {
    if (!IsPlain(name)) return {};
    std::string path = Text(Now().folder, "/", name);
    std::error_code error;
    // An empty path stands for both a name that isn't plain and a file that isn't there.
    return files::is_regular_file(path, error) ? path : std::string();
}

// A file that was read isn't looked for on the disk again: each text that is shown asks for its language's file.
bool Content::Has(std::string_view name) {
    return Now().read.find(name) != Now().read.end() || !PathOf(Text(name, ".json")).empty();
}

const Json& Content::Read(std::string_view name) {
    static const Json kNothing;
    auto& read = Now().read;
    if (auto found = read.find(name); found != read.end()) return found->second;

    const std::string path = PathOf(Text(name, ".json"));
    if (path.empty()) {
        // Nothing is stored for a missing file, so the next call looks on the disk again and finds
        // it if it has come since.
        LogError(Text("there is no content file \"", name, "\"", DidYouMean(name, List(""))));
        return kNothing;
    }
    std::string mistake;
    Json json = Json::Parse(ReadFile(path).value_or(""), &mistake, Text(name, ".json"));
    Note(name, mistake);
    // A damaged file is stored as well, so it isn't parsed again at each call. Elements of a map
    // stay in place when others are added, so the returned reference holds until Forget.
    return read[std::string(name)] = std::move(json);
}

// Unlike Read, this stores no entries: each call goes to the disk and parses anew.
std::vector<Json::Entry> Content::ReadEntries(std::string_view name) {
    std::string mistake;
    auto entries = Json::Split(ReadFile(PathOf(Text(name, ".json"))).value_or(""), &mistake);
    Note(name, mistake);
    return entries;
}

std::vector<std::string> Content::List(std::string_view folder) {
    std::vector<std::string> names;
    std::error_code error;
    if (!folder.empty() && !IsPlain(folder)) return names;
    const files::path root = Now().folder;
    // A folder that doesn't exist sets the error and ends the loop at once, which gives an empty
    // list.
    for (files::recursive_directory_iterator at(root / folder, error), end; !error && at != end; at.increment(error))
        if (at->path().extension() == ".json")
            names.push_back(at->path().lexically_relative(root).replace_extension().generic_string());
    std::ranges::sort(names);
    return names;
}

bool Content::IsDamaged(std::string_view name) { return Now().damaged.count(std::string(name)) > 0; }

bool Content::IsNewMistake(const std::string& line) {
    // While a file is damaged, the line isn't even remembered, so it still counts as new after
    // Forget.
    return Now().damaged.empty() && Now().mistakes.insert(line).second;
}

// Ends the life of what Read and ShareFile have returned by reference, so nobody may hold on to
// those across this call.
void Content::Forget() {
    Now().mistakes.clear();
    Now().damaged.clear();
    Now().read.clear();
    Now().records.clear();
    Now().shared.clear();
}

namespace detail {

const FileRecord& ShareFile(std::string_view name, const Type& type, FileRecord (*read)(const Json&)) {
    static const FileRecord kNone;
    static const Json kDefaults{Json::Map()};
    auto& records = Now().records;
    const std::pair key{&type, std::string(name)};
    if (auto found = records.find(key); found != records.end()) return found->second;
    const Json& json = Content::Read(name);
    // A file that is there but gave null is read as an empty map, so the record gets its defaults.
    // Without a file, the shared empty record is returned and not stored.
    if (json.IsNull() && !Content::Has(name)) return kNone;
    FileRecord made = read(json.IsNull() ? kDefaults : json);
    // The address is noted before the record moves into the map, so moving a FileRecord must not
    // change what it points to.
    if (made.whole) Now().shared.insert(made.whole);
    return records[key] = std::move(made);
}

bool IsSharedFile(const void* record) { return Now().shared.count(record) > 0; }

}  // namespace detail
}  // namespace engine
