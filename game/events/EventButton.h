#pragma once

#include "game/core/popups/ExclamationMarkAnimationView.h"
#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

// A button at the edge of the screen that stands there while an event runs.
class EventButton : public Component {
public:
    Ref<GameObject> starImage;  // what the player earns for the event flies there

    void SetNotifyIcon(bool canShow) { Call(canShow, canShow, 10); }

    FIELDS_OF(Component, logo, timerText, starImage, ExclamationMarkAnimationView, arrow)

protected:
    void Call(bool withArrow, bool withRedDot, float arrowSeconds);
    void CountDownTo(DateTime end);

    Ref<Image> logo;
    Ref<Label> timerText;

private:
    void ShowTimeLeft(TimeSpan left);

    Ref<merge_game::ExclamationMarkAnimationView> ExclamationMarkAnimationView;
    Ref<GameObject> arrow;
    DelayedCall hideArrow;
    RoutineRun countdown;
};

}  // namespace com::brenk::merge_game
