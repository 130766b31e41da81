/*
 * Narrows the shared draw for lists of items by what the player has discovered. Draconite pieces
 * end once the last level is known, and unlock rewards keep known entries with a positive weight.
 */
#include "game/board/rewards/generators/RandomItemReward.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(RandomItemReward, BaseItemReward)
REGISTER_KIND(DraconitePieceReward, BaseItemReward)
REGISTER_KIND(UnlockRandomReward, BaseItemReward)
REGISTER_KIND(ExtraReward, BaseItemReward)

Rewards DraconitePieceReward::GetReward() const {
    const int last = ResourceManager::Instance->GetItemMaxLevel(ItemIDConstant::Draconite);
    const bool isWhole = Ask(&DiscoveryManager::IsItemDiscovered, ItemIDConstant::Draconite, last);
    // This stops the draw alone; pictures and probabilities still come from the list.
    return isWhole ? Rewards() : RandomItemReward::GetReward();
}

Rewards UnlockRandomReward::Entries() const {
    // Works on a copy, so that entries discovered later can still appear. Draw, pictures and
    // probabilities go through this filter.
    Rewards known = reward;
    std::erase_if(known,
                  [](auto& entry) { return entry.probability <= 0 || !IsItemDiscovered(entry.itemID, entry.level); });
    return known;
}

}  // namespace com::brenk::merge_game
