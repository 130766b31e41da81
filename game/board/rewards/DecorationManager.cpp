/*
 * Turns the completion of a decoration into its consequences, and redirects rewards that have lost
 * their use. A decoration is complete once the highest level of its chain is discovered, and the
 * current one is the first in the list that isn't. One listener follows what is added to the
 * board, the other what is discovered, the latter only for draconite.
 */
#include "game/board/rewards/DecorationManager.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

REGISTER(DecorationManager)

void DecorationManager::OnStarted() {
    DiscoveryManager::Instance->RegisterOnAddToDiscovery({this, &DecorationManager::OnDraconitePieceUnlock});
    Tell(&AreaManager::RegisterOnItemAdd, {this, &DecorationManager::OnGrassAnimalDiscover});
}

int DecorationManager::GetCurrentDecorationItemId() {
    const auto* decorations = Instance.Get();
    if (!decorations || DataManager::Level().Value() < decorations->UnlockLevel) return ItemIDConstant::None;
    for (int chain : decorations->decorationItems)
        if (!decorations->IsComplete(chain)) return chain;
    return ItemIDConstant::None;
}

bool DecorationManager::IsDecorationItem(int itemId) const {
    // Draconite counts here though the list needn't name it, so IsComplete can hold for it as
    // well.
    return itemId == ItemIDConstant::Draconite || Contains(decorationItems, itemId);
}

bool DecorationManager::IsComplete(int itemId) const {
    return IsDecorationItem(itemId) &&
           DiscoveryManager::Instance->IsItemDiscovered(itemId, ResourceManager::Instance->GetItemMaxLevel(itemId));
}

// Once all are made, coins take a piece's place that are worth as much: somebody may pay for it.
RewardConfig DecorationManager::OfUse(const RewardConfig& reward) {
    constexpr int kAsMuch = 2;  // levels above the piece's
    if (!Ask(&DecorationManager::IsComplete, reward.itemID)) return reward;
    const int next = GetCurrentDecorationItemId();
    if (next != ItemIDConstant::None) return PieceOrCoin(next, reward.level);
    // With a highest coin level of 6, a level 3 piece becomes a level 5 coin, and a level 5 piece
    // is held at 6 instead of 7.
    const int highest = ResourceManager::Instance->GetItemMaxLevel(ItemIDConstant::Coin);
    return {ItemIDConstant::Coin, std::min(reward.level + kAsMuch, highest)};
}

int DecorationManager::DraconiteMaxLevel() const {
    return ResourceManager::Instance->GetItemMaxLevel(ItemIDConstant::Draconite);
}

void DecorationManager::OnGrassAnimalDiscover(int itemId, int level, BaseCell*) {
    if (!IsDecorationItem(itemId) || level != ResourceManager::Instance->GetItemMaxLevel(itemId)) return;
    OnDecorationItemAdd();
    AreaManager::Instance->ConvertAllItemToCoin(itemId);
    // OfUse changes only what IsComplete confirms, so the pieces in bubbles change only if the
    // discovery is recorded by now.
    Tell(&RewardBubbleHelper::Rewrite, &DecorationManager::OfUse);
}

void DecorationManager::OnDraconitePieceUnlock(int itemId, int level) {
    if (itemId == ItemIDConstant::Draconite && level == DraconiteMaxLevel())
        Tell(&AreaManager::ConvertDraconiteToDroplet, itemId);
}

}  // namespace com::brenk::merge_game
