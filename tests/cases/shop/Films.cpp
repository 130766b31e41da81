#include "game/board/timers/ItemTicker.h"
#include "tests/runner/Words.h"

// "film signs": beside so many countdowns one sees that a film would hurry them.

using namespace com::brenk::merge_game;

namespace {

void ExpectSigns(const Json& count) {
    const auto hasSign = [](const TimerTicker* ticker) {
        return ticker->object.Child("Pill/film")->IsActiveInHierarchy();
    };
    Expect("countdowns with a film", count, int(std::ranges::count_if(Scenes::All<TimerTicker>(), hasSign)));
}

const AddWords kFilms({.expectations = {{"film signs", ExpectSigns}}});

}  // namespace
