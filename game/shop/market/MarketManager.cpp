/*
 * Runs the market: it restocks when the countdown ends, works out what each tab sells, and counts
 * and reports purchases. OnStarted loads the saved data and starts a routine that looks at the
 * countdown every second. Goods are worked out anew at each request from the slot's configuration
 * and its saved entry, and GetItemTabData writes the result back so that the next request finds
 * the same things. The restocks number is stamped on all goods made by GoodsIn, so that a purchase
 * agreed before a restock is not counted against the new stock.
 */
#include "game/shop/market/MarketManager.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/RewardConfig.h"
#include "game/core/deeds/Deeds.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/notifications/BaseLocalNotification.h"
#include "game/shop/market/MarketView.h"

namespace com::brenk::merge_game {

REGISTER(MarketManager)

// --- New things ---

void MarketManager::OnStarted() {
    Load();
    Start(WaitForNewThings());
}

void MarketManager::Load() {
    const auto& saved = Realm::Here().GetMarketData();
    if (!saved) return Restock(TimeManager::Now() + Period());
    // A record that can't be read is replaced by an empty one, so that no half-filled data stays.
    if (!FromText(*saved, data)) data = {};
    if (!data.endTime.IsOver()) return;
    // The hours went on while the game was closed.
    const auto minutes = [](TimeSpan span) { return int64_t(span.TotalMinutes()); };
    // Keeps the rhythm the market would have had if the game had stayed open. With a period of 480
    // minutes and an end 1140 minutes ago, 1140 % 480 = 180 are already used up, so the new end is
    // 300 minutes from now. Period() must be at least one whole minute, as it is the divisor.
    const int64_t late = minutes(TimeManager::Now() - data.endTime.End()) % minutes(Period());
    Restock(TimeManager::Now() + Period() - TimeSpan::Minutes(double(late)));
}

Routine MarketManager::WaitForNewThings() {
    for (;;) {
        // The wait stands inside the endless loop so that each round gives up control, whether or
        // not it restocks.
        co_await Seconds(1);
        if (data.endTime.IsOver()) Restock(TimeManager::Now() + Period());
    }
}

void MarketManager::Restock(DateTime end) {
    // The number, the end and the emptied slots must all be in place before the view is told, or
    // it could show goods of the old stock.
    ++restocks;
    data.endTime = end;
    data.sloatSaveData.clear();
    Save();
    if (auto* view = GameplayUIManager::Find<MarketView>()) view->InitMarketView();
}

void MarketManager::ResetMarket() {
    TellOfReset();
    Restock(TimeManager::Now() + Period());
}

// --- What there is ---

namespace {
bool IsKnown(int itemId, int level) {
    // Without the book nothing counts as known, and then only fixed slots can sell.
    const auto* book = DiscoveryManager::Instance.Get();
    return book && (book->IsItemDiscovered(itemId, level) || book->IsMetaItemDiscovered(itemId, level));
}

bool IsForThisLevel(const MarketItemSlotConfig& slot) {
    Realm& here = Realm::Here();
    // The first level counts and the last does not: unlocked at 5 with untilLevel 8, a slot sells
    // at levels 5, 6 and 7.
    return here.HasReached(slot.unlockLevel) && !(slot.untilLevel && here.HasReached(*slot.untilLevel));
}

// Whether a wish asks for what is made of these goods.
bool IsWished(const MarketGoods& goods) {
    const auto* quests = QuestManager::Instance.Get();
    return quests && std::ranges::any_of(quests->CurrentQuestConfig(), [&](auto& quest) {
               // A wish for level 4 is answered with goods of level 3, one step below it.
               return quest->itemID == goods.itemId && quest->itemLevel == goods.level + 1;
           });
}
}  // namespace

std::vector<MarketGoods> MarketManager::GetItemTabData(MarketTabType tab) {
    std::vector<MarketGoods> all;
    bool isNew = false;
    for (const auto& slot : marketTabData->marketItemSlotData.Get(tab)) {
        const MarketGoods goods = GoodsIn(tab, slot);
        // Goods that are not sold are not written down, so a random slot may draw something else
        // at the next request.
        if (!IsSold(goods)) continue;
        all.push_back(goods);
        // A slot seen for the first time gets an entry with -1 for item and level, which differs
        // from the goods and so leads to a save. Later requests with the same goods write nothing
        // to the save.
        auto& seen = data.sloatSaveData[tab][slot->id];
        isNew |= seen.itemId != goods.itemId || seen.itemLevel != goods.level;
        // The purchase count belongs to the slot: if its goods are redrawn because the player no
        // longer needs them, what was bought still counts.
        seen = {goods.bought, goods.itemId, goods.level};
    }
    if (isNew) Save();
    return all;
}

MarketGoods MarketManager::GoodsIn(MarketTabType tab, const std::shared_ptr<MarketItemSlotConfig>& slot) const {
    // Null until the slot has been seen since the last restock; the choice is then free and the
    // count starts at 0.
    const MarketSlotSaveDataConfig* saved = GetSaveItem(tab, slot->id);
    const auto& select = *slot->marketBaseItemSelectConfig;
    const int itemId = select.GetItemID(saved);
    return {tab, slot, itemId, select.GetItemLevel(itemId, saved), saved ? saved->buyCount : 0, restocks};
}

const MarketSlotSaveDataConfig* MarketManager::GetSaveItem(MarketTabType tab, int slotId) const {
    const auto* shelf = data.sloatSaveData.Find(tab);
    return shelf ? shelf->Find(slotId) : nullptr;
}

bool MarketManager::IsSold(const MarketGoods& goods) const {
    if (goods.slot->isForWish && !IsWished(goods)) return false;
    return IsForThisLevel(*goods.slot) && RewardConfig{goods.itemId, goods.level}.CanBeMade() &&
           (goods.slot->marketBaseItemSelectConfig->IsFixSlot() || IsKnown(goods.itemId, goods.level));
}

// Asked all the time, so it draws no lots.
bool MarketManager::HasFreeChest(MarketTabType tab) const {
    const auto* slots = marketTabData->marketItemSlotData.Find(tab);
    return slots && IsFreeChestReady() && std::ranges::any_of(*slots, [&](auto& slot) {
               const MarketSlotSaveDataConfig* saved = GetSaveItem(tab, slot->id);
               const MarketGoods goods{.tab = tab, .slot = slot, .bought = saved ? saved->buyCount : 0};
               const auto& select = *slot->marketBaseItemSelectConfig;
               // Only a fixed slot is asked for its item. Others are taken to have one, because
               // asking could make a random draw.
               const bool isThere = !select.IsFixSlot() || select.GetItemID(saved) >= 0;  // no season, no chest
               return isThere && goods.IsFreeChest() && !goods.IsSoldOut() && IsForThisLevel(*slot);
           });
}

bool MarketManager::HasFreeChest() const {
    return std::ranges::any_of(marketTabData->marketItemSlotData,
                               [this](auto& shelf) { return HasFreeChest(shelf.first); });
}

bool MarketManager::IsFreeChestReady() const {
    // If no lesson is configured, free chests are ready from the start.
    return !freeChestLesson || TutorialManager::IsPast(*freeChestLesson, 0);
}

// --- What was bought ---

void MarketManager::CountPurchase(MarketGoods& sold) {
    ++sold.bought;
    // Goods stamped 4 while restocks is 5 come from the old stock. Their own count still rises and
    // the sale is reported, but the new stock's saved count stays as it is.
    if (sold.restock == restocks) {
        data.sloatSaveData[sold.tab][sold.slot->id].buyCount = sold.bought;
        Save();
    }
    TellOfPurchase(sold);
}

void MarketManager::TellOfPurchase(const MarketGoods& sold) const {
    const std::string tab = detail::WriteKey(sold.tab);
    // The count already includes this purchase, so the one that sells the slot out is reported
    // both as a purchase and as the maximum reached.
    const int coins = sold.Coins(), gems = sold.Gems();
    if (sold.IsSoldOut())
        Tell(&AnalyticsEventManager::LogEvent_MarketMaxPurchaseData, tab, sold.itemId, sold.level, coins, gems);
    Tell(&AnalyticsEventManager::LogEvent_MarketPurchaseItem, tab, sold.itemId, sold.level, coins, gems);
    if (gems > 0) Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Gems_spent_market", "Aud_Gems_spent_market___");
    // Free goods are left out, so a free chest does not count as buying in the market.
    if (!sold.IsFree()) Report({.what = Doing::BuyInMarket, .itemId = sold.itemId, .level = sold.level});
}

void MarketManager::TellOfReset() const { Tell(&AnalyticsEventManager::LogEvent_MarketReset); }

namespace {

// The market has something new, and one thing for nothing.
class FreeChestNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    // The remaining time of the market's countdown, in seconds, so the notice falls together with
    // the restock.
    double GetFireTime() const override { return Ask(&MarketManager::MarketResetReaminTime).TotalSeconds(); }
};
REGISTER_KIND(FreeChestNotify, BaseLocalNotification)

}  // namespace

}  // namespace com::brenk::merge_game
