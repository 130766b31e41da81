/*
 * Holds back queued views while something on the board is worth seeing, and opens the head of the
 * queue when the hold ends.
 */
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(GameplayUIManager)

void GameplayUIManager::OnCreated() {
    UIManager::OnCreated();
    BaseView::ForgetOpenViews();
    stopUIInteraction = false;  // whatever was to be seen in the scene before
}

void GameplayUIManager::LetSee(float seconds) {
    if (!Instance) return;
    // A shorter request never cuts a longer one. The running watch reads this value anew at each
    // check, so a later call prolongs it: 1.5 seconds asked for at 10 end at 11.5, or by 13.5
    // while things fly.
    Instance->isSeenAt = std::max(Instance->isSeenAt, Clock::GameTime() + seconds);
    Instance->watching.StartOnce(Instance->Watch());
}

Routine GameplayUIManager::Watch() {
    constexpr double kLongestFlight = 2;
    SetStopUIInteraction(true);
    co_await Until([this] {
        const double now = Clock::GameTime();
        return now >= isSeenAt + kLongestFlight || (now >= isSeenAt && !isAnythingFlying());
    });
    SetStopUIInteraction(false);
}

void GameplayUIManager::SetStopUIInteraction(bool stop) {
    stopUIInteraction = stop;
    if (!stop) BaseView::ShowPendingViewOnInterActionStart();
}

}  // namespace com::brenk::merge_game
