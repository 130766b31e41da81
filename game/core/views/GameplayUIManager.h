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

    // For `seconds` something on the board is worth seeing. No view that manages the queue opens until that is over,
    // nor in the two seconds after it while anything still flies to its counter.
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
