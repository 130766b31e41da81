#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How long something still takes.
class TimerPill : public Component {
public:
    void ShowUntil(DateTime newEnd);

    void OnActivated() override { run.Restart(Tick()); }

    FIELDS_OF(Component, label)

private:
    Routine Tick();

    Ref<Label> label;
    std::optional<DateTime> end;
    RoutineRun run;
};

}  // namespace com::brenk::merge_game
