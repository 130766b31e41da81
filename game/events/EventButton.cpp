#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

void EventButton::Call(bool withArrow, bool withRedDot, float arrowSeconds) {
    hideArrow.Cancel();
    arrow->SetActive(withArrow);
    if (withArrow) hideArrow = Delay(arrowSeconds, {this, [this] { arrow->SetActive(false); }});
    ExclamationMarkAnimationView->ShowRedNotificationIcon(withRedDot);
}

}  // namespace com::brenk::merge_game
