/*
 * Ties the island's discovery book to the player's saved data and to the managers that want to
 * hear of a new find. AddToDiscovery is the way in: AddItem enters the item and calls OnNewItem on
 * the way, and afterwards a new item with a present flies to the book. The flight is only for
 * show; the entry is already saved by then.
 */
#include "game/goals/discovery/DiscoveryManager.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/discovery/BaseDiscoveryItemInfoBehaviour.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/presentation/effects/VFXView.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/travel/GamePlaySceneInitializer.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryManager)

namespace {

class MainDiscoveryInfo : public BaseDiscoveryItemInfoBehaviour {
public:
    DiscoveryBook* Book() const override { return DiscoveryManager::Instance.Get(); }
    FIELDS_OF(BaseDiscoveryItemInfoBehaviour)
};
REGISTER_KIND(MainDiscoveryInfo, BaseDiscoveryItemInfoBehaviour)

// The player has heard of the book.
bool IsBookKnown() { return TutorialManager::IsOver() || TutorialManager::Instance->IsDiscoveryTutorialCompelted(); }

// What lies there from the start comes while nobody can see it.
bool IsBoardSeen() {
    const auto* scene = GamePlaySceneInitializer::Instance.Get();
    // Without a scene initializer there is no start to wait for, so the board counts as seen.
    return !scene || scene->IsInit();
}

void FlyToBook(int itemId, int level, vec3 from) {
    auto* flights = GameplayUIManager::Find<VFXView>();
    if (!flights || !IsBookKnown() || !IsBoardSeen()) return;
    const Picture icon = ResourceManager::Instance->GetItemRender(itemId, level);
    flights->discoveryItemAnimation->StartAnimation(from, 1, icon, false);
}

}  // namespace

void DiscoveryManager::OnCreated() {
    Manager::OnCreated();
    // Open can change and save the player's entries, so an object that isn't the Instance leaves
    // them alone.
    if (Instance == this) Open();
}

DiscoveryBook::Entries& DiscoveryManager::Discoveries() const { return DataManager::PlayerData().discoveries; }
void DiscoveryManager::SaveDiscovery() { DataManager::Instance->SaveDiscovery(); }

bool DiscoveryManager::IsMetaItemDiscovered(int itemId, int level) const {
    // IsItemDiscovered asks this too, so what the other book already has is not entered here and
    // brings no second present.
    return Ask(&MetaDataManager::IsItemDiscovered, itemId, level);
}

void DiscoveryManager::AddToDiscovery(int itemID, int level, GameObject* origin) {
    // AddItem tells listeners before the flight starts, and one of them might remove the object,
    // so it is held in a Ref and tested afterwards. Without an origin the item is still entered,
    // only nothing flies.
    const Ref<GameObject> from = origin;
    if (AddItem(itemID, level) && from && HasPresent(itemID, level)) FlyToBook(itemID, level, from->Position());
}

void DiscoveryManager::OnNewItem(int itemId, int level) {
    Tell(&AnalyticsEventManager::LogEvent_DiscoveryInfo, itemId, level);
    if (itemId == ItemIDConstant::Character) Tell(&CharacterManager::AddNewCharacter, itemId, level);
}

}  // namespace com::brenk::merge_game
