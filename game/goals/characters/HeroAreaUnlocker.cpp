/*
 * Decides when a clouded area may open, and keeps its lock, clouds and button in step with that.
 * The shared base tests the player's level and the hero; one kind of area needs no more, the other
 * also asks for keys and earlier areas. Init shows the present state and then listens for changes,
 * and OnDestroyed stops listening. UnlockArea checks everything again before it takes keys, saves
 * and frees the cells.
 */
#include "game/goals/characters/HeroAreaUnlocker.h"

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/views/Lessons.h"
#include "game/goals/characters/CharacterManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(AreaUnlocker, BaseAreaUnlocker)
REGISTER_KIND(MainGameAreaUnlocker, BaseAreaUnlocker)

namespace {

// Passes over a mark that isn't set, so callers needn't check for each.
void Show(const Ref<GameObject>& object, bool isShown) {
    if (object) object->SetActive(isShown);
}

}  // namespace

// --- The level and the hero ---

void HeroAreaUnlocker::Init(merge_game::Area& of) {
    CloudedAreaUnlocker::Init(of);
    // Levels count from 0 inside and from 1 on the screen: 4 is shown as 5.
    if (lockLevelText) lockLevelText->text = Text(level + 1);
    if (characterSpriteRenderer && characterIdUnlock != kNotYet)
        characterSpriteRenderer->picture =
            ResourceManager::Instance->GetIconRender(ItemIDConstant::Character, characterIdUnlock);
}

void HeroAreaUnlocker::Listen() {
    // Remembered, so that OnDestroyed takes the listener off the same object, whatever
    // Realm::Here() gives by then.
    if (const XP* experience = Realm::Here().OwnExperience()) playerLevel = experience->level.get();
    if (playerLevel) playerLevel->RegisterOnCurrencyChangeEvent({this, &HeroAreaUnlocker::OnLevelChange});
    Tell(&DiscoveryManager::RegisterOnAddToDiscovery, {this, &HeroAreaUnlocker::OnDiscovery});
}

void HeroAreaUnlocker::OnDestroyed() {
    CloudedAreaUnlocker::OnDestroyed();
    if (playerLevel) playerLevel->RemoveOnCurrencyChangeEvent({this, &HeroAreaUnlocker::OnLevelChange});
    Tell(&DiscoveryManager::RemoveOnAddToDiscovery, {this, &HeroAreaUnlocker::OnDiscovery});
}

bool HeroAreaUnlocker::IsLevelReached() const { return Realm::Here().HasReached(level); }

bool HeroAreaUnlocker::IsHeroDiscovered() const {
    return Ask(&DiscoveryManager::IsItemDiscovered, ItemIDConstant::Character, characterIdUnlock);
}

bool HeroAreaUnlocker::CanBeOpened() const {
    // Stricter than IsHeroDiscovered, which asks the book: here the hero must stand on the board.
    // An area with kNotYet skips the hero.
    return IsLevelReached() &&
           (characterIdUnlock == kNotYet || Ask(&CharacterManager::IsCharacterDiscovered, characterIdUnlock));
}

// --- For the level and the hero alone ---

void AreaUnlocker::Init(merge_game::Area& of) {
    HeroAreaUnlocker::Init(of);
    ShowMarks();
    ShowUnlockPopup();
    // Comes after the first drawing, since listeners hear only of changes from now on.
    Listen();
}

void AreaUnlocker::ShowMarks() {
    Show(levelRightMark, IsLevelReached());
    Show(characterRightMark, IsHeroDiscovered());
}

// --- For keys, after other areas ---

void MainGameAreaUnlocker::Init(merge_game::Area& of) {
    HeroAreaUnlocker::Init(of);
    if (characterIdUnlock == kNotYet) return ShowBadges(false);
    ShowMarks();
    ShowUnlockPopup();
    // An area that is unlocked already has nothing to wait for, so it doesn't listen.
    if (IsAreaUnlock()) return;
    Listen();
    DataManager::Keys().RegisterOnCurrencyChangeEvent({this, &MainGameAreaUnlocker::OnKeysChange});
    AreaManager::Instance->RegisterAreaUnlockEvent({this, &MainGameAreaUnlocker::OnAreaUnlock});
}

void MainGameAreaUnlocker::OnDestroyed() {
    HeroAreaUnlocker::OnDestroyed();
    // Keys() is reached through DataManager, which may be gone before this area is.
    if (DataManager::Instance)
        DataManager::Keys().RemoveOnCurrencyChangeEvent({this, &MainGameAreaUnlocker::OnKeysChange});
    Tell(&AreaManager::DeregisterAreaUnlockEvent, {this, &MainGameAreaUnlocker::OnAreaUnlock});
}

bool MainGameAreaUnlocker::HasKeys() const { return DataManager::Keys().Value() >= keysCount; }

bool MainGameAreaUnlocker::AreEarlierAreasOpen() const {
    // True for an empty list: such an area waits for no other.
    return std::ranges::all_of(requiredAreaIdsToUnlock, [](int id) { return AreaManager::Instance->IsUNlockArea(id); });
}

void MainGameAreaUnlocker::OnAreaLoad(bool) {
    SetClouds();
    LoadArea();
    if (characterIdUnlock == kNotYet) ShowBadges(false);
}

