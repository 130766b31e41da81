#include "tests/diary/Ledger.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"
#include "game/goals/characters/CharacterManager.h"

using namespace com::brenk::merge_game;

namespace {

Gains WorthOf(int chain) {
    Gains worth;
    worth.chests = chain == ItemIDConstant::FreeChest || chain == ItemIDConstant::CharacterChest;
    worth.pieces = Ask(&CharacterManager::IsCharacterItem, chain);
    return worth;
}

// What is in bubbles, and so not yet on the board.
Gains InBubbles() {
    Gains sum;
    for (const FieldMap& bubble : Realm::Here().GetAllBubbleData()) {
        Rewards rewards;
        FromJson(bubble.Get("PendingReward"), rewards);
        for (const RewardConfig& reward : rewards) sum += WorthOf(reward.itemID);
    }
    return sum;
}

}  // namespace

Ledger::Ledger() {
    const auto listen = [this](Currency& currency, int Gains::*thing) {
        currency.RegisterOnCurrencyEarnedEvent({this, [=, this](int amount, vec3) {
                                                    if (thing != &Gains::energy) all.*thing += amount;
                                                    if (isInShop) fromShops.*thing += amount;
                                                }});
    };
    listen(CurrencyOf(Counted::Energy), &Gains::energy);
    listen(DataManager::Coin(), &Gains::coins);
    listen(DataManager::Gems(), &Gains::gems);
    CurrencyOf(Counted::Energy).RegisterOnCurrencySpendEvent({this, [this](int amount, vec3) {
                                                                  all.energy += std::abs(amount);
                                                              }});
    AreaManager::Instance->RegisterOnItemAdd({this, &Ledger::OnItem});
}

void Ledger::EnterShop() {
    isInShop = true;
    floating = InBubbles();
}

void Ledger::LeaveShop() {
    if (!std::exchange(isInShop, false)) return;
    fromShops += InBubbles();
    fromShops -= floating;
}

void Ledger::OnItem(int chain, int, BaseCell*) { all += WorthOf(chain); }
