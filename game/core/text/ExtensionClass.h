#pragma once

#include "game/core/realm/CellConfig.h"

namespace com::brenk::merge_game {

// Small things that many kinds of items and events share.
class ExtensionClass {
public:
    // What it costs to finish at once what still takes some time.
    static int GetGemsCount(TimeSpan left);
    static bool IsFree(TimeSpan left) { return left <= TimeSpan::Seconds(30); }

    // What a thing saved about itself under a key, or `otherwise`.
    template <class T> static T GetConverted(const FieldMap* saved, std::string_view key, T otherwise = {}) {
        const Json* found = saved ? saved->Find(key) : nullptr;
        if (found && !found->IsNull()) FromJson(*found, otherwise);
        return otherwise;
    }

    static std::string FirstLetters(const std::string& text, size_t count);  // whole ones, whatever the script
    static std::string GetEventTitle(std::string title);                     // its letters, digits, blanks, "_" and "."
};

}  // namespace com::brenk::merge_game
