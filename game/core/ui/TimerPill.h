#pragma once

#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

// How long something still takes.
class TimerPill : public Component {
public:
    void ShowUntil(Countdown newEnd);

    void OnActivated() override;

    FIELDS_OF(Component, label)

private:
    Routine Tick();
    void ShowLeft(TimeSpan left);

    Ref<Label> label;
    std::optional<Countdown> end;
    RoutineRun run;
};

}  // namespace com::brenk::merge_game
