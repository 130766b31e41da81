/*
 * Rewards that wait over an item are handed out here and kept in step with heroes and ornaments.
 * OnActivated subscribes to both kinds of news, and each handler passes its replacement rule to
 * Rewrite. Rewrite goes through the lists from Waiting, so a subclass that holds more than one
 * list must name them all there.
 */
#include "game/producers/items/GivingItem.h"

#include "game/board/rewards/DecorationManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

void GivingItem::OnActivated() {
    BaseItem::OnActivated();
    Tell(&CharacterManager::RegisterOnCharacterAdded, {this, &GivingItem::ChangeCurruntCharaterItemToNext});
    Tell(&DecorationManager::RegisterOnDecorationItemAdd, {this, &GivingItem::ChangeCurruntDecorationItemToNext});
}

HandedOut GivingItem::GiveAll(Rewards& rewards, const HandingOut& how) {
    const HandedOut outcome = HandOut(rewards, MyCell(), how);
    // Shown after HandOut, so the popup holds what is left of the list.
    pendingRewardView->Show(rewards);
    if (outcome == HandedOut::NotAll) pendingRewardView->SetRedBG();
    return outcome;
}

void GivingItem::Struggle() {
    constexpr float kSeconds = 0.2f, kStrength = 0.3f;
    // Quick taps don't start a second shake on top of the first.
    if (!shake.IsRunning()) shake = ShakeScale(this, kSeconds, kStrength);
}

void GivingItem::GiveExperience(int amount) {
    if (amount > 0) Give(Counted::Experience, amount, MyCell());
}

void GivingItem::GiveCoins(int amount) {
    if (amount > 0) Give(Counted::Coins, amount, MyCell());
}

// --- What waits follows the island ---

void GivingItem::Rewrite(const std::function<RewardConfig(const RewardConfig&)>& anew) {
    bool isAny = false;
    for (Rewards* rewards : Waiting())
        for (RewardConfig& reward : *rewards) {
            reward = anew(reward);
            isAny = true;
        }
    // With nothing waiting there is nothing to show again or to save.
    if (!isAny) return;
    ShowWaiting();
    SaveItem();
}

void GivingItem::ChangeCurruntCharaterItemToNext() {
    const auto& heroes = *CharacterManager::Instance;
    const int next = heroes.GetOnGoingCharacterItem();
    Rewrite([&](const RewardConfig& reward) {
        return heroes.IsCharacterItem(reward.itemID) ? PieceOrCoin(next, reward.level) : reward;
    });
}

void GivingItem::ChangeCurruntDecorationItemToNext() { Rewrite(&DecorationManager::OfUse); }

}  // namespace com::brenk::merge_game
