#include "game/meta/homes/MetaAreaUnlocker.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/currencies/Currency.h"
#include "game/core/realm/Realm.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/discovery/DiscoveryManager.h"
#include "game/meta/homes/MetaAreaUnlockerKey.h"

namespace com::brenk::merge_game {

REGISTER_KIND(MetaDecorationAreaUnlocker, BaseAreaUnlocker)
REGISTER_KIND(MetaCreatureAreaUnlocker, BaseAreaUnlocker)

// --- The level ---

void MetaAreaUnlocker::Init(merge_game::Area& of) {
    BaseAreaUnlocker::Init(of);
    lockLevelText->text = Text(unlockLevel + 1);
    playerLevel = Realm::Here().OwnExperience()->level.get();
    playerLevel->RegisterOnCurrencyChangeEvent({this, &MetaAreaUnlocker::OnLevelChange});
}

void MetaAreaUnlocker::OnDestroyed() {
    BaseAreaUnlocker::OnDestroyed();
    if (playerLevel) playerLevel->RemoveOnCurrencyChangeEvent({this, &MetaAreaUnlocker::OnLevelChange});
}

bool MetaAreaUnlocker::IsLevelReached() const { return Realm::Here().HasReached(unlockLevel); }

void MetaAreaUnlocker::OnAreaLoad(bool) {
    cloudAnimation->object.SetActive(!IsLevelReached());
    levelLockObj->SetActive(!IsLevelReached());
    if (!IsLevelReached()) return;
    LoadArea();
    OnSeen();
}

void MetaAreaUnlocker::OnLevelChange(int now) {
    if (now != unlockLevel) return;
    OnReached();
    area->Start(LiftMist(*area, *this));
}

// Once the new level has been celebrated, the player is shown what it brings.
Routine MetaAreaUnlocker::LiftMist(RoutineHost, Ref<MetaAreaUnlocker> land) {
    constexpr float kSecondsToArrive = 0.6f;
    co_await Until([] { return !BaseView::IsBlockingViewOpen() && !BaseView::IsViewInQueue(); });
    CameraMovement::Instance->SetCameraPosition(land->area->Position());
    co_await Seconds(kSecondsToArrive);
    land->cloudAnimation->StartCloudFadeOutAnimation();
    land->levelLockObj->SetActive(false);
    land->LoadArea();
    land->OnSeen();
}

void MetaAreaUnlocker::Open() {
    SaveAsUnlocked();
    LoadArea();
    FreeCells(cloudAnimation->IsFading() ? cloudAnimation.Get() : nullptr);
    ReportUnlock();
}

// --- Hills ---

void MetaDecorationAreaUnlocker::OnAreaLoad(bool isDefaultUnlock) {
    if (IsLevelReached()) UnlockArea(false);
    MetaAreaUnlocker::OnAreaLoad(isDefaultUnlock);
}

void MetaDecorationAreaUnlocker::UnlockArea(bool) {
    if (!IsAreaUnlock()) Open();
}

// --- Homes ---

void MetaCreatureAreaUnlocker::Init(merge_game::Area& of) {
    MetaAreaUnlocker::Init(of);
    characterSpriteRenderer->picture = ResourceManager::Instance->GetIconRender(itemId, level);
    characterLockObj->SetActive(false);
    Tell(&DiscoveryManager::RegisterOnAddToDiscovery, {this, &MetaCreatureAreaUnlocker::OnDiscovery});
}

void MetaCreatureAreaUnlocker::OnDestroyed() {
    MetaAreaUnlocker::OnDestroyed();
    Tell(&DiscoveryManager::RemoveOnAddToDiscovery, {this, &MetaCreatureAreaUnlocker::OnDiscovery});
}

// Ada shakes out her sleeve: somebody of this kind sleeps among the others.
void MetaCreatureAreaUnlocker::OnReached() { Tell(&MetaAreaUnlockerKeyHelper::AddNewKeyObject, area->Position()); }

void MetaCreatureAreaUnlocker::ShowWhoIsMissing() { characterLockObj->SetActive(!IsAreaUnlock()); }

void MetaCreatureAreaUnlocker::OnDiscovery(int foundItem, int foundLevel) {
    if (foundItem == itemId && foundLevel == level) UnlockArea(false);
}

void MetaCreatureAreaUnlocker::UnlockArea(bool) {
    if (IsAreaUnlock() || !IsLevelReached() || !Ask(&DiscoveryManager::IsItemDiscovered, itemId, level)) return;
    Open();
    ShowWhoIsMissing();
    area->Start(MoveIn(*area, *this));
}

// From where it has just woken. The home stays open, whatever happens on the way.
Routine MetaCreatureAreaUnlocker::MoveIn(RoutineHost, Ref<MetaCreatureAreaUnlocker> home) {
    constexpr float kSecondsToWake = 1;
    co_await Seconds(kSecondsToWake);
    const int itemId = home->itemId, level = home->level;
    BaseCell* bedside = AreaManager::Instance->FindCell(home->area->AreaId(), home->animalCell);
    const auto there = AreaManager::Instance->FindItemCell(itemId, level);
    if (!bedside || !bedside->IsFree() || there.empty()) co_return;
    CameraMovement::Instance->SetCameraPosition(home->area->Position());
    there.front()->RemoveItem(nullptr, 0);
    bedside->AddItem(itemId, level, nullptr, &there.front()->object);
}

}  // namespace com::brenk::merge_game