// Land that is ready late brings pieces of heroes who have come, and older games left some on the board.
void MainGameAreaUnlocker::LoadArea() {
    if (IsReady() || IsOpen()) BaseAreaUnlocker::LoadArea();
    if (Ask(&AreaManager::HasLoaded)) Tell(&CharacterManager::TakeNeedlessPieces);
}

bool MainGameAreaUnlocker::IsAreaUnlockButNotOpen() const {
    // Keys and earlier areas are left out, so this holds also while the player lacks keys.
    // LockAreaClick relies on that to point at them.
    return !IsOpen() && IsLevelReached() && IsHeroDiscovered();
}

bool MainGameAreaUnlocker::IsShowPointerOnKey() const { return IsAreaUnlockButNotOpen(); }

// What its lock shows

void MainGameAreaUnlocker::ShowMarks() {
    Show(levelOpenLock, IsLevelReached());
    Show(levelCloseLock, !IsLevelReached());
    Show(characterOpenLock, IsHeroDiscovered());
    Show(characterCloseLock, !IsHeroDiscovered());
}

void MainGameAreaUnlocker::ShowBadges(bool areShown) {
    Show(characterLockObj, areShown);
    Show(levelLockObj, areShown);
}

// An open area shows nothing of its lock; one that is ready shows the keys, and the button when they suffice.
void MainGameAreaUnlocker::ShowUnlockPopup() {
    const bool isReady = IsReady() && !IsOpen();
    ShowBadges(!isReady && !IsOpen() && characterIdUnlock != kNotYet);
    if (isReady)
        magicWandInfoPopupView->Show(DataManager::Keys().Value(), keysCount);
    else
        magicWandInfoPopupView->Hide();
    // The button waits 0.7 seconds. In all other cases one that is still shown is hidden.
    if (isReady && HasKeys())
        CoroutineRunner::instance().Wait(0.7f, {this, &MainGameAreaUnlocker::ShowButton});
    else if (cloudPopupView->IsShown())
        cloudPopupView->Hide();
}

void MainGameAreaUnlocker::ShowButton() {
    // Asks again, because during the wait the keys may have been spent or the area opened.
    if (IsReady() && HasKeys() && !IsOpen()) cloudPopupView->Show();
}

void MainGameAreaUnlocker::SetClouds() {
    ChooseClouds();
    ShowUnlockPopup();
}

// Clouds that part just now are left alone: they go by themselves.
void MainGameAreaUnlocker::ChooseClouds() {
    // A closed area shows either the plain clouds or, once it is ready, the shining ones; an open
    // area shows neither.
    Show(clouds, !IsOpen() && !IsReady());
    ShowGlow(!IsOpen() && IsReady());
    if (cloudAnimation && !cloudAnimation->IsFading()) cloudAnimation->object.SetActive(!IsOpen());
}

void MainGameAreaUnlocker::ShowGlow(bool isShown) {
    constexpr float kSeconds = 0.5f;
    // Refreshes come often. Without the second test each would start the growing or shrinking
    // anew.
    if (!shineClouds || shineClouds->IsActive() == isShown) return;
    isShown ? glow.Grow(*shineClouds, vec3(1), kSeconds) : glow.Shrink(*shineClouds, kSeconds);
}

void MainGameAreaUnlocker::Redirect() {
    if (IsReady() && HasKeys() && !cloudPopupView->IsShown() && !IsOpen() && !canNotSetCameraToAreaUnlock)
        ShowButtonLater();
    LoadArea();
    ShowUnlockPopup();
    ChooseClouds();
}

// Tapped, and opened

void MainGameAreaUnlocker::LockAreaClick() {
    if (isLessonRunning()) return;
    if (characterIdUnlock == kNotYet) return ToastMessageView::Tell(ToastMessageConstant::ComingSoon);
    // The first condition that isn't met decides the message, and the hero is named before the
    // level.
    if (!IsHeroDiscovered()) return ToastMessageView::Tell("Kindly unlock the Hero first");
    if (!IsLevelReached()) return ToastMessageView::Tell("Reach to level");
    if (!area->IsShowPointerOnKey()) return;
    if (!HasKeys()) return AreaManager::Instance->ShowPointerOnKey();
    // Hero, level and keys are all there. If the button isn't shown, something else may still hold
    // the area back, such as an earlier one that is closed.
    ToastMessageView::Tell(cloudPopupView->IsShown() ? "Enough keys" : ToastMessageConstant::AreaLock);
}

void MainGameAreaUnlocker::UnlockArea(bool) {
    // A second tap while the clouds part must not pay twice.
    if (IsOpening()) return;
    // ShowButton tested the keys earlier, but they may have been spent since. Unchecked, 3 keys at
    // a price of 5 would leave -2.
    if (!HasKeys()) return ToastMessageView::Tell(ToastMessageConstant::InsufficientKeysWand);
    if (!CanBeOpened()) return ToastMessageView::Tell(ToastMessageConstant::AreaLock);
    if (cloudAnimation) cloudAnimation->StartCloudFadeOutAnimation();
    // An area that is unlocked already still parts its clouds, but returns before any keys are
    // taken.
    if (IsAreaUnlock()) return;
    DataManager::Keys().Add(-keysCount);  // before this land opens: else the land behind it could draw the view there
    SaveAsUnlocked();
    FreeCells(cloudAnimation.Get());
    ReportUnlock();
    StopPulse();
    ReportCloudRemoved();
}

}  // namespace com::brenk::merge_game
