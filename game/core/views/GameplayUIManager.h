#pragma once

#include "game/core/managers/Hook.h"
#include "game/core/views/UIManager.h"

namespace com::brenk::merge_game {

// Something is on its way to its counter.
inline Hook<bool()> isAnythingFlying;

// The views of the gameplay scene. They live and go with it.
class GameplayUIManager : public UIManager<GameplayUIManager> {
public:
    // While it is set, views that manage the queue only wait there.
    static bool StopUIInteraction() { return stopUIInteraction; }
    static void SetStopUIInteraction(bool stop);

    // Something happens on the board that is worth seeing: so long no such window covers it, nor what flies to a
    // counter.
    static void LetSee(float seconds);

    // Where others put the UI objects that they make at run time.
    static Rect* UiParent() { return Instance ? Instance->uiParent.Get() : nullptr; }

    void OnCreated() override;

    FIELDS_OF(UIManager<GameplayUIManager>, uiParent)

private:
    Routine Watch();

    static inline bool stopUIInteraction = false;
    Ref<Rect> uiParent;
    double isSeenAt = 0;
    RoutineRun watching;
};

}  // namespace com::brenk::merge_game
