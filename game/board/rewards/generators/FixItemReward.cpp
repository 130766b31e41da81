#include "game/board/rewards/generators/FixItemReward.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/producers/castles/CastleAndMineHelper.h"

namespace com::brenk::merge_game {

REGISTER_KIND(FixItemReward, BaseItemReward)
REGISTER_KIND(FixCountItemReward, BaseItemReward)
REGISTER_KIND(SeaonalChestItemReward, BaseItemReward)
REGISTER_KIND(MetaItemReward, BaseItemReward)
REGISTER_KIND(FixCharacterCountItemReward, BaseItemReward)
REGISTER_KIND(FixedDropRandomRewardForSources, BaseItemReward)
REGISTER_KIND(OngoingCastlePlanterReward, BaseItemReward)

namespace {

constexpr int kCertain = 100;

void Add(Rewards& to, const RewardConfig& reward, int count) {
    for (int i = 0; i < count; ++i) to.push_back(reward);
}

}  // namespace

Rewards FixCountItemReward::GetReward() const {
    Rewards given;
    for (auto& entry : reward) Add(given, {entry.itemID, entry.level, kCertain}, entry.itemCount);
    return given;
}

RewardProbabilityConfig FixCountItemReward::GetRewardProbabilityConfig() const {
    Rewards lines;
    for (auto& entry : reward) lines.push_back({entry.itemID, entry.level});
    return Certain(lines, int(reward.size()));
}

FixCountItemReward SeaonalChestItemReward::Now() const {
    FixCountItemReward now;
    const auto* seasons = SeasonalEventManager::Instance.Get();
    const int chest = seasons ? seasons->GetSeasonalEvenChestItemId() : ItemIDConstant::None;
    if (chest != ItemIDConstant::None)
        for (auto& entry : reward) now.reward.push_back({chest, entry.level, entry.itemCount});
    return now;
}

Rewards MetaItemReward::GetReward() const {
    return Ask(&MetaDataManager::IsMetaRewardLoad) ? FixCountItemReward::GetReward() : Rewards();
}

RewardProbabilityConfig MetaItemReward::GetRewardProbabilityConfig() const {
    return GetReward().empty() ? RewardProbabilityConfig() : FixCountItemReward::GetRewardProbabilityConfig();
}

// --- Pieces of heroes ---

Rewards FixCharacterCountItemReward::GetReward() const {
    const int piece = CharacterManager::GetOnGoingCharacterItem();
    Rewards given;
    for (auto& entry : rewards) Add(given, {piece, entry.level, kCertain}, entry.itemCount);
    return given;
}

std::vector<Picture> FixCharacterCountItemReward::GetRewardRender() const {
    const int piece = CharacterManager::GetOnGoingCharacterItem();
    Rewards shown;
    for (auto& entry : rewards) shown.push_back(CharacterManager::PieceOrCoin(piece, entry.level));
    return PicturesOf(shown);
}

RewardProbabilityConfig FixCharacterCountItemReward::GetRewardProbabilityConfig() const {
    const int piece = CharacterManager::GetOnGoingCharacterItem();
    Rewards lines;
    int count = 0;
    for (auto& entry : rewards) {
        lines.push_back({piece, entry.level});
        count += entry.itemCount;
    }
    return Certain(lines, count);
}

// --- Sources ---

Rewards FixedDropRandomRewardForSources::GetReward() const {
    Rewards given, pool;
    for (auto& entry : fixedDropRandomRewardConfigs) {
        Add(given, {entry.itemID, entry.level}, entry.minRewardCount);
        Add(pool, {entry.itemID, entry.level}, entry.maxRewardCount - entry.minRewardCount);
    }
    Random::Shuffle(pool);
    for (size_t i = 0; i < pool.size() && int(given.size()) < totalRewardCount; ++i) given.push_back(pool[i]);
    return given;
}

RewardProbabilityConfig FixedDropRandomRewardForSources::GetRewardProbabilityConfig() const {
    const Rewards drawn = GetReward();
    return Certain(drawn, int(drawn.size()));
}

// --- Castles ---

Rewards OngoingCastlePlanterReward::GetReward() const {
    const auto planters = Ask(&CastleAndMineHelper::GetOngoingCastlePlanterIds, false);
    return OfChain(planters.empty() ? ItemIDConstant::Coin : *std::ranges::min_element(planters), rewards);
}

std::vector<Picture> OngoingCastlePlanterReward::GetRewardRender() const {
    const auto planters = Ask(&CastleAndMineHelper::GetOngoingCastlePlanterIds, true);
    return PicturesOf(OfChain(planters.empty() ? ItemIDConstant::Coin : Random::Pick(planters), rewards));
}

}  // namespace com::brenk::merge_game
