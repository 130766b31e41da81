#pragma once

#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

// How long something still takes. Where it says what happens then, it grows as wide as that needs.
class TimerPill : public Component {
public:
    void ShowUntil(Countdown newEnd);
    void ShowUntil(Countdown newEnd, const std::string& newWords);

    void OnActivated() override;

    FIELDS_OF(Component, label, words, over)

private:
    Routine Tick();
    void ShowLeft(TimeSpan left);

    Ref<Label> label;
    std::string words;  // a term, as "Ends in {0}"; left out: the time alone
    std::string over;   // a term that takes its place once the time is up
    std::optional<Countdown> end;
    RoutineRun run;
};

}  // namespace com::brenk::merge_game
