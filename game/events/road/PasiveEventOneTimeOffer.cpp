/*
 * Offers a single step's presents for gems and reports back through two callbacks: one on the tap,
 * the other once the window has hidden, whether the step was bought or not.
 */
#include "game/events/road/PasiveEventOneTimeOffer.h"

namespace com::brenk::merge_game {

REGISTER(PasiveEventOneTimeOffer)

void PasiveEventOneTimeOffer::Show(const EventRewardConfig& step, bool isTicketBuy, Callback onBuy, Callback onClosed) {
    okAction = std::move(onBuy);
    closedAction = std::move(onClosed);
    // The step is captured by copy, so the filling doesn't depend on the caller's reference.
    const auto fill = [=, this] {
        normalReward->Show(step.NormalRewardData(), step.normalRewardsize, RewardState::Ahead);
        ticketReward->Show(step.TicketRewardData(), step.ticketRewardsize, RewardState::Ahead);
        ticketReward->object.SetActive(isTicketBuy);
        buyButton->Ask(Counted::Gems, step.rewardBuyPriceInGem);
    };
    Show({this, fill});
}

void PasiveEventOneTimeOffer::OnViewHideDone() {
    BaseView::OnViewHideDone();
    okAction = {};
    // Emptied before it runs, so one showing calls it at most once.
    std::exchange(closedAction, {})();
}

}  // namespace com::brenk::merge_game
