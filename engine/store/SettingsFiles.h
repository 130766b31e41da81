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

    // The newest whole file. A damaged one is set aside, never overwritten.
    SettingValues Read() const;

    // Sets the newest file aside when there is a whole one before it.
    bool GoBack() const;

    // Puts a new file in the place of the newest one. Killed at any moment, it leaves a whole one. Answers what went
    // wrong, or nothing.
    std::string Replace(const SettingValues& values) const;

private:
    std::string Path(std::string_view name) const;
    std::optional<SettingValues> ReadFile(std::string_view name) const;
    bool SetAside(std::string_view name) const;

    std::string folder;
};

}  // namespace engine
