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
#include "game/events/active/ActiveEventPopUps.h"
#include "game/events/active/ActiveEventRewardRoadPopUp.h"
#include "game/goals/story/StoryManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/balloons/BalloonHelper.h"
#include "game/shop/balloons/SpecialOfferPopUp.h"
#include "game/shop/market/MarketView.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEvent)

namespace {

constexpr int kGraceSeconds = 300;

// On the main island an event is a guest among others.
bool IsAtHome() { return Realm::Here().Island() == GameType::MainGame; }

// Whoever looks at one just then would still pay for what the last boat leaves behind.
void CloseOffers() {
    Tell(&GameplayUIManager::HideView<CompleteActionPopup>);
    Tell(&GameplayUIManager::HideView<ItemBuyConformationView>);
    Tell(&GameplayUIManager::HideView<SpecialOfferPopUp>);
    Tell(&GameplayUIManager::HideView<MarketView>);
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
    Tell(&Greetings::Add, {this, &ActiveEvent::ShowActiveEventInfoPopUp});
}

// At home its road greets at each start. On the isle one has come to play: it opens only when something waits.
void ActiveEvent::Begin() {
    SaveData();  // with its end: who sleeps there by then counts also when the player comes back in another run
    AddActiveEventButton();
    if (progress->isEventOver) return StartLastTimerForEventComplete();
    if (IsAtHome() || progress->IsRewardRemainClaim()) Tell(&Greetings::Add, {this, &ActiveEvent::ShowRewardRoad});
    if (!IsAtHome() && progress->GetCurrentIndex() > 1) StartIAPoffer(false);
}

// Whoever looks at its road just then ends it by leaving. He may have come to its end while he was elsewhere.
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

// All is fetched. At home one hears of it once; afterwards its button still leads to what was left on the isle.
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

// On the isle there is a while to pocket coins and gems, then the last boat leaves. It waits for who is still at home,
// but whoever was there before the end doesn't get another while at the end.
void ActiveEvent::StartLastTimerForEventComplete() {
    if (IsAtHome() || std::exchange(progress->isEventComplete, true)) return;
    SaveData();
    Tell(&BalloonHelper::SendNeedlessAway);
    CompletlyEndTime = TimeManager::Now() + TimeSpan::Seconds(kGraceSeconds);
    if (auto* timer = GameplayUIManager::Find<EventOverTimerPopUp>())
        timer->Show("Event Over", "Event Has been over Collect your Coin and gem as soon as possible!",
                    CompletlyEndTime);
    Start(CountLastSeconds());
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

// First Hiccup may fall asleep.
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

// It may be over when its turn to greet comes.
void ActiveEvent::ShowRewardRoad() {
    if (progress->isEventOver) return;
    if (auto* view = Need(rewardRoad, eventRemoteAssentData->rewardRoadPopUp)) view->Show(*this);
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
