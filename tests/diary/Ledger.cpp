/*
 * Sorts what comes in into three sums: all, from shops and from events. Currency listeners and the
 * board's item listener feed them as things happen. What is bought as a thing still floats in a
 * bubble, so a shop visit is measured by the bubbles before and after it. Events are told by a
 * change in the count of presents, looked at once a frame.
 */
#include "tests/diary/Ledger.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "tests/runner/Words.h"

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

// The latest ledger made takes this place, and it alone gets the frames.
Ref<Ledger> kept;  // now

void OnFrame() {
    if (kept) kept->OnFrame();
}

const AddWords kLedger({.everyFrame = {OnFrame}});

}  // namespace

Ledger::Ledger() {
    kept = *this;
    const auto listen = [this](Currency& currency, int Gains::*thing) {
        currency.RegisterOnCurrencyEarnedEvent({this, [=, this](int amount, vec3) {
                                                    // Energy earned stays out of this sum, which holds
                                                    // energy used: earn 20 and spend 5, and it grows by
                                                    // 5.
                                                    if (thing != &Gains::energy) all.*thing += amount;
                                                    if (isInShop) fromShops.*thing += amount;
                                                    earned.*thing += amount;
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
    // Without a visit begun, floating would be stale, so nothing is counted.
    if (!std::exchange(isInShop, false)) return;
    // With 2 chests afloat before and 5 now, 3 are added.
    fromShops += InBubbles();
    fromShops -= floating;
}

// What an event gives comes in the frame in which one gets on in it.
void Ledger::OnFrame() {
    // Emptied before the early return, or gains of earlier frames would be put down to the next
    // event.
    const Gains now = std::exchange(earned, {});
    const int before = std::exchange(presents, calendar::PresentsSoFar());
    if (presents == before) return;
    fromEvents += now;
    calendar::Note(events, calendar::Now());
}

void Ledger::OnItem(int chain, int, BaseCell*) { all += WorthOf(chain); }
