#pragma once

#include "game/core/realm/CellConfig.h"

namespace com::brenk::merge_game {

// What a time left costs, a saved value and a name for the makers: small things that many features share.
class ExtensionClass {
public:
    // What it costs to finish at once what still takes some time.
    static int GetGemsCount(TimeSpan left);

    // What a thing saved about itself under a key, or `otherwise`.
    template <class T> static T GetConverted(const FieldMap* saved, std::string_view key, T otherwise = {}) {
        const Json* found = saved ? saved->Find(key) : nullptr;
        if (found && !found->IsNull()) FromJson(*found, otherwise);
        return otherwise;
    }

    static std::string GetEventTitle(std::string title);  // its letters, digits, blanks, "_" and "."
};

}  // namespace com::brenk::merge_game
