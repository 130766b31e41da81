#pragma once

#include "engine/Engine.h"

namespace outside {

// Puts a file in place of the one before it. Who only looks at the game, to take a picture of it, leaves no trace.
inline bool KeepFile(const std::string& path, std::string_view text) {
    return engine::Settings::AreOnlyLookedAt() || engine::ReplaceFile(path, text);
}

}  // namespace outside
