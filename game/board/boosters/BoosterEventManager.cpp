/*
 * Checks once a second which boosters run and tells listeners when that changes. A booster runs
 * while it is open to the player and the later of two ends, that of its run by weekday and that of
 * its bought time, still lies ahead. Watch drives Look, which compares the present state with the
 * one it saw last and hands a change to Begin or End; these keep the saved list of running
 * boosters up to date. A purchase only writes a new end and then calls Look itself, so it needn't
 * wait for the next second.
 */
#include "game/board/boosters/BoosterEventManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventManager)

namespace {
constexpr const char* kSaved = "BoosterEventSaveData";
}

void BoosterEventManager::OnCreated() {
    Manager::OnCreated();
    // Each kind gets its entry here with `isOn` still empty, and that is how Look recognises its
    // first look.
    for (const auto& [id, kind] : allBoosterEventData) boosterEvents[id] = {};
    FromText(PlayerPrefbsHelper::GetString(kSaved, ""), savedData);
    ReadPlan();
}

void BoosterEventManager::OnStarted() { Start(Watch()); }

void BoosterEventManager::SaveData() const { PlayerPrefbsHelper::SetString(kSaved, ToText(savedData)); }

void BoosterEventManager::ReadPlan() {
    const auto plan = FirebaseRemoteConfig::GetRemoteData("BoosterEventNewConfig", OrderedMap<int, Json>());
    // Ids in the plan that have no kind here are passed over, and a kind that the plan doesn't
    // name keeps the data it has.
    for (const auto& [id, entry] : plan)
        if (const auto* kind = allBoosterEventData.Find(id); kind && *kind) (*kind)->SetFirebaseData(entry);
}

// --- What runs ---

const BaseBoosterEventData* BoosterEventManager::GetBoosterEvent(int boosterEventId) const {
    const auto* kind = allBoosterEventData.Find(boosterEventId);
    return kind ? kind->get() : nullptr;
}

bool BoosterEventManager::IsOpenToPlayer(int boosterEventId) const {
    const auto* kind = GetBoosterEvent(boosterEventId);
    return kind && kind->isEnable && DataManager::Level().Value() >= kind->minLevel && !isInLesson();
}

bool BoosterEventManager::IsBoosterEventEnable(int boosterEventId) const {
    return IsOpenToPlayer(boosterEventId) && TimeManager::Now() < GetEventEndTime(boosterEventId);
}

DateTime BoosterEventManager::GetEventEndTime(int boosterEventId) const {
    const auto* kind = GetBoosterEvent(boosterEventId);
    const auto* bought = savedData.boosterEventsSaveData.Find(boosterEventId);
    const auto forEverybody = kind ? EndFrom(kind->daysOfWeek, TimeManager::Now()) : std::nullopt;
    // An end that doesn't exist counts as the default DateTime, which has long passed, so the
    // later of the two is right with one end, with both and with none.
    return std::max(forEverybody.value_or(DateTime()), bought ? bought->endTime.End() : DateTime());
}

// Begins a second late, so that offers open their windows before boosters do. Whoever plays when the day changes, or
// comes back after a week, finds the plan of that day.
Routine BoosterEventManager::Watch() {
    co_await Seconds(1);
    for (DateTime day = TimeManager::Now().Date();; co_await Seconds(1)) {
        if (const DateTime today = TimeManager::Now().Date(); day != today) day = today, ReadPlan();
        for (const auto& [id, kind] : allBoosterEventData) Look(id);
    }
}

// The first look raises neither `onEventStart` nor `onEventEnd`: nothing has changed for their listeners.
void BoosterEventManager::Look(int id) {
    BoosterEvent& event = boosterEvents[id];
    const bool isOn = IsBoosterEventEnable(id);
    const auto before = std::exchange(event.isOn, isOn);
    // An empty `isOn` equals neither true nor false, so the first look gets past this line and
    // reaches Begin or End, even for a booster that doesn't run.
    if (before == isOn) return;
    // This asks whether there was an earlier look, not whether the booster ran then.
    if (before) isOn ? event.onEventStart.Raise() : event.onEventEnd.Raise();
    isOn ? Begin(id) : End(id);
}

