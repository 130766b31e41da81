/*
 * Fills one card of the travel map, either for a permanent place or for an event. Both ways go
 * through ShowPlace, which clears the card and stores the scene name that IsHere and the later
 * steps compare or ask with. A permanent place is filled once, as locked or open; an event's card
 * is refreshed by ShowEvent at each tick of the timer. OnGoButton then travels with the stored
 * scene and event.
 */
#include "game/travel/TravelSlot.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/time/TimeManager.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/events/active/ActiveEventManager.h"

namespace com::brenk::merge_game {

REGISTER(TravelSlot)

void TravelSlot::ShowPlace(const std::string& scene, const std::string& term, const Picture& postcard) {
    // Reset comes first because the callers only switch on what they need.
    Reset();
    sceneName = scene;
    // Without a postcard the picture keeps the one it had.
    if (postcard) picture->picture = postcard;
    title->text = MergeLocalization::GetTranslate(term);
    object.SetActive(true);
}

void TravelSlot::Reset() {
    for (auto* part : {&hereMark, &lockedButton, &energyBadge, &eventEnergyBadge, &redDot, &counter, &startInLabel,
                       &timerButton, &tutorialArrow, &metaLock})
        (*part)->SetActive(false);
    picture->object.SetActive(false);
    goButton->object.SetActive(false);
    mainBubble->object.SetActive(false);
    metaBubble->object.SetActive(false);
}

// --- A place that is always there ---

namespace {
// A place is locked only if the level is too low and its condition isn't met either. With
// unlockLevel 10, a player at level 8 gets in once the condition is met, and one at level 10
// regardless of it. A place without a condition is never locked.
bool IsLocked(const StaticGamePlayConfig& place) {
    const auto& condition = place.baseSceneUnlockCondition;
    return DataManager::Level().Value() < place.unlockLevel && condition && !condition->IsSceneUnlock();
}
}  // namespace

void TravelSlot::SetDetail(const StaticGamePlayConfig& place) {
    ShowPlace(place.sceneName, place.eventName, place.popupBackGround);
    // A locked card keeps its picture and go button hidden, as Reset left them.
    if (IsLocked(place)) return ShowLocked(place);

    picture->object.SetActive(true);
    hereMark->SetActive(IsHere());
    goButton->object.SetActive(!IsHere());
    if (!IsHere()) ShowWhatWaits();
}

void TravelSlot::ShowLocked(const StaticGamePlayConfig& place) {
    lockedButton->SetActive(true);
    counter->SetActive(true);
    counterText->text = MergeLocalization::UnlockAtLevel(place.unlockLevel);
    metaLock->SetActive(IsMetaSlot());
}

void TravelSlot::ShowWhatWaits() {
    const bool isEnergyFull = Ask(&CrossSceneNotificationManager::IsEnergyFull, sceneName);
    const Rewards rewards = Ask(&ItemRewardseparateHelper::GetAllRewardBySceneName, sceneName);
    energyBadge->SetActive(isEnergyFull);
    // The red dot gives way to the energy badge, so the two never show together.
    redDot->SetActive(!isEnergyFull &&
                      (!rewards.empty() || Ask(&CrossSceneNotificationManager::IsChestAvailable, sceneName) ||
                       Ask(&CrossSceneNotificationManager::IsSpinAvailable, sceneName)));
    if (rewards.empty()) return;
    auto& bubble = IsMetaSlot() ? *metaBubble : *mainBubble;
    bubble.object.SetActive(true);
    bubble.InitRewardBubble();
    // Only the first of the rewards is pictured. The check for an empty list above keeps this
    // index valid.
    bubble.SetSprite(ResourceManager::Instance->GetItemRender(rewards[0].itemID, rewards[0].level));
}

// --- An event ---

void TravelSlot::SetDetail(const std::shared_ptr<ActiveEventRemoteAssetData>& which) {
    const ActiveEventData& about = which->activeEventData;
    // Returning here leaves the card untouched, as ShowPlace is what activates it.
    if (!about.IsEventHasbeenAnouced() && !about.IsEventActive()) return;
    if (!ActiveEventManager::CanEventShowInTravel(*which)) return;
    // Kept before the first ShowEvent, which reads the event, as does each later tick.
    event = which;
    ShowPlace(event->sceneName, about.eventName, about.popupBackGround);
    picture->object.SetActive(true);
    // Fills the card at once instead of leaving it blank until the first tick.
    ShowEvent(TimeManager::Now());
    TimeManager::Instance->RegisterTimerTickEvent({this, &TravelSlot::ShowEvent});
}

// Each second, so that the way opens as soon as the event begins.
void TravelSlot::ShowEvent(DateTime now) {
    const ActiveEventData& about = event->activeEventData;
    // The starting moment itself still counts as ahead, so the way opens just after it.
    const bool isAhead = now <= about.startDate;
    hereMark->SetActive(IsHere());
    startInLabel->SetActive(isAhead && !IsHere());
    counter->SetActive(isAhead && !IsHere());
    counterText->text = Extension::FormateTimeSpanForDaysInTwoDigit(about.startDate - now);

    timerButton->SetActive(!isAhead);
    // An event that ended 5 seconds ago shows zero, not a negative time.
    timerText->text = Extension::FormateTimeSpanForDays(std::max(about.endDate - now, TimeSpan()));
    goButton->object.SetActive(!isAhead && !IsHere());
    eventEnergyBadge->SetActive(!isAhead && !IsHere() && Ask(&CrossSceneNotificationManager::IsEnergyFull, sceneName));
}

// --- Going there ---

bool TravelSlot::IsHere() const { return SceneManager::CurrentScene() == sceneName; }
// An event's card is never the meta slot, even if it leads to the same scene.
bool TravelSlot::IsMetaSlot() const { return !event && sceneName == BuildInSceneName::META_GAMEPLAY_SCENE; }

void TravelSlot::OnGoButton() {
    // For a permanent place the event is null.
    if (!IsHere()) Tell(&ActiveEventHelper::Travel, sceneName, event);
}

}  // namespace com::brenk::merge_game
