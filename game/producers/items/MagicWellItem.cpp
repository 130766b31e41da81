/*
 * A draw from the well runs in two steps: OnHarvest lets time pass with a worker, then CutTree
 * pays and brings the rewards. currentCount is the number of turns left, and at 0 taps go to the
 * timed work that fills the well again. Rewards are drawn into next when the player is asked and
 * move to pendingReward once paid for, where they block another draw until they are given out.
 */
#include "game/producers/items/MagicWellItem.h"

#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/realm/Realm.h"
#include "game/core/sound/SoundManager.h"
#include "game/producers/work/EnergyPrice.h"

namespace com::brenk::merge_game {

REGISTER(MagicWellItem)

namespace {
constexpr float kDrawSeconds = 1;
}  // namespace

// --- From one start of the game to the next ---

void MagicWellItem::InitItem(BaseCell& cell, const FieldMap* data) {
    turns = EachByItself(harvestConfigs);
    const int all = currentCount = int(turns.size());
    GivingItem::InitItem(cell, data);
    // Only a count changed by the base InitItem can exceed the list. It falls back to one turn, so
    // that Turn() stays inside: 5 with 3 turns becomes 1.
    if (currentCount > all) currentCount = std::min(1, all);
    harvestView->SetFillCount(all);
    work->GoOn();
    Look();
    ShowWaiting();
}

void MagicWellItem::Remember(Memory memory) {
    GivingItem::Remember(memory);
    memory.Keep("HarvestCount", currentCount);
    RememberWaiting(memory);
    work->Remember(memory);
}

// --- How it looks ---

void MagicWellItem::Look() {
    animationConfig->ItemSprite->picture = IsEmpty() && darkSprite ? darkSprite : Render();
    harvestView->SetFillBar(currentCount);
    harvestFillbar->ShowIf(!MyCell().IsBlock() && !IsEmpty());
    work->ShowBadge();
}

void MagicWellItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    GivingItem::SetMaterial(material, layer);
    if (!turns.empty()) Look();
}

// --- Taps ---

// A merge would take with it what has been paid for.
bool MagicWellItem::CanMergeItem() const {
    return GivingItem::CanMergeItem() && pendingReward.empty() && !isWorkInProgress;
}

void MagicWellItem::OnItemClicked() {
    GivingItem::OnItemClicked();
    if (isWorkInProgress) return;
    if (!pendingReward.empty()) {
        GiveAll(pendingReward, {.sound = SFXType::None});
        Look();
        return MyCell().SaveData();
    }
    if (IsEmpty()) return work->OnTap();
    if (harvestView->IsActive()) return harvestView->Hide();
    // Drawn only if next is empty, so closing and opening the view shows the same rewards again.
    if (next.empty() && Turn().reward) next = Turn().reward->GetRewards();
    harvestView->Show(Turn().energy, next);
}

// --- Drawing from it ---

void MagicWellItem::OnHarvestButton() {
    if (isWorkInProgress || IsEmpty() || !pendingReward.empty()) return;
    harvestView->Hide();
    // Energy is looked at first, so a worker isn't taken for a draw that can't be paid.
    if (HasEnergyFor(Turn().energy) && UseWorker(true)) OnHarvest();
}

void MagicWellItem::OnHarvest() {
    isWorkInProgress = true;
    SoundManager::Play(SFXType::MainSource);
    DelayInGameTime(kDrawSeconds, {this, &MagicWellItem::CutTree});
}

// The energy is paid in the moment that brings the water.
void MagicWellItem::CutTree() {
    isWorkInProgress = false;
    // The worker is freed before the payment, which can still fail and end the draw here.
    FreeWorker(false);
    // Taken before the count drops: afterwards Turn() would be the next one, or past the end at 0.
    const HarvestConfig turn = Turn();
    if (!PayEnergy(turn.energy, *this)) return;
    SoundManager::Play(SFXType::BuildingConstruction);
    pendingReward = std::exchange(next, {});
    --currentCount;
    GiveExperience(turn.xp);
    Report({.what = Doing::DrawWater, .energy = turn.energy});
    Look();
    ShowWaiting();
    MyCell().SaveData();
}

// --- Full again ---

bool MagicWellItem::WaitsForWorker() const {
    return IsEmpty() && pendingReward.empty() && !MyCell().IsBlock() && !work->IsUnderWay();
}

bool MagicWellItem::MayBegin() { return Realm::Here().OwnEnergy().IsSufficentValue(coolRebuildEnergy); }

void MagicWellItem::OnWorkDone(bool) {
    currentCount = int(turns.size());
    Look();
}

}  // namespace com::brenk::merge_game
