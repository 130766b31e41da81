/*
 * Drops clovers, taps them, and checks at rest that as many are saved as hover in the scene.
 * DropClover and TapClover suggest steps, which Drop and CloverOnScreen then carry out.
 */
#include "game/core/save/DataManager.h"
#include "game/events/timed/clovers/SeasonalEventClover.h"
#include "tests/runner/Words.h"

// Clovers in play at random.

using namespace com::brenk::merge_game;

namespace {

// "a clover" is the first one.
std::optional<vec2> CloverOnScreen(const Json& place) {
    const auto* clover = place.Text() == "a clover" ? Scenes::First<SeasonalEventClover>() : nullptr;
    // With no clover in the scene, or for any other text, there is no point to tap.
    return clover ? player::MiddleOf(clover->object) : std::nullopt;
}

Json TapClover(Dice&) { return Scenes::First<SeasonalEventClover>() ? Step("tap", "a clover") : Json(); }

Json DropClover(Dice& dice) {
    // Gives 1 to 60 points, never 0. The helper is checked here because Drop dereferences it
    // unchecked.
    return SeasonalEventCloverHelper::Instance ? Step("drop clover", 1 + dice.Below(60)) : Json();
}

void Drop(const Json& points) { SeasonalEventCloverHelper::Instance->AddNewKeyObject({4, 0.7f, -5}, points.Int()); }

// Each clover has its record, in the same order.
std::string CloversAstray() {
    if (!SeasonalEventCloverHelper::Instance) return {};
    const auto& saved = DataManager::Instance->GetSeasonalEventPointObjectData();
    const auto seen = Scenes::All<SeasonalEventClover>();
    // The numbers alone are compared, not which record belongs to which clover.
    if (seen.size() != saved.size()) return Text(seen.size(), " clovers hover, but ", saved.size(), " are saved; ");
    return {};
}

const AddWords kClovers({.steps = {{"drop clover", Drop}},
                         .atRest = {CloversAstray},
                         .places = {CloverOnScreen},
                         .ideas = {{1, TapClover}},
                         .gifts = {{1, DropClover}}});

}  // namespace