void BoosterEventManager::Begin(int id) {
    // The listeners are told before the id is noted, so `IsNews` still answers true to them when a
    // booster begins that the player hasn't heard of.
    onChange.Raise(id, true);
    if (AddOnce(savedData.lastRunningEventIds, id)) SaveData();
}

void BoosterEventManager::End(int id) {
    // On the first look after a start this also forgets a booster that ran when the game was last
    // played and has ended since.
    const bool wasKnown = std::erase(savedData.lastRunningEventIds, id) > 0;
    auto* bought = savedData.boosterEventsSaveData.Find(id);
    // A booster also ends when a lesson begins or the plan switches it off. Its bought time isn't
    // over then, so the record stays and the booster can begin again.
    const bool isUsedUp = bought && bought->isPurchasedEventRunning && bought->endTime.IsOver();
    if (isUsedUp) *bought = {};
    if (wasKnown || isUsedUp) SaveData();
    onChange.Raise(id, false);
}

void BoosterEventManager::RegisterOnEventStart(int boosterEventId, Callback callback) {
    // Entries exist from OnCreated on; a callback for an id without one is dropped.
    if (auto* event = boosterEvents.Find(boosterEventId)) event->onEventStart.Add(std::move(callback));
}

void BoosterEventManager::RegisterOnEventEnd(int boosterEventId, Callback callback) {
    if (auto* event = boosterEvents.Find(boosterEventId)) event->onEventEnd.Add(std::move(callback));
}

// --- What is bought ---

// The bought time begins when a run that is under way is over, and rests on days on which everybody has the booster.
void BoosterEventManager::PurchaseBoosterEvent(int boosterEventId, int seconds) {
    const auto* kind = GetBoosterEvent(boosterEventId);
    if (!kind) return;
    // Bought time is added to what is left: with 600 seconds to go, a purchase of 1800 ends 2400
    // seconds from now, if no run by weekday comes between.
    const DateTime begin = std::max(TimeManager::Now(), GetEventEndTime(boosterEventId));
    DateTime end = begin + TimeSpan::Seconds(seconds);
    // A run by weekday that begins within the bought time pushes the end back by its whole length.
    // Say six hours are bought at 20:00 and a run of 24 hours begins at midnight: the end moves
    // from 02:00 to 02:00 a day later.
    if (const DateTime next = NextBegin(kind->daysOfWeek, begin); next < end)
        end += *EndFrom(kind->daysOfWeek, next) - next;
    savedData.boosterEventsSaveData[boosterEventId] = {true, end};
    // Noted before Look, so that a booster the player has just bought isn't news to him.
    AddOnce(savedData.lastRunningEventIds, boosterEventId);
    SaveData();
    boosterEvents[boosterEventId].isOn = false;  // if it ran, it begins anew, with its new end
    Look(boosterEventId);

    static const OrderedMap<int, std::string> kAudiences{{BoosterEventID::FastBuild, "Fast_Build_Purchased"},
                                                         {BoosterEventID::FastOrder, "Fast_Order_Purchased"},
                                                         {BoosterEventID::EnegryDiscount, "Energy_Discount_Purchased"},
                                                         {BoosterEventID::HarvestBoost, "Harvest_Boost_Purchased"}};
    Tell(&AnalyticsEventManager::BoostPurchased, kind->eventName);
    for (const std::string& audience : {std::string("Exp_Boost_Purchased"), kAudiences.Get(boosterEventId)})
        if (!audience.empty()) Tell(&AnalyticsEventManager::Firebase_AUD_Event, audience, audience + "___");
}

}  // namespace com::brenk::merge_game
