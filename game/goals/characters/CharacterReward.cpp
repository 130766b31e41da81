/*
 * Two kinds of reward that give pieces of the hero who comes next. Neither stores which hero that
 * is: the chain is asked for at each call, so the same content yields other pieces once a hero has
 * arrived. One hands its entries to PickedReward with a chance, the other gives fixed counts.
 */
#include "game/board/rewards/generators/FixItemReward.h"
#include "game/goals/characters/CharacterManager.h"

namespace com::brenk::merge_game {
namespace {

// Pieces of the hero who comes next; coins when all are there.
class CharacterReward : public PickedReward {
public:
    int itemProbablity = 0;
    std::vector<DynamicItemRewardConfig> rewards;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::CHARACTERITEM; }

    FIELDS_OF(PickedReward, itemProbablity, rewards)

protected:
    Rewards Entries() const override;
    int Chance() const override { return itemProbablity; }
    RewardConfig Given(RewardConfig entry) const override;
};

Rewards CharacterReward::Entries() const { return OfChain(CharacterManager::GetOnGoingCharacterItem(), rewards); }

RewardConfig CharacterReward::Given(RewardConfig entry) const {
    RewardConfig given = PieceOrCoin(CharacterManager::GetOnGoingCharacterItem(), entry.level);
    // PieceOrCoin makes its result from chain and level alone, so the probability has to be
    // carried over by hand.
    given.probability = entry.probability;
    return given;
}

// So many pieces of the hero who comes next.
class FixCharacterCountItemReward : public BaseItemReward {
public:
    std::vector<FixCharacterCountItemRewardConfig> rewards;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::CHARACTERITEM; }
    Rewards GetReward() const override;
    std::vector<Picture> GetRewardRender() const override;
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(BaseItemReward, rewards)
};

Rewards FixCharacterCountItemReward::GetReward() const {
    const int piece = CharacterManager::GetOnGoingCharacterItem();
    // A temporary reward of fixed counts, filled with today's chain, does the actual work.
    FixCountItemReward now;
    for (auto& entry : rewards) now.reward.push_back({piece, entry.level, entry.itemCount});
    return now.GetReward();
}

std::vector<Picture> FixCharacterCountItemReward::GetRewardRender() const {
    const int piece = CharacterManager::GetOnGoingCharacterItem();
    Rewards shown;
    // Runs through PieceOrCoin, so that coins are pictured when no hero is left to come.
    for (auto& entry : rewards) shown.push_back(PieceOrCoin(piece, entry.level));
    return PicturesOf(shown);
}

RewardProbabilityConfig FixCharacterCountItemReward::GetRewardProbabilityConfig() const {
    const int piece = CharacterManager::GetOnGoingCharacterItem();
    Rewards lines;
    int count = 0;
    for (auto& entry : rewards) {
        lines.push_back({piece, entry.level});
        // Each entry gives one line, while the count adds up all pieces: entries of 2 and 3 make
        // two lines and a count of 5.
        count += entry.itemCount;
    }
    return Certain(lines, count);
}

REGISTER_KIND(CharacterReward, BaseItemReward)
REGISTER_KIND(FixCharacterCountItemReward, BaseItemReward)

}  // namespace
}  // namespace com::brenk::merge_game
