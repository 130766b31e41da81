#include "game/meta/feeding/MetaHarvestItem.h"

#include "game/core/sound/SoundManager.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

REGISTER(MetaHarvestItem)

// --- From one start of the game to the next ---

// A well that has filled while nobody was there pays nothing: it is full, and that's all.
void MetaHarvestItem::InitItem(BaseCell& cell, const FieldMap* data) {
    currentHarvestCount = harvetCount;
    GivingItem::InitItem(cell, data);
    currentHarvestCount = std::clamp(currentHarvestCount, 0, harvetCount);
    if (harvestTimerView->IsOver()) harvestTimerView->Forget();
    harvestTimerView->GoOn({this, &MetaHarvestItem::OnItemReady});
    if (!harvestTimerView->IsGrowing()) PreperReward();
    Look();
    ShowWaiting();
}

void MetaHarvestItem::Remember(Memory memory) {
    GivingItem::Remember(memory);
    harvestTimerView->Remember(memory);
    memory.Keep("HarvestCount", currentHarvestCount);
    RememberWaiting(memory);
}

// --- It fills ---

// A spent well gives what it falls apart into, also if its time was up while nobody was there.
void MetaHarvestItem::PreperReward() {
    if (pendingReward.empty() && IsSpent() && removeReward) pendingReward = removeReward->GetRewards();
    if (!pendingReward.empty()) return;
    const int drops = Random::Range(minItemSize, maxItemSize);
    pendingReward = Rewards(size_t(drops), RewardConfig{rewardItemID, 0});
}

void MetaHarvestItem::OnItemReady() {
    SoundManager::Play(SFXType::BuildingConstruction);
    Pay();
    PreperReward();
    Look();
    ShowWaiting();
    MyCell().SaveData();
}

void MetaHarvestItem::Pay() {
    const auto after = [filled = size_t(harvetCount - currentHarvestCount)](const std::vector<int>& amounts) {
        return amounts.empty() ? 0 : amounts[std::min(filled, amounts.size() - 1)];
    };
    GiveExperience(IsSpent() ? removeXp : after(xp));
    GiveCoins(IsSpent() ? removeCoin : after(coin));
}

// --- Taps ---

void MetaHarvestItem::OnItemClicked() {
    if (MyCell().IsBlock()) return;
    GivingItem::OnItemClicked();
    harvestTimerView->IsGrowing() ? harvestTimerView->OnTap(harvetCount, currentHarvestCount) : GivePendingReward();
}

void MetaHarvestItem::GivePendingReward() {
    const auto last = IsSpent() ? LastReward::TakesPlace : LastReward::LikeTheOthers;
    const HandedOut outcome = GiveAll(pendingReward, {.isMadeReady = false, .last = last});
    if (outcome == HandedOut::TookPlace) return;
    if (outcome == HandedOut::NotAll) {
        Struggle();
    } else {
        --currentHarvestCount;
        harvestTimerView->Begin(harvestTimeInSeconds);
        if (BaseItemPopup::LeavesRoom() && !isLessonRunning())
            harvestTimerView->OnTap(harvetCount, currentHarvestCount);
    }
    Look();
    MyCell().SaveData();
}

// A spent well is merged as a whole: what it would fall apart into is in the new one.
Rewards MetaHarvestItem::TakeHarvest() { return IsSpent() ? Rewards() : std::exchange(pendingReward, {}); }

// --- How it looks ---

void MetaHarvestItem::ShowWaiting() { pendingRewardView->Show(MyCell().IsBlock() ? Rewards() : pendingReward); }

void MetaHarvestItem::Look() { sparklingParticles->SetActive(!pendingReward.empty() && !MyCell().IsBlock()); }

void MetaHarvestItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    GivingItem::SetMaterial(material, layer);
    Look();
    ShowWaiting();
}

}  // namespace com::brenk::merge_game
