#include "game/events/road/RewardRoadPopUp.h"

#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

REGISTER(EventRewardView)

// --- A step ---

void EventRewardView::SetRewardSlots(const EventRewardConfig& step, const RoadProgress& progress) {
    const bool isReached = progress.IsReached(step);
    const auto state = [=](bool isWaiting) {
        return isWaiting ? RewardState::Waiting : isReached ? RewardState::Taken : RewardState::Ahead;
    };
    normalReward->Show(step.normalRewardData, step.normalRewardsize, state(progress.IsNormalRewardWaiting(step)));
    ticketReward->Show(step.ticketRewardData, step.ticketRewardsize,
                       progress.isTicketBuy ? state(progress.IsTicketRewardWaiting(step)) : RewardState::Barred);
    indexText->text = isReached ? "" : Text(step.index);
    milestone->picture = isReached ? reached : &step == &progress.NextStep() ? next : ahead;
}

void EventRewardView::OnRewardTap() { object.NeedAbove<RewardRoadPopUp>().Fetch(); }

// --- The road ---

void RewardRoadPopUp::Show(RoadEvent& newEvent) {
    const auto fill = [=, this, which = Ref<RoadEvent>(newEvent)] {
        event = which;
        isFetching = false;
        titleText->SetTerm(event->GetEventTitle());
        timer->ShowUntil(event->Dates().endDate);
        SetView();
    };
    Show({this, fill});
}

void RewardRoadPopUp::Fetch() {
    isFetching = event->Progress().IsRewardRemainClaim();
    if (isFetching) Hide();
}

void RewardRoadPopUp::SetView() {
    const RoadProgress& progress = event->Progress();
    const int from = progress.GetPreviousIndexStar(), way = progress.GetCurrentIndexStar() - from;
    const int come = std::min(progress.curruntPoint - from, way);
    fillBar->Fill(float(come) / float(way));
    fillBarText->text = Text(come, "/", way);
    ticketButton->object.SetActive(!progress.isTicketBuy);
    ticketButton->Ask(Counted::Gems, event->GetBuyGemPrice());
    activatedButton->SetActive(progress.isTicketBuy);
    steps->Clear();
    for (const EventRewardConfig& step : *progress.road) steps->Add<EventRewardView>().SetRewardSlots(step, progress);
}

// What waits is in sight. Else the whole road passes by once, from its end to where the player stands.
void RewardRoadPopUp::OnShowStart() {
    BaseView::OnShowStart();
    const bool isAnythingWaiting = event->Progress().IsRewardRemainClaim();
    steps->SetPosition({isAnythingWaiting ? WhereToLook() : 1, 0});
    if (!isAnythingWaiting) scrolling.Restart(ScrollTo(WhereToLook()));
}

// The first present that waits, or the next step, in the middle as far as the road allows.
float RewardRoadPopUp::WhereToLook() const {
    const RoadProgress& progress = event->Progress();
    const auto isNext = [&](const EventRewardConfig& step) {
        return progress.IsNormalRewardWaiting(step) || progress.IsTicketRewardWaiting(step) ||
               !progress.IsReached(step);
    };
    const float count = float(progress.road->size());
    const float place = float(std::ranges::find_if(*progress.road, isNext) - progress.road->begin()) + 0.5f;
    const float seen = steps->viewport->Size().x / steps->content->Size().x * count;
    return count > seen ? std::clamp((place - seen / 2) / (count - seen), 0.f, 1.f) : 0;
}

Routine RewardRoadPopUp::ScrollTo(float place) {
    const float from = steps->Position().x;
    co_await Progress(1, [=, this](float part) {
        steps->SetPosition({std::lerp(from, place, Curve(Ease::OutCubic)(std::min(part, 1.f))), 0});
    });
}

void RewardRoadPopUp::OnViewHideDone() {
    BaseView::OnViewHideDone();
    if (event && (isFetching || event->IsLastCall())) event->GiveRemainRewards();
}

// --- The golden ticket ---

void RewardRoadPopUp::OnTicketBuy() {
    DataManager::Gems().Add(-event->GetBuyGemPrice(), {this, &RewardRoadPopUp::OnTicketPaid});
}

void RewardRoadPopUp::OnTicketPaid() {
    constexpr float kParticleSeconds = 3.5f;
    event->BuyGoldenTicket();
    SetView();
    goldenTicketBuyParticles->SetActive(true);
    Delay(kParticleSeconds, {this, [this] { goldenTicketBuyParticles->SetActive(false); }});
}

}  // namespace com::brenk::merge_game
