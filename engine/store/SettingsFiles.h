#pragma once

#include <map>
#include <optional>
#include <string>
#include <variant>

#include "engine/store/Settings.h"

namespace engine {

// A value in the settings; empty where it was deleted. Texts are shared with the thread that writes them.
using SettingText = std::shared_ptr<const TextPieces>;
using SettingValue = std::variant<std::monostate, int, float, SettingText>;
using SettingValues = std::map<std::string, SettingValue, std::less<>>;

// The files behind the settings: the newest one, and the one before it.
class SettingsFiles {
public:
    explicit SettingsFiles(std::string folder) : folder(std::move(folder)) {}

    // What a start finds in the folder.
    struct Found {
        SettingValues values;
        std::string_view source;                // the newest whole file, from which they come; may be none
        std::vector<std::string_view> damaged;  // newer ones
    };

    // Touches nothing. Throws when a file can't be read, for that is no damage.
    Found Look() const;

    // Damaged files are kept aside, never overwritten, and the whole one takes its place. Throws when that can't be
    // done.
    void PutInOrder(const Found& found) const;

    // Sets the newest file aside when there is a whole one before it.
    bool GoBack() const;

    // Puts a new file in the place of the newest one. Killed at any moment, it leaves a whole one. Answers what went
    // wrong, or nothing.
    std::string Replace(const SettingValues& values) const;

private:
    std::string Path(std::string_view name) const;
    bool SetAside(std::string_view name) const;

    std::string folder;
};

}  // namespace engine
