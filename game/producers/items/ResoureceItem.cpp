#include "game/producers/items/ResoureceItem.h"

#include "game/board/effects/VFXManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/producers/work/EnergyPrice.h"
#include "game/services/ads/AfterInterstitial.h"

namespace com::brenk::merge_game {

REGISTER(ResoureceItem)
REGISTER(MapStaticBlockerItem)

namespace {

constexpr float kCutSeconds = 0.4f;
}  // namespace

// --- From one start of the game to the next ---

void ResoureceItem::InitItem(BaseCell& cell, const FieldMap* data) {
    stages = EachByItself(harvestConfigs);
    if (stages.empty()) stages.emplace_back();
    currentCount = int(stages.size());
    work->energy = stages.back().energy;
    RemovableItem::InitItem(cell, data);
    const bool isEmpty = std::ranges::all_of(pendingRewards, [](auto& stage) { return stage.second.empty(); });
    if (!data || !data->Has(PENDING_REWARD) || (isEmpty && !IsBegun())) PrepareReward();  // its table was unreadable
    if (!pendingRewards.empty()) KeepStages();
    if (currentCount < 1 || currentCount > int(stages.size())) currentCount = 1;
    isCutTreeDone = isCutTreeDone && IsBegun();
    harvestView->SetFillCount(int(stages.size()));
    harvestView->SetFillBar(currentCount);
    work->GoOn();
    ShowBar();
    ShowWaiting();
}

void ResoureceItem::Remember(Memory memory) {
    RemovableItem::Remember(memory);
    memory.Keep("HarvestCount", currentCount);
    memory.Keep("isCutTree", isCutTreeDone);
    memory.Keep(PENDING_REWARD, pendingRewards);
}

Rewards ResoureceItem::Draw(const std::shared_ptr<RewardData>& table) const {
    Rewards drawn = table ? table->GetRewards() : Rewards();
    for (RewardConfig& reward : drawn) reward.itemID = instead.Get(reward.itemID, reward.itemID);
    return drawn;
}

// Building pieces and all else are shuffled apart, as each harvest has a right to some of both.
void ResoureceItem::PrepareReward() {
    Rewards pieces, others;
    for (const RewardConfig& reward : Draw(totalReward))
        (Ask(&CastleAndMineHelper::IsCastleItem, reward.itemID) ? pieces : others).push_back(reward);
    Random::Shuffle(pieces);
    Random::Shuffle(others);
    for (int i = 0; i < int(stages.size()) - 1; ++i) {
        Rewards& here = pendingRewards[i] = TakeFirst(pieces, stages[size_t(i)].castleItemDropCount);
        Append(here, TakeFirst(others, stages[size_t(i)].otherItemDropCount));
    }
}

// A saved source keeps the harvests for which things were drawn, also when content gives its kind more or fewer by now.
// If there are more, they share what all harvests of a new source cost and pay.
void ResoureceItem::KeepStages() {
    const int planned = int(stages.size()) - 1, kept = int(pendingRewards.size()) - (IsRemoved() ? 1 : 0);
    if (kept <= planned) {
        stages.erase(stages.begin(), stages.begin() + planned - kept);
        return;
    }
    const SourceItemConfig removal = stages.back();
    stages.pop_back();
    SourceItemConfig all;
    for (const SourceItemConfig& stage : std::exchange(stages, {})) {
        all.energy += stage.energy;
        all.xp += stage.xp;
    }
    for (int i = 0; i < kept; ++i) {
        const auto share = [=](int sum) { return sum * (i + 1) / kept - sum * i / kept; };
        stages.push_back({.energy = std::max(1, share(all.energy)), .xp = share(all.xp)});
    }
    stages.push_back(removal);
}

// As it would be given now.
Rewards ResoureceItem::Harvest(int stage) const {
    Rewards harvest = pendingRewards.Get(stage);
    for (RewardConfig& reward : harvest) reward = Given(reward);
    return harvest;
}

Rewards& ResoureceItem::LeftBehind() {
    const int last = int(stages.size()) - 1;
    if (!pendingRewards.Has(last) && removeReward) pendingRewards[last] = Draw(removeReward);
    return pendingRewards[last];
}

// --- How it looks ---

std::vector<Rewards*> ResoureceItem::Waiting() {
    std::vector<Rewards*> all;
    for (auto& entry : pendingRewards) all.push_back(&entry.second);
    return all;
}

void ResoureceItem::ShowWaiting() {
    if (IsRemoved())
        pendingRewardView->Show(LeftBehind());
    else if (isCutTreeDone)
        pendingRewardView->Show(Harvest(LastHarvest()));
}

void ResoureceItem::ShowBar() {
    harvestView->SetFillBar(currentCount);
    harvestFillbar->ShowIf(!MyCell().IsBlock() && !IsBeingRemoved() && !IsRemoved() &&
                           (IsBegun() || ShowsBarFromTheStart()));
}

void ResoureceItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    RemovableItem::SetMaterial(material, layer);
    ShowBar();
}

