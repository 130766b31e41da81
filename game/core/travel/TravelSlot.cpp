/*
 * Fills one card of the travel map from a place's config. SetDetail stores the scene name,
 * switches the parts off and then turns on what fits: the locked look, or the picture with either
 * the here mark or the go button. What waits is asked only for a place that is open and isn't the
 * current one. The stored scene name then steers the badges, the choice of bubble and the tap on
 * go.
 */
#include "game/core/travel/TravelSlot.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/travel/CrossSceneNotificationManager.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/services/localization/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(TravelSlot)

namespace {
// A place that isn't built is locked at any level. Otherwise it takes both a level value below
// unlockLevel and a condition that isn't met: at 4 of 5 a met condition opens it, and so does
// having none.
bool IsLocked(const StaticGamePlayConfig& place) {
    if (!place.IsBuilt()) return true;
    const auto& condition = place.baseSceneUnlockCondition;
    return DataManager::Level().Value() < place.unlockLevel && condition && !condition->IsSceneUnlock();
}
}  // namespace

void TravelSlot::SetDetail(const StaticGamePlayConfig& place) {
    sceneName = place.sceneName;
    // Has to come first: the branches below mostly switch parts on, so a card filled twice would
    // keep those of its earlier place.
    Reset();
    picture->picture = place.popupBackGround;
    title->text = MergeLocalization::GetTranslate(place.eventName);
    object.SetActive(true);
    if (IsLocked(place)) return ShowLocked(place);
    picture->object.SetActive(true);
    const bool isHere = SceneManager::CurrentScene() == sceneName;
    hereMark->SetActive(isHere);
    goButton->SetActive(!isHere);
    if (!isHere) ShowWhatWaits();
}

void TravelSlot::Reset() {
    for (auto* part : {&hereMark, &goButton, &lockedButton, &energyBadge, &redDot, &counter, &metaLock})
        (*part)->SetActive(false);
    picture->object.SetActive(false);
    mainBubble->object.SetActive(false);
    metaBubble->object.SetActive(false);
}

void TravelSlot::ShowLocked(const StaticGamePlayConfig& place) {
    lockedButton->SetActive(true);
    counter->SetActive(true);
    // The number shown is one above the value that IsLocked compares: an unlockLevel of 5 reads as
    // 6.
    counterText->text = place.IsBuilt()
                            ? Text(MergeLocalization::GetTranslate("Unlock at level"), place.unlockLevel + 1)
                            : MergeLocalization::GetTranslate("Second island asleep");
    metaLock->SetActive(sceneName == BuildInSceneName::META_GAMEPLAY_SCENE);
}

void TravelSlot::ShowWhatWaits() {
    const bool isEnergyFull = Ask(&CrossSceneNotificationManager::IsEnergyFull, sceneName);
    const Rewards rewards = Ask(&ItemRewardseparateHelper::GetAllRewardBySceneName, sceneName);
    energyBadge->SetActive(isEnergyFull);
    // Full energy takes precedence, so the badge and the dot are never on together.
    redDot->SetActive(!isEnergyFull &&
                      (!rewards.empty() || Ask(&CrossSceneNotificationManager::IsChestAvailable, sceneName) ||
                       Ask(&CrossSceneNotificationManager::IsSpinAvailable, sceneName)));
    // The bubble stays off, as Reset left it, without rewards; with several, only the first is
    // drawn.
    if (rewards.empty()) return;
    OwnBubble().object.SetActive(true);
    OwnBubble().InitRewardBubble();
    OwnBubble().SetSprite(ResourceManager::Instance->GetItemRender(rewards[0].itemID, rewards[0].level));
}

UIRewardBubble& TravelSlot::OwnBubble() const {
    return sceneName == BuildInSceneName::META_GAMEPLAY_SCENE ? *metaBubble : *mainBubble;
}

void TravelSlot::OnGoButton() {
    // Compares with the scene at the time of the tap, not with what SetDetail found.
    if (SceneManager::CurrentScene() != sceneName) Tell(&ActiveEventHelper::Travel, sceneName);
}

}  // namespace com::brenk::merge_game
