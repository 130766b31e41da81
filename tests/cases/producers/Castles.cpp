#include "game/producers/items/TimerItem.h"
#include "tests/runner/Words.h"

// "signs of a castle": over so many buildings one sees that their castle waits for them.

using namespace com::brenk::merge_game;

namespace {

void ExpectSigns(const Json& count) {
    const auto buildings = Scenes::All<TimerItem>();
    const auto hasSign = [](const TimerItem* building) {
        return building->object.Child("goItemHighlight")->IsActiveInHierarchy();
    };
    Expect("buildings with a sign", count, int(std::ranges::count_if(buildings, hasSign)));
}

const AddWords kCastles({.expectations = {{"signs of a castle", ExpectSigns}}});

}  // namespace
