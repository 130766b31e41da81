/*
 * Leads one star event from its saved record to its end. Init prepares record, road and stars, and
 * Begin puts up the button. Points come through Earn, either straight onto the road or as a star
 * that must be picked up first. When time is up, CheckEventEnds redraws the open road or queues
 * SayGoodbye, which collects the stars left over and then shows the road or closes the event.
 * OnEventEnds marks the record as over, and from then on the road no longer opens.
 */
#include "game/events/timed/passive/PassiveEvent.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/events/EventButtons.h"
#include "game/events/timed/passive/PasiveEventInfo.h"
#include "game/events/timed/passive/PassiveEventManager.h"
#include "game/events/timed/passive/RushEventPopUp.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(PassiveEvent)

namespace {

// A golden ticket that was paid for with money.
class GoldenTicket : public PaidGrant {
public:
    GoldenTicket() = default;
    explicit GoldenTicket(int eventID) : eventID(eventID) {}

    bool Give() const override {
        Tell(&PassiveEventManager::BuyGoldenTicket, eventID);
        // Without a manager nobody could take the ticket, so it is reported as not given.
        return bool(PassiveEventManager::Instance);
    }

    FIELDS(eventID)

private:
    int eventID = 0;
};
REGISTER_KIND(GoldenTicket, PaidGrant)

RewardRoadType RoadOfNow() {
    // Without meta rewards the plain road is used, even while a season runs.
    if (!Ask(&MetaDataManager::IsMetaRewardLoad)) return RewardRoadType::WithNone;
    return Ask(&SeasonalEventManager::IsSeasonalEventRunning) ? RewardRoadType::WithSeasonalAndMeta
                                                              : RewardRoadType::WithMeta;
}

}  // namespace

// --- Its record ---

std::shared_ptr<EventRewardProgressData> PassiveEvent::SavedProgress(int eventId) {
    const Json* saved = DataManager::Instance->GetPasiveEventData().Find(eventId);
    if (!saved) return nullptr;
    const auto progress = std::make_shared<EventRewardProgressData>();
    FromJson(*saved, *progress);
    return progress;
}

bool PassiveEvent::Concerns(const ScheduledEvent& when) {
    // A record that is over for this run rules the event out. Otherwise the schedule decides,
    // knowing whether the player has a record at all.
    const auto progress = SavedProgress(when.eventID);
    return !(progress && progress->IsOver(when)) && when.Concerns(bool(progress));
}

void PassiveEvent::SaveData() { DataManager::Instance->SavePasiveEventData(EventID(), ToJson(*progress)); }

// --- Its life ---

void PassiveEvent::Init(std::shared_ptr<const PassiveEventDataAsset> all, const PassiveEventData& which,
                        const ScheduledEvent& when) {
    asset = std::move(all);
    about = &which;
    run = when;
    progress = SavedProgress(EventID());
    if (!progress) {
        progress = std::make_shared<EventRewardProgressData>();
        // Chosen once for a new record and saved with it, so a season that starts or ends
        // meanwhile does not change the road under the player.
        progress->rewardRoadType = RoadOfNow();
    }
    progress->eventId = EventID();
    // Worked out anew from this run, whatever flag was loaded.
    progress->isEventOver = progress->IsOver(run);
    road = about->RoadFor(progress->rewardRoadType);
    // The record points into this event's own member, so the road is built first and the event
    // must stay where it is while the record is used.
    progress->road = &road;
    stars = object.Add<EventPointObjectHelper>();
    stars->LoadSaveData(EventID(), asset->eventPointObject);
    // Last, when record, road and stars are all in place.
    Start(Live());
}

void PassiveEvent::Begin() {
    AddButton();
    Tell(&PassiveEventManager::OnChange);
    // OnStep starts the offer at the first steps; a player who is already past them gets it here.
    if (progress->GetCurrentIndex() > 1) StartIAPoffer();
    // exchange returns the old value, so the start is logged once per record. The SaveData below
    // keeps the flag.
    if (!std::exchange(progress->isFirstTimeStart, true))
        Tell(&AnalyticsEventManager::LogEvent_PassiveEvent_Start, About().eventName);
    SaveData();
}

// If the event's road is open at that moment, the event ends when the player closes it.
void PassiveEvent::CheckEventEnds() {
    if (progress->isEventOver) return;
    Tell(&PassiveEventManager::OnChange);
    auto* road = GameplayUIManager::Find<RushEventPopUp>();
    // A redraw is enough here; a goodbye on top would open the same road a second time.
    if (road && road->Shows(*this)) return road->SetView();
    Tell(&Greetings::Add, {this, &PassiveEvent::SayGoodbye});
}

// Stars that still lie on the board count, also those for what was built in time but is reported only now.
void PassiveEvent::SayGoodbye() {
    // Before the points are looked at: a player with 0 points and one star on the board still gets
    // to see the road.
    stars->TakeAll();
    progress->curruntPoint == 0 ? OnEventEnds() : ShowRewardRoad();
}

void PassiveEvent::GiveRemainRewards() {
    // While the event runs the stars stay on the board for the player to tap.
    if (run.IsEventEnded()) stars->TakeAll();
    TimedEvent::GiveRemainRewards();
}

