/*
 * Tries a key as given, then under "scenes/"; failing both, a key without a slash is taken for an
 * asset, unchecked.
 */
#include "game/core/scenes/Loading.h"

#include "game/Game.h"

namespace com::brenk::merge_game {

std::string ContentFileOf(const std::string& key) {
    for (const char* folder : {"", "scenes/"})
        if (Content::Has(folder + key)) return folder + key;
    return key.find('/') == key.npos ? "assets/" + key : key;
}

}  // namespace com::brenk::merge_game
