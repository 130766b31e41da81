/*
 * Turns a seed and a step number into the next step of a random run: a witness step when a process
 * begins, a rest at intervals, otherwise what a weighted draw of ideas comes up with.
 */
#include "tests/runner/AtRandom.h"

#include "tests/runner/Words.h"

using namespace engine;

namespace {

constexpr int kStepsToRest = 12;  // so many doings, then a look at everything

const Idea& Draw(Dice& dice, const std::vector<Idea>& ideas) {
    int all = 0;
    for (const Idea& idea : ideas) all += idea.weight;
    // With weights 2 and 3, a draw of 3 falls to 1 at the first idea and to -2 at the second,
    // which is taken.
    int drawn = dice.Below(all);
    for (const Idea& idea : ideas)
        if ((drawn -= idea.weight) < 0) return idea;
    return ideas.back();
}

}  // namespace

Json at_random::NextStep(Who who, uint64_t seed, int number) {
    static bool isNew = true;  // the game: each of its lives is a process
    if (std::exchange(isNew, false)) {
        Json step = number > 0 ? Step("expect", Step("witnessed", true)) : Json();
        step["witness"] = true;
        return step;
    }
    if (number % kStepsToRest == 0) return Step("rest", true);

    std::vector<Idea> ideas = AllWords().ideas;
    if (who == Who::Islander) Append(ideas, AllWords().gifts);
    Dice dice(seed * 1'000'003 + uint64_t(number));
    // An idea that isn't possible now gives null, and the same dice draw again.
    for (;;)
        if (Json step = Draw(dice, ideas).think(dice); !step.IsNull()) return step;
}
