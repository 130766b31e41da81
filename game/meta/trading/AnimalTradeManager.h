#pragma once

#include "game/board/rewards/AnimalCategory.h"
#include "game/board/rewards/RewardRecords.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// So many animals of a kind.
struct AnimalsOfKind {
    ItemIdAndLevelConfig kind;
    int count = 0;
};

// Knows whom the player can send off on the second island, and whom they fetch: for one of the last level come several
// who are just awake, of the next family.
class AnimalTradeManager : public Manager<AnimalTradeManager> {
public:
    std::vector<AnimalsOfKind> GetAllMaxLeveltem(AnimalCategory family) const;  // those that there are
    std::vector<AnimalsOfKind> GetAllRecieveItem(AnimalCategory family) const;

    int CountOf(const ItemIdAndLevelConfig& animal) const;  // on the board and in the bag
    bool RemoveItem(const ItemIdAndLevelConfig& animal);    // one of them leaves, if there is any: the bag's first

    FIELDS_OF(Manager<AnimalTradeManager>, receiveItemLevel, receiveItemCount)

private:
    int receiveItemLevel = 0;
    int receiveItemCount = 0;
};

}  // namespace com::brenk::merge_game
