#include "game/board/timers/ItemTicker.h"
#include "tests/runner/Words.h"

// "film signs", "coin signs": beside so many countdowns one sees that a film would hurry them, or coins.

using namespace com::brenk::merge_game;

namespace {

template <const char* sign> void ExpectSigns(const Json& count) {
    const auto hasSign = [](const TimerTicker* ticker) {
        return ticker->object.Child(Text("Pill/", sign))->IsActiveInHierarchy();
    };
    Expect(Text("countdowns with a ", sign), count, int(std::ranges::count_if(Scenes::All<TimerTicker>(), hasSign)));
}

constexpr char kFilm[] = "film", kCoin[] = "coin";
const AddWords kFilms({.expectations = {{"film signs", ExpectSigns<kFilm>}, {"coin signs", ExpectSigns<kCoin>}}});

}  // namespace