void PassiveEvent::OnEventEnds() {
    // Set and saved before anything is taken down, so the event stays over even if the game stops
    // halfway.
    progress->isEventOver = true;
    SaveData();
    stars->OnEventEnds();
    Tell(&EventButtons::RemovePasiveEventButton, EventID());
    if (about->IapOfferID > 0) Tell(&IAPOfferManager::StopIAPOffer, about->IapOfferID);
    // Told last, after the event has cleared its own stars, button and offer.
    Tell(&PassiveEventManager::OnEventOver, *this);
}

// --- Stars ---

void PassiveEvent::Earn(EventBehaviourType by, int points, vec3 where, DateTime when) {
    constexpr vec3 kOnTheRoof{0, 0.7f, 0};
    // For the listed deeds a star is laid on the board, a little above the place. It carries no
    // `when`, since Take dates it to the event's start; other points count at once with their real
    // time.
    Contains(about->GeneratePointInObject, by) ? stars->AddNewEventObject(points, where + kOnTheRoof)
                                               : AddEventPoint(where, points, when);
}

void PassiveEvent::FlyStars(vec3 from, int points) {
    StarEventButton::FlyStars(Text(EventID()), from, points,
                              Ask(&EventButtons::GetPasiveEventButtonTrasform, EventID()));
}

// The first step shows what the stars are for. At the end its road opens anyway.
void PassiveEvent::OnStep(const EventRewardConfig& step) {
    const RewardConfig reward = step.NormalRewardData();
    Tell(&AnalyticsEventManager::LogEvent_PassiveEvent_RewardRoad, About().eventName, step.index + 1, reward.itemID,
         reward.level);
    // Every step is logged above, but only indexes 0 and 1 open the road and start the offer;
    // index 2 returns here.
    if (step.index > 1 || run.IsEventEnded()) return;
    ShowRewardRoad();
    StartIAPoffer();
}

void PassiveEvent::OnLastStep() {
    // The last step is read from the road itself, which must not be empty.
    const RewardConfig reward = progress->road->back().NormalRewardData();
    Tell(&AnalyticsEventManager::LogEvent_PassiveEvent_FinalRewardReached, About().eventName, reward.itemID,
         reward.level);
}

void PassiveEvent::OnStepBought() {
    Tell(&AnalyticsEventManager::LogEvent_PassiveEvent_SoClosedOffer, About().eventName, progress->curruntIndex,
         "Success");
    Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Gems_spent_event_reward", "");
}

// --- The golden ticket ---

std::string PassiveEvent::TicketProduct() const {
    // An empty product means that the ticket is paid for in gems; BuyGoldenTicket goes by the same
    // answer when it logs.
    return PassiveEventManager::IsTicketBuyWithIAP() ? about->iapIdForTicketBuy : "";
}

std::shared_ptr<PaidGrant> PassiveEvent::PaidTicket() const { return std::make_shared<GoldenTicket>(EventID()); }

void PassiveEvent::BuyGoldenTicket() {
    TimedEvent::BuyGoldenTicket();
    const bool isForMoney = !TicketProduct().empty();
    Tell(&AnalyticsEventManager::LogEvent_PassiveEvent_GoldenTicketBuyInfo, About().eventName, EventID(),
         isForMoney ? "IAP" : "Gem");
    Tell(&AnalyticsEventManager::Firebase_AUD_Event, isForMoney ? "Exp_Prime_Pass_IAP" : "Exp_Prime_Pass_Gem", "");
}

// --- What it shows ---

void PassiveEvent::AddButton() {
    Tell(&EventButtons::AddPasiveEventButton, progress);
    // Sent by event ID to the button, so the button has to be added first.
    SetNotification(progress->IsRewardRemainClaim());
}

void PassiveEvent::SetNotification(bool isActive) {
    Tell(&EventButtons::SetNotificationOnPasiveEventButton, EventID(), isActive);
}

// Before the start there is only the info window with its countdown.
void PassiveEvent::OnButtonClick() { run.HasBegun() ? ShowRewardRoad() : ShowInfo(); }

void PassiveEvent::ShowRewardRoad() {
    auto* road = GameplayUIManager::Find<RushEventPopUp>();
    if (!road || progress->isEventOver) return;
    // A road that already shows this event is redrawn instead of being shown again.
    road->Shows(*this) ? road->SetView() : road->Show(*this);
}

void PassiveEvent::ShowInfo() {
    auto* info = GameplayUIManager::Find<PasiveEventInfo>();
    // After the end there is no date left to count down to.
    if (info && !run.IsEventEnded()) info->Show(*this);
}

void PassiveEvent::HideInfo() { Tell(&GameplayUIManager::HideView<PasiveEventInfo>); }

void PassiveEvent::StartIAPoffer() {
    // An IapOfferID of 0 or less means that the event has no offer. The offer is given the event's
    // end date.
    if (about->IapOfferID > 0) Tell(&IAPOfferManager::ShowPassiveEventIAPOffer, about->IapOfferID, run.endDate, true);
}

}  // namespace com::brenk::merge_game
