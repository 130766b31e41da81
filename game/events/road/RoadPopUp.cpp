#include "game/events/road/RoadPopUp.h"

namespace com::brenk::merge_game {

// --- A step ---

void RoadStepView::ShowRewards(const EventRewardConfig& step, const RoadClaims& progress) {
    const auto state = [&](bool isWaiting) {
        return isWaiting ? RewardState::Waiting : progress.IsReached(step) ? RewardState::Taken : RewardState::Ahead;
    };
    normalReward->Show(step.NormalRewardData(), step.normalRewardsize, state(progress.IsNormalRewardWaiting(step)));
    if (!ticketReward) return;
    ticketReward->Show(step.TicketRewardData(), step.ticketRewardsize,
                       progress.isTicketBuy ? state(progress.IsTicketRewardWaiting(step)) : RewardState::Barred);
}

// --- The road ---

// A road that is open already, or waits for its turn, isn't shown once more: its event may be gone by then.
void RoadPopUp::Show(RoadKeeper& newEvent) {
    if (IsAwaited()) return;
    const auto fill = [=, this, which = Ref<RoadKeeper>(newEvent)] {
        event = which;
        isFetching = false;
        titleText->SetTerm(event->GetEventTitle());
        timer->ShowUntil(event->Dates().endDate);
        SetView();
    };
    Show({this, fill});
}

void RoadPopUp::Fetch() {
    isFetching = IsRewardRemainClaim();
    if (isFetching) Hide();
}

// A present that waits is in sight. Else the whole road passes by once, from its end to where the player stands.
void RoadPopUp::OnShowStart() {
    BaseView::OnShowStart();
    const bool isAnythingWaiting = IsRewardRemainClaim();
    steps->SetPosition({isAnythingWaiting ? WhereToLook() : 1, 0});
    if (!isAnythingWaiting) scrolling.Restart(ScrollTo(WhereToLook()));
}

// The first present that waits, or the next step, in the middle as far as the road allows.
float RoadPopUp::WhereToLook() const {
    const RoadClaims& progress = event->Progress();
    const auto isNext = [&](const EventRewardConfig& step) {
        return progress.IsNormalRewardWaiting(step) || progress.IsTicketRewardWaiting(step) ||
               !progress.IsReached(step);
    };
    const float count = float(progress.road->size());
    const float place = float(std::ranges::find_if(*progress.road, isNext) - progress.road->begin()) + 0.5f;
    const float seen = steps->viewport->Size().x / steps->content->Size().x * count;
    return count > seen ? std::clamp((place - seen / 2) / (count - seen), 0.f, 1.f) : 0;
}

Routine RoadPopUp::ScrollTo(float place) {
    const float from = steps->Position().x;
    co_await Progress(1, [=, this](float part) {
        steps->SetPosition({std::lerp(from, place, Curve(Ease::OutCubic)(std::min(part, 1.f))), 0});
    });
}

void RoadPopUp::OnViewHideDone() {
    BaseView::OnViewHideDone();
    if (event && (isFetching || event->IsLastCall())) event->GiveRemainRewards();
}

void RoadPopUp::OnTicketBought() {
    constexpr float kParticleSeconds = 3.5f;
    SetView();
    goldenTicketBuyParticles->SetActive(true);
    Delay(kParticleSeconds, {this, [this] { goldenTicketBuyParticles->SetActive(false); }});
}

}  // namespace com::brenk::merge_game
