#include "game/events/active/ActiveEvent.h"

#include "game/board/timers/CompleteActionPopup.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/realm/Realm.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/events/EventButtons.h"
#include "game/events/active/ActiveEventAnalyticEventHelper.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/events/active/ActiveEventOfferView.h"
#include "game/events/active/ActiveEventPopUps.h"
#include "game/events/active/ActiveEventRewardRoadPopUp.h"
#include "game/goals/story/StoryManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/balloons/BalloonHelper.h"
#include "game/shop/balloons/SpecialOfferPopUp.h"
#include "game/shop/energy/EnergyView.h"
#include "game/shop/market/MarketView.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEvent)

namespace {

constexpr int kGraceSeconds = 300;

// Whether the player is on the main island, and not on the event's own isle.
bool IsAtHome() { return Realm::Here().Island() == GameType::MainGame; }

// Closes the windows in which the player could still pay for something that the last boat leaves behind.
void CloseOffers() {
    Tell(&GameplayUIManager::HideView<CompleteActionPopup>);
    Tell(&GameplayUIManager::HideView<ItemBuyConformationView>);
    Tell(&GameplayUIManager::HideView<SpecialOfferPopUp>);
    Tell(&GameplayUIManager::HideView<MarketView>);
    Tell(&GameplayUIManager::HideView<EnergyView>);
}

}  // namespace

// --- Its life ---

void ActiveEvent::Init(std::shared_ptr<ActiveEventRemoteAssetData> which) {
    eventRemoteAssentData = std::move(which);
    progress = std::make_shared<ActiveEventRewardProgressData>(eventRemoteAssentData->ProgressData());
    Start(Live());
}

void ActiveEvent::Announce() {
    const std::string key = EventID() + "Announcements";
    if (!GetFlag(key)) Tell(&AnalyticsEventManager::LogEvent_Active_Annousement, About().eventName);
    SetFlag(key, true);
    AddActiveEventButton();
    Tell(&Greetings::Invite, GetEventTitle(), Dates().startDate, {this, &ActiveEvent::ShowActiveEventInfoPopUp});
}

// On the isle one has come to play: there the event's road opens only when a present waits.
void ActiveEvent::Begin() {
    SaveData();  // with its end date, by which this run is settled if the player only comes back in a later one
    AddActiveEventButton();
    if (progress->isEventOver) return StartLastTimerForEventComplete();
    if (IsAtHome() || progress->IsRewardRemainClaim()) Greet();
    if (!IsAtHome() && progress->GetCurrentIndex() > 1) StartIAPoffer(false);
}

// If the event's road is open at that moment, the event ends when the player closes it. On the island, `Settle` first
// counts who fell asleep on the isle (finished `TimerItem`s): their stars may reach the road's last step.
void ActiveEvent::CheckEventEnds() {
    if (IsAtHome()) {
        eventRemoteAssentData->Settle();
        *progress = eventRemoteAssentData->ProgressData();
    } else {
        CloseOffers();
    }
    AddActiveEventButton();
    if (progress->isEventOver) return StartLastTimerForEventComplete();
    if (!progress->HasJoined()) return LeaveWithNothing();
    if (IsAtHome() && progress->IsReachMaxLevel()) Tell(&Greetings::Add, {this, &ActiveEvent::OnLastStep});
    if (rewardRoad && rewardRoad->Shows(*this)) return rewardRoad->SetView();
    Tell(&Greetings::Add, {this, &ActiveEvent::ShowRewardRoad});
}

// Nobody is kept on an isle on which nothing counts any more.
void ActiveEvent::LeaveWithNothing() {
    ActiveEventAnalyticEventHelper::TellEndIfSpent(EventID(), About().eventName);
    Tell(&EventButtons::RemoveActiveEventButton, EventID());
    if (!IsAtHome()) Tell(&Greetings::Add, {this, &ActiveEvent::ShowCompleted});
}

// --- Its end ---

// All that waited on the road is fetched, and nothing more will come. On the island a window leads to what was left on
// the isle; the event's button opens it again.
void ActiveEvent::OnEventEnds() {
    progress->isEventOver = true;
    SaveData();
    AddActiveEventButton();
    Tell(&IAPOfferManager::StopIAPOffer, About().iapOfferId);
    IsAtHome() ? ShowOver() : StartLastTimerForEventComplete();
    TotalCurruncySpendAnalyticEvent();
}

void ActiveEvent::ShowOver() {
    if (auto* over = GameplayUIManager::Find<ActiveEventOverPopUp>())
        over->Show("Event Over", {this, &ActiveEvent::LoadActiveEventScene});
}

// The last minutes on the isle begin when the player is there, and only once: whoever had them before the end date gets
// no more then, and a game that ended meanwhile goes on with what is left of them.
void ActiveEvent::StartLastTimerForEventComplete() {
    if (IsAtHome()) return void(Start(SeeLastBoatOff()));
    if (CompletlyEndTime != DateTime()) return;
    if (!std::exchange(progress->isEventComplete, true)) progress->lastBoat.Begin(kGraceSeconds);
    SaveData();
    Tell(&BalloonHelper::SendNeedlessAway);
    CompletlyEndTime = progress->lastBoat.End();
    if (auto* timer = GameplayUIManager::Find<EventOverTimerPopUp>())
        timer->Show("Event Over", "Event Has been over Collect your Coin and gem as soon as possible!",
                    CompletlyEndTime);
    Start(CountLastSeconds());
}

