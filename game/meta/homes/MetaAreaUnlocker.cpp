/*
 * Opens land when the player reaches its level. While the game runs, OnLevelChange loads the area,
 * lets the subclass react through OnReached and queues the lifting of the mist, which ends in
 * OnMistLifts. On a later start, OnAreaLoad shows land whose level is reached without mist at
 * once. Open records the area and keeps its cells blocked until WakeAll frees them.
 */
#include "game/meta/homes/MetaAreaUnlocker.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/items/BaseItem.h"
#include "game/core/currencies/Currency.h"
#include "game/core/realm/Realm.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"

namespace com::brenk::merge_game {

REGISTER_KIND(MetaDecorationAreaUnlocker, BaseAreaUnlocker)

// --- The level ---

void MetaAreaUnlocker::Init(merge_game::Area& of) {
    BaseAreaUnlocker::Init(of);
    lockLevelText->text = Text(unlockLevel + 1);
    playerLevel = Realm::Here().OwnExperience()->level.get();
    playerLevel->RegisterOnCurrencyChangeEvent({this, &MetaAreaUnlocker::OnLevelChange});
    // The lock shows just one level ahead: for unlockLevel 4 it is there at level 3, but not at 2
    // or 4.
    levelCloseLock->SetActive(playerLevel->Value() + 1 == unlockLevel);
}

void MetaAreaUnlocker::OnDestroyed() {
    BaseAreaUnlocker::OnDestroyed();
    // The level is unset if Init never ran.
    if (playerLevel) playerLevel->RemoveOnCurrencyChangeEvent({this, &MetaAreaUnlocker::OnLevelChange});
}

bool MetaAreaUnlocker::IsLevelReached() const { return Realm::Here().HasReached(unlockLevel); }

void MetaAreaUnlocker::OnAreaLoad(bool) {
    cloudAnimation->object.SetActive(!IsLevelReached());
    levelLockObj->SetActive(!IsLevelReached());
    if (IsLevelReached()) LoadArea();
}

void MetaAreaUnlocker::OnLevelChange(int now) {
    levelCloseLock->SetActive(now + 1 == unlockLevel);
    // Only the very step onto this level counts. Later levels must not load the area and queue its
    // greeting again.
    if (now != unlockLevel) return;
    LoadArea();  // its things lie there from now on, though the mist still covers them
    OnReached();
    Tell(&Greetings::Add, {this, &MetaAreaUnlocker::ShowMistLift});
}

// --- Its mist ---

void MetaAreaUnlocker::ShowMistLift() { area->Start(LiftMist(*area, *this)); }

Routine MetaAreaUnlocker::LiftMist(RoutineHost, Ref<MetaAreaUnlocker> land) {
    constexpr float kSecondsToArrive = 0.6f;
    GameplayUIManager::LetSee(kSecondsToArrive);
    CameraMovement::Instance->SetCameraPosition(land->area->Position());
    // The camera gets this time to arrive, so that the mist doesn't lift out of sight.
    co_await Seconds(kSecondsToArrive);
    land->cloudAnimation->StartCloudFadeOutAnimation();
    land->levelLockObj->SetActive(false);
    land->OnMistLifts();
}

// --- Open ---

// All items there enter the book at once. They go on sleeping until the player looks.
void MetaAreaUnlocker::Open() {
    // The record comes first, so the area counts as unlocked even if the player never sees the
    // rest.
    SaveAsUnlocked();
    LoadArea();
    for (auto& cell : area->Cells()) {
        if (BaseItem* item = cell->Item()) item->AddToDiscovery();
        // Loaded cells are blocked here on purpose; WakeAll is what frees them.
        cell->SetIsBlock(true);
    }
    ReportUnlock();
}

// The cloud is passed on only while it fades; otherwise the cells are freed without one.
void MetaAreaUnlocker::WakeAll() { FreeCells(cloudAnimation->IsFading() ? cloudAnimation.Get() : nullptr); }

// --- Hills ---

void MetaDecorationAreaUnlocker::OnAreaLoad(bool isDefaultUnlock) {
    // A hill whose level was reached but which isn't recorded as open catches up here, before the
    // base class loads it.
    if (IsLevelReached() && !IsAreaUnlock()) SaveAsUnlocked();
    MetaAreaUnlocker::OnAreaLoad(isDefaultUnlock);
}

void MetaDecorationAreaUnlocker::UnlockArea(bool) {
    // Both the level and other callers may come here, and a second Open would block the cells and
    // report the unlock again.
    if (!IsAreaUnlock()) Open();
}

}  // namespace com::brenk::merge_game
