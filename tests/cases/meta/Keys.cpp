#include "game/meta/homes/MetaAreaUnlockerKey.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// "a key" is the first one that hovers over the Snoring Island.
std::optional<vec2> KeyOnScreen(const Json& place) {
    const auto* key = place.Text() == "a key" ? Scenes::First<MetaAreaUnlockerKey>() : nullptr;
    return key ? player::MiddleOf(key->object) : std::nullopt;
}

const AddWords kKeys({.places = {KeyOnScreen}});

}  // namespace