// Once the last boat has left, nothing leads to the isle any more.
Routine ActiveEvent::SeeLastBoatOff() {
    if (!progress->isEventComplete) co_return;
    co_await TickUntil(*this, progress->lastBoat, {});
    Tell(&EventButtons::RemoveActiveEventButton, EventID());
}

Routine ActiveEvent::CountLastSeconds() {
    co_await TickUntil(*this, CompletlyEndTime, {this, &ActiveEvent::TellLeft}, Measured::Now);
    ShowCompleted();
}

// Each toast has gone when the next second is told.
void ActiveEvent::TellLeft(TimeSpan left) {
    static constexpr int kTold[] = {240, 180, 120, 60, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1};
    const int seconds = int(left.TotalSeconds());
    auto* toasts = GameplayUIManager::Find<ToastMessageView>();
    if (!toasts || !Contains(kTold, seconds)) return;
    toasts->Show(Text(MergeLocalization::GetTranslate("Total remain Time : "), seconds,
                      MergeLocalization::GetTranslate(" Seconds")),
                 1, false);
}

void ActiveEvent::ShowCompleted() {
    if (auto* timer = GameplayUIManager::Find<EventOverTimerPopUp>()) timer->Hide();
    if (auto* basket = GameplayUIManager::Find<ActiveEventOfferView>()) basket->OnFreeButton();  // it comes along
    GameplayUIManager::Instance->ShowView<EventCompletedPopUp>();
}

void ActiveEvent::TotalCurruncySpendAnalyticEvent() {
    ActiveEventAnalyticEventHelper::TellEnd(EventID(), About().eventName);
}

// --- Stars ---

void ActiveEvent::AddStars(vec3 position, int itemId, int level, DateTime doneAt) {
    AddEventPoint(position, About().eventStarPointData.Get(itemId).Get(level, 0), doneAt);
}

void ActiveEvent::SaveData() { eventRemoteAssentData->SaveRewardProgressData(*progress); }

void ActiveEvent::FlyStars(vec3 from, int points) {
    StarEventButton::FlyStars(EventID(), from, points, Ask(&EventButtons::GetEventButtonTrasform, EventID()));
}

// The first step shows what the stars are for, and afterwards the offer, which is only a button from then on.
void ActiveEvent::OnStep(const EventRewardConfig& step) {
    const RewardConfig reward = step.NormalRewardData();
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_RewardRoad, About().eventName, step.index + 1, reward.itemID,
         reward.level);
    if (step.index > 1) return;
    ShowRewardRoad();
    StartIAPoffer(true);
}

void ActiveEvent::OnStepBought() {
    if (rewardRoad && rewardRoad->IsActive()) rewardRoad->SetView();
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_SoClosedOffer, About().eventName, progress->curruntIndex,
         "Success");
}

void ActiveEvent::BuyGoldenTicket() {
    RoadEvent::BuyGoldenTicket();
    Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_IAP, About().eventName, "Golden ticket");
}

// On the isle the closing story comes after Hiccup has fallen asleep: in this time `HiccupMood` notices that the road
// is done, and then holds the story back itself.
void ActiveEvent::OnLastStep() {
    constexpr float kSecondsToNotice = 1.5f;
    GameplayUIManager::LetSee(kSecondsToNotice);
    Tell(&StoryManager::StartStory, About().closingStory);
}

// --- What it shows ---

void ActiveEvent::AddActiveEventButton() {
    Tell(&EventButtons::AddActiveEventButton, progress);
    SetNotification(progress->IsRewardRemainClaim());
}

void ActiveEvent::SetNotification(bool isActive) {
    Tell(&EventButtons::SetNotificationOnActiveEventButton, EventID(), isActive);
}

void ActiveEvent::OnButtonClick() {
    if (About().IsEventHasbeenAnouced()) return ShowActiveEventInfoPopUp();
    if (About().IsEventActive() && !progress->isEventOver) return ShowRewardRoad();
    if (IsAtHome()) return ShowOver();
    if (auto* timer = GameplayUIManager::Find<EventOverTimerPopUp>())
        timer->Show("Event Over", "Event Has been over Collect your Coin and gem as soon as possible!",
                    CompletlyEndTime);
}

// The event may be over by the time it is this window's turn to open.
void ActiveEvent::ShowRewardRoad() {
    if (progress->isEventOver) return;
    if (auto* view = Need(rewardRoad, eventRemoteAssentData->rewardRoadPopUp)) view->Show(*this);
    NoteSeen();
}

void ActiveEvent::ShowActiveEventInfoPopUp() {
    auto* view = About().IsEventEnded() ? nullptr : Need(eventInfo, eventRemoteAssentData->activeEventInfoPopUp);
    if (view) view->Show(About());
}

void ActiveEvent::HideInfo() {
    if (eventInfo && eventInfo->IsActive()) eventInfo->Hide();
}

void ActiveEvent::StartIAPoffer(bool canShow) {
    Tell(&IAPOfferManager::ShowPassiveEventIAPOffer, About().iapOfferId, About().endDate, canShow);
}

void ActiveEvent::LoadActiveEventScene() {
    Tell(&ActiveEventHelper::Travel, eventRemoteAssentData->sceneName, eventRemoteAssentData);
}

}  // namespace com::brenk::merge_game
