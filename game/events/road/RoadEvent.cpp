/*
 * Turns earned stars into steps on the road and settles what is left after the end. AddEventPoint
 * cuts the stars into portions, and each goes through AddPoint, which pays for a reached step
 * before the stars are counted. Later GiveRemainRewards either hands out what waits or first
 * offers the next step, and then the closing of that offer hands it out.
 */
#include "game/events/road/RoadEvent.h"

#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/realm/Realm.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/StageCompletePopUp.h"
#include "game/events/road/PasiveEventOneTimeOffer.h"

namespace com::brenk::merge_game {

// --- Stars ---

// The points come in portions, so that no step is skipped.
void RoadEvent::AddEventPoint(vec3 position, int points, DateTime earnedAt) {
    RoadProgress& progress = Progress();
    if (progress.isEventOver || points <= 0 || !Dates().WasActive(earnedAt)) return;
    const bool wasAtTheEnd = progress.IsReachMaxLevel();
    // With steps at 10 and 25, 8 stars and 20 new ones, the portions are 2, 15 and 3. Each pass
    // leaves at least one star for the call after the loop, which also covers a portion that just
    // reaches a step.
    while (!progress.IsReachMaxLevel()) {
        const int missing = progress.GetCurrentIndexStar() - progress.curruntPoint;
        if (points <= missing) break;
        AddPoint(position, missing);
        points -= missing;
    }
    AddPoint(position, points);
    // Only the call that reaches the last step opens the road; stars earned after that are still
    // counted, but open nothing.
    if (!wasAtTheEnd && progress.IsReachMaxLevel()) ShowRewardRoad();
    SaveData();
}

void RoadEvent::AddPoint(vec3 position, int points) {
    constexpr float kFlight = 1.6f;
    GameplayUIManager::LetSee(kFlight);
    // Has to come before the stars are added: afterwards NextStep() would already be the step
    // behind the one just reached.
    CheckStageComplete(points);
    FlyStars(position, points);
    Progress().AddEventPoints(points);
}

void RoadEvent::CheckStageComplete(int points) {
    RoadProgress& progress = Progress();
    const EventRewardConfig& step = progress.NextStep();
    // At the end NextStep() stays at the last step, so without the first test each further portion
    // would pay for it again.
    if (progress.IsReachMaxLevel() || progress.curruntPoint + points < step.starPoint) return;
    progress.isFirstTimeStart = true;
    Sounds::Play("RoadStar");
    const bool isLast = step.index == progress.road->back().index;
    if (isLast) OnLastStep();
    ShowNews(step, isLast);
    SetNotification(true);
    OnStep(step);
    DataManager::Gems().Add(step.rewardGemCountCount);
    Realm::Here().OwnEnergy().Add(step.rewardEnergyCount);
}

void RoadEvent::ShowNews(const EventRewardConfig& step, bool isLast) {
    const int steps = Progress().GetTotalIndexCount();
    // Without a window for the last stage, the last step gets the ordinary news too.
    if (auto* feast = isLast ? GameplayUIManager::Find<LastStagePopUp>() : nullptr) return feast->Show(step, steps);
    auto* news = GameplayUIManager::Find<StageCompletePopUp>();
    if (news && step.rewardEnergyCount + step.rewardGemCountCount > 0)
        news->Show(step.index, steps, step.rewardEnergyCount, step.rewardGemCountCount);
}

// --- The golden ticket ---

bool RoadEvent::IsTicketOnSale() {
    const RoadProgress& progress = Progress();
    if (progress.isTicketBuy || progress.isEventOver) return false;
    // After the end no more stars come, so the ticket is worth something only if a step was
    // already reached.
    return !Dates().IsEventEnded() ||
           std::ranges::any_of(*progress.road, [&](auto& step) { return progress.IsReached(step); });
}

// --- So close ---

void RoadEvent::GiveRemainRewards() {
    if (!ShowOneTimeOffer()) GiveAllRemainReward();
}

bool RoadEvent::ShowOneTimeOffer() {
    auto* offer = GameplayUIManager::Find<PasiveEventOneTimeOffer>();
    // The exchange stands last, so the flag is set only when all the other conditions allow the
    // offer, and a refusal for another reason doesn't use it up.
    if (!offer || !Dates().IsEventEnded() || Progress().IsReachMaxLevel() ||
        Progress().NextStep().rewardBuyPriceInGem == 0 || std::exchange(isOneTimeOfferGiven, true))
        return false;
    offer->Show(Progress().NextStep(), Progress().isTicketBuy, {this, &RoadEvent::LastRewardBuySuccess},
                {this, &RoadEvent::GiveAllRemainReward});
    return true;
}

void RoadEvent::LastRewardBuySuccess() {
    DataManager::Gems().Add(-Progress().NextStep().rewardBuyPriceInGem, {this, &RoadEvent::OnLastRewardPaid});
}

void RoadEvent::OnLastRewardPaid() {
    // Adds just what is missing, 7 stars for 18 of 25. This comes before the window is hidden,
    // because its closing hands out what waits, and the bought step must be among that.
    // CheckStageComplete isn't involved, so OnStepBought is called instead of OnStep.
    Progress().AddEventPoints(Progress().GetCurrentIndexStar() - Progress().curruntPoint);
    SaveData();
    if (auto* offer = GameplayUIManager::Find<PasiveEventOneTimeOffer>()) offer->Hide();
    if (Progress().IsReachMaxLevel()) OnLastStep();
    OnStepBought();
}

}  // namespace com::brenk::merge_game
