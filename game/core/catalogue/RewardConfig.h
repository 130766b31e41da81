#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// One item given as a reward.
struct RewardConfig {
    int itemID = 0;
    int level = 0;
    int probability = 0;  // how likely it is drawn, beside the others of its list

    bool CanBeMade() const;  // by this game: a newer one may have given it
    Picture GetRewardSprite() const;
    std::string GetRewardName() const;  // a term

    FIELDS(itemID, level)
    NOT_SAVED(probability)
};

using Rewards = std::vector<RewardConfig>;

// A piece of that chain; without one, the coin that takes the place of such a piece.
RewardConfig PieceOrCoin(int chain, int level);

// Takes the next ones off a list, as many as there are.
Rewards TakeFirst(Rewards& from, int count);

}  // namespace com::brenk::merge_game