// --- Taps ---

bool ResoureceItem::CanMergeItem() const {
    return RemovableItem::CanMergeItem() && !isCutTreeDone && !isWorkInProgress;
}

void ResoureceItem::OnItemClicked() {
    RemovableItem::OnItemClicked();
    OnTap();
}

void ResoureceItem::OnTap() {
    if (isWorkInProgress) return;
    if (isCutTreeDone || IsRemoved()) {
        const Callback give{this, &ResoureceItem::GiveReward};
        return AfterInterstitial(InterstitialAdType::ResourceReward, "Ad_Interstitial_SourceReward", give);
    }
    if (currentCount == 1) return OnRemovalTap();
    harvestView->IsActive() ? harvestView->Hide() : harvestView->Show(Stage().energy, Harvest(LastHarvest() + 1));
}

void ResoureceItem::GiveReward() {
    if (!isCutTreeDone && !IsRemoved()) return;  // given meanwhile, while an ad was on its way
    Rewards& rewards = IsRemoved() ? LeftBehind() : pendingRewards[LastHarvest()];
    const size_t staying = IsRemoved() ? 1 : 0;  // what takes the place stays what it is
    for (size_t i = 0; i + staying < rewards.size(); ++i) rewards[i] = Given(rewards[i]);
    if (IsRemoved()) return OnRemovalTap();
    if (GiveAll(rewards, {}) == HandedOut::All) {
        isCutTreeDone = false;
        GiveExperience(stages[size_t(LastHarvest())].xp);
    }
    MyCell().SaveData();
}

// --- Harvests ---

void ResoureceItem::OnHarvestButton() {
    if (isWorkInProgress || isCutTreeDone || currentCount <= 1) return;
    if (HasEnergyFor(Stage().energy) && UseWorker(true)) OnHarvestWokerUseSucces();
}

void ResoureceItem::OnHarvestWokerUseSucces() {
    harvestView->Hide();
    isWorkInProgress = true;
    SoundManager::Play(SFXType::MainSource);
    DelayInGameTime(kCutSeconds, {this, &ResoureceItem::CutTree});
}

// The energy is paid in the moment that brings the harvest. It may have gone elsewhere by then.
void ResoureceItem::CutTree() {
    isWorkInProgress = false;
    FreeWorker(false);
    const int energy = Stage().energy;
    if (!PayEnergy(energy, *this)) return;
    isCutTreeDone = true;
    --currentCount;
    ShowWaiting();
    ShowBar();
    MyCell().SaveData();
    VFXManager::Instance->PlayChopReadyParticle(MyCell());
    Report({.what = Doing::Dig, .energy = energy});
}

// --- What blocks the way ---

void MapStaticBlockerItem::OnItemClicked() {
    if (MyCell().IsBlock()) return;
    BaseItem::OnItemClicked(true);
    VFXManager::Instance->PlaySourceClickParticle(MyCell());
    OnTap();
}

// A planter among the rewards becomes the one for the castle that is built now.
RewardConfig MapStaticBlockerItem::Given(const RewardConfig& reward) const {
    const int planter = Ask(&CastleAndMineHelper::GetCurrentCastlePlanterID);
    const bool isOther = Ask(&CastleAndMineHelper::IsPlanter, reward.itemID) && planter >= 0;
    return isOther ? RewardConfig{planter, reward.level} : reward;
}

}  // namespace com::brenk::merge_game
