/*
 * Loads the star events, finds out which plan holds and keeps the saved data in step with it.
 * Init() asks for the asset, and its arrival calls CheckForTheEvent(), which reads the plan,
 * forgets what has gone from it and only then passes events and plan to TakeUp(). Both ways end in
 * ListenToDeeds(), also when no asset came. A ticket goes to the live event if there is one,
 * otherwise into the saved progress.
 */
#include "game/events/timed/passive/PassiveEventManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/content/AddressableManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(PassiveEventManager)

namespace {

// The plan that comes from afar, as it is written there.
struct PassiveEventRemoteData {
    EventSchedule passiveEventRemoteData;
    FIELDS(passiveEventRemoteData)
};

// With isRemoteCalendarActive off, the asset's own calendar is turned into the plan with the help
// of the same config; with it on, the asset plays no part.
EventSchedule ReadPlan(const PassiveEventDataAsset& asset) {
    const auto config = FirebaseRemoteConfig::GetRemoteData("PassiveEventManageConfig", EventManageConfig());
    if (!config.isRemoteCalendarActive) return ScheduleOf(asset.passiveEventCalendarSO, config);
    return FirebaseRemoteConfig::GetRemoteData("PassiveEvent", PassiveEventRemoteData()).passiveEventRemoteData;
}

// The ids are copied out before anything is removed, so the saved collection doesn't change while
// it is walked. Progress and stars on the board are kept apart, so each is checked by itself.
void ForgetGone(const EventSchedule& schedule) {
    DataManager& data = *DataManager::Instance;
    const auto goneOf = [&](const auto& saved) {
        std::vector<int> eventIds;
        for (const auto& [eventId, record] : saved) eventIds.push_back(eventId);
        return GoneOf(std::move(eventIds), schedule);
    };
    for (int eventId : goneOf(data.GetPasiveEventData())) data.RemovePasiveEventData(eventId);
    for (int eventId : goneOf(data.GetEventPointObjectData())) data.RemoveEventObjectData(eventId);
}

}  // namespace

void PassiveEventManager::Init() {
    if (!isEventStart || isInLesson() || !FirebaseRemoteConfig::IsFeatureEnable("PasiveEventEnable"))
        return ListenToDeeds();
    AddressableManager::LoadAssetAsync<PassiveEventDataAsset>("PassiveEvent",
                                                              {this, &PassiveEventManager::CheckForTheEvent});
}

void PassiveEventManager::CheckForTheEvent(std::shared_ptr<PassiveEventDataAsset> asset) {
    if (asset) {
        const EventSchedule schedule = ReadPlan(*asset);
        ForgetGone(schedule);
        TakeUp(asset, asset->passiveEventData, schedule);
    }
    ListenToDeeds();
}

void PassiveEventManager::OnEventOver(PassiveEvent& event) {
    Remove(event);
    OnChange();
}

PassiveEvent* PassiveEventManager::GetCurrentRunningPassiveEvent() const {
    // The first in the list wins if several run. One that is still kept after its dates have
    // passed doesn't count here.
    const auto running = std::ranges::find_if(All(), [](auto& event) { return event->Dates().IsEventActive(); });
    return running == All().end() ? nullptr : running->Get();
}

// --- The golden ticket ---

bool PassiveEventManager::IsTicketBuyWithIAP() {
    return FirebaseRemoteConfig::IsFeatureEnable("IsPassiveEventTicketBuyWithIAP");
}

// If the event is over for the player by now, but not closed yet, it comes once more, with what the ticket gives.
void PassiveEventManager::BuyGoldenTicket(int eventID) {
    if (auto* event = GetEvent(eventID)) return event->BuyGoldenTicket();
    const auto progress = PassiveEvent::SavedProgress(eventID);
    if (!progress) return;
    progress->isTicketBuy = true;
    progress->isEventOver = false;
    DataManager::Instance->SavePasiveEventData(eventID, ToJson(*progress));
}

}  // namespace com::brenk::merge_game
