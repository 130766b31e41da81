#include "game/events/timed/seasonal/SeasonalEvent.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/views/Greetings.h"
#include "game/events/EventButtons.h"
#include "game/events/timed/clovers/SeasonalPeaceUnlockView.h"
#include "game/events/timed/seasonal/SeasonalEventInfoPopUp.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/events/timed/seasonal/SeasonalEventPremiumPassBuyPopUp.h"
#include "game/events/timed/seasonal/SeasonalEventRewardRoadPopUp.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEvent)

void SeasonalEvent::Init(std::shared_ptr<SeasonalEventRemoteAssetData> which) {
    eventRemoteAssetData = std::move(which);
    progress = std::make_shared<SeasonalEventRewardProgressData>(eventRemoteAssetData->ProgressData());
    SaveData();
    Tell(&DiscoveryManager::RegisterOnAddToDiscovery, {this, &SeasonalEvent::OnNewPeaceDiscover});
    Tell(&DiscoveryManager::RegisterOnMade, {this, &SeasonalEvent::OnPeaceMade});
    Start(Live());
}

void SeasonalEvent::Begin() {
    Tell(&EventButtons::AddSeasonalEventButton, progress);
    SetNotification(progress->IsWorthALook());
    Greet();
}

// If the season's road is open at that moment, the season ends when the player closes it.
void SeasonalEvent::CheckEventEnds() {
    if (rewardRoad && rewardRoad->IsActive()) return rewardRoad->SetView();
    Tell(&Greetings::Add, {this, &SeasonalEvent::SayGoodbye});
}

// A player for whom nothing waits on the road, and who has never fetched a step's present, isn't told of the end.
void SeasonalEvent::SayGoodbye() {
    const bool hasPart = progress->IsRewardRemainClaim() || !progress->normalClaimIndex.empty();
    hasPart ? ShowRewardRoad() : OnEventEnds();
}

void SeasonalEvent::OnEventEnds() {
    progress->isEventOver = true;
    SaveData();
    Tell(&EventButtons::RemoveSeasonalEventButton, SeasonalEvenId());
    Tell(&SeasonalEventManager::RemoveSeasonalEvent, *this);
}

void SeasonalEvent::SetNotification(bool isActive) {
    Tell(&EventButtons::SetNotificationOnSeasonalEventButton, SeasonalEvenId(), isActive);
}

// --- What is new ---

// The present comes also for a piece that was built while the game was closed, though the season may have ended
// meanwhile.
void SeasonalEvent::OnNewPeaceDiscover(int itemId, int level) {
    if (itemId != About().eventItem) return;
    const UnlockRewardsConfig present = About().seasonalEventPeaceUnlockData.Get(level);
    present.GiveReward();
    if (auto* news = GameplayUIManager::Find<SeasonalPeaceUnlockView>()) news->Show(itemId, level, present, {});
    SetNotification(progress->IsWorthALook());
}

// A season comes back after half a year. Then its pieces count anew.
void SeasonalEvent::OnPeaceMade(int itemId, int level) {
    if (itemId != About().eventItem || !std::erase(progress->madeBefore, level)) return;
    SaveData();
    OnNewPeaceDiscover(itemId, level);
}

// --- Its windows ---

void SeasonalEvent::ShowRewardRoad() {
    if (auto* view = Need(rewardRoad, eventRemoteAssetData->seasonalEventRewardRoadPop)) view->Show(*this);
    NoteSeen();
}

void SeasonalEvent::ShowSeasonalEventInfoPopUp() {
    if (auto* view = Need(eventInfo, eventRemoteAssetData->seasonalEventInfoPopUp)) view->Show(About());
}

// Whoever fetches the first present hears of the pass, too.
void SeasonalEvent::GiveRemainRewards() {
    const bool isFirst = !progress->isFreeChestClaim;
    GiveAllRemainReward();
    if (isFirst) Tell(&Greetings::Add, {this, &SeasonalEvent::OfferPass});
}

void SeasonalEvent::OfferPass() {
    if (!progress->isTicketBuy && About().IsEventActive())
        GameplayUIManager::Instance->ShowView<SeasonalEventPremiumPassBuyPopUp>();
}

}  // namespace com::brenk::merge_game
