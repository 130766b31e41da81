/*
 * Turns the seasons that the loaded asset yields for the remote plan into `SeasonalEvent` objects
 * and answers questions about them. `Init` checks the conditions and loads the asset, then
 * `CheckForTheEvent` fills the list that the lookups search. Buying a pass and removing a season
 * both end by telling the listeners, whose values are read from the list at that moment, so the
 * change has to be made first.
 */
#include "game/events/timed/seasonal/SeasonalEventManager.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/content/AddressableManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventManager)

namespace {

std::vector<SeasonalEventFireBaseConfig> Plan() {
    return FirebaseRemoteConfig::GetRemoteData("SeasonalEvent", std::vector<SeasonalEventFireBaseConfig>());
}

// Asked wherever the player is; a season lives on the island alone.
const bool kKnowsPass = isSeasonPassHeld.Is([] {
    return std::ranges::any_of(Plan(), [](const SeasonalEventFireBaseConfig& season) {
        // The dates come first, so the save is asked only about a season that runs; the bought
        // pass of a past one doesn't count.
        return season.IsEventActive() &&
               DataManager::Instance->GetSeasonalEventSaveDataConfig(season.eventID)->isPassBuy;
    });
});

}  // namespace

// --- The start ---

void SeasonalEventManager::Init() {
    // A season that may not start counts as settled too, or `IsReady` would stay false and the
    // main scene would wait on.
    if (!CanEventStart()) return void(isInitDone = true);
    AddressableManager::LoadAssetAsync<SeasonalEventDataAsset>("SeasonalEvents",
                                                               {this, &SeasonalEventManager::CheckForTheEvent});
}

bool SeasonalEventManager::CanEventStart() const {
    // Reaching `unlockLevel` is enough: with 10, a player at level 10 gets in and one at 9
    // doesn't.
    return canStartEvent && !isInLesson() && FirebaseRemoteConfig::IsFeatureEnable("SeasonalEventEnable") &&
           DataManager::Level().Value() >= unlockLevel &&
           SceneManager::CurrentScene() == BuildInSceneName::GAMEPLAY_SCENE;
}

// The island waits for `isInitDone`. It is set first, so that nothing that fails here keeps the island waiting.
void SeasonalEventManager::CheckForTheEvent(std::shared_ptr<SeasonalEventDataAsset> seasons) {
    isInitDone = true;
    if (!seasons) return;
    for (auto& season : seasons->In(Plan())) {
        const std::string& eventId = season->seasonalEventData.eventID;
        // This comes before the skip below, so the id is saved also for a running season that
        // already has its event.
        if (season->seasonalEventData.IsEventActive()) DataManager::Instance->SaveSeasonalEventIds(eventId);
        // The list is searched first, so a second pass over the same seasons makes no second event
        // for an id.
        if (GetEvent(eventId) || !season->IsAddToCurrentEventData()) continue;
        auto& made = GameObject::Make(eventId, &object).Add<SeasonalEvent>();
        // The event joins the list before its `Init`, so code that `Init` calls already sees it
        // there.
        seasonalEvents.push_back(made);
        made.Init(season);
    }
}

// --- What runs ---

SeasonalEvent* SeasonalEventManager::GetFirstActiveEvent() const {
    const auto isActive = [](auto& event) { return event->Dates().IsEventActive(); };
    // Events that are over may still be in the list and are passed over; if several run at once,
    // the earliest in the list wins.
    const auto found = std::ranges::find_if(seasonalEvents, isActive);
    return found == seasonalEvents.end() ? nullptr : found->Get();
}

SeasonalEvent* SeasonalEventManager::GetEvent(const std::string& eventId) const {
    const auto found = std::ranges::find(seasonalEvents, eventId, [](auto& event) { return event->SeasonalEvenId(); });
    return found == seasonalEvents.end() ? nullptr : found->Get();
}

// `chain` points to one of the int members of `SeasonalEventData`, so the three getters for item
// ids share this one lookup and its answer for when no season runs.
int SeasonalEventManager::ItemOf(int SeasonalEventData::*chain) const {
    const SeasonalEvent* event = GetFirstActiveEvent();
    return event ? event->About().*chain : ItemIDConstant::None;
}

void SeasonalEventManager::ShowSeasonalEventRewardRoad(const std::string& eventId) {
    if (auto* event = GetEvent(eventId)) event->ShowRewardRoad();
}

void SeasonalEventManager::RemoveSeasonalEvent(SeasonalEvent& event) {
    // The entry goes while `event` still exists, and the listeners hear of it last, when
    // `GetFirstActiveEvent` can no longer find it.
    std::erase(seasonalEvents, &event);
    event.object.Destroy();
    OnSeasonalEventPassBuyOrNot();
}

// --- The pass ---

bool SeasonalEventManager::IsGoldenTicketBuy() const {
    SeasonalEvent* event = GetFirstActiveEvent();
    return event && event->Progress().isTicketBuy;
}

void SeasonalEventManager::BuyGoldenTicket(const std::string& eventId) {
    auto* event = GetEvent(eventId);
    if (!event) return;
    // The event takes the purchase before the listeners are told. The two values they get are
    // about the season that runs, even if `eventId` names another.
    event->BuyGoldenTicket();
    OnSeasonalEventPassBuyOrNot();
}

}  // namespace com::brenk::merge_game
