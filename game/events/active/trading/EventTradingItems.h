#pragma once

#include "game/events/active/trading/TradingOrderData.h"
#include "game/producers/castles/LargeItem.h"

namespace com::brenk::merge_game {

class EventPendingTradPopUp;

// Trades on a live event's isle: for things that lie there ready it gives others, one order after the other. What
// finds no room waits over it, and until that is taken it doesn't trade. While its land sleeps, so does it.
class BaseEventTradingItem : public LargeItem {
public:
    const std::vector<Order>& CurrentOrder() const { return Trade().acceptOrder; }
    const std::vector<Order>& CurrentOrderReward() const { return Trade().rewardOrders; }
    bool IsAllOrderComplete() const;
    bool HasPendingReward() const { return !pendingReward.empty(); }

    void SetOrders();     // shows what it wants, and once all is there, offers to trade
    void ExchangeItem();  // if all is there

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    void AddToDiscovery() override;
    void OnItemClicked() override;

    FIELDS_OF(LargeItem, tradingOrder, eventPendingTradPopUp)

private:
    Records Keeping() override;
    const FieldMap* Saved(int itemLevel) const;
    void Save(int itemLevel, FieldMap data);

    const OrderDataConfig& Trade() const { return tradingOrder->orderDataConfigs.at(size_t(currentOderIndex)); }
    bool CanTrade() const { return !IsAnyCellBlocked() && !HasPendingReward() && !exchange.IsRunning(); }
    void OnAllOrderComplete();
    Routine Exchange();
    void TakeExchangeItem();
    void GiveReward();
    void RedirectCamera();

    std::shared_ptr<TradingOrderData> tradingOrder;
    Ref<EventPendingTradPopUp> eventPendingTradPopUp;
    int currentOderIndex = 0;
    bool canOrderUpdate = true;  // it has yet to offer this trade
    RoutineRun exchange;
};

// A hut.
class EventCastleTradingItem : public BaseEventTradingItem {
public:
    FIELDS_OF(BaseEventTradingItem)
};

// Somebody who trades, and hops to where he is put.
class EventCharacterTradingItem : public BaseEventTradingItem {
public:
    void ResetItemPosition() override;

    FIELDS_OF(BaseEventTradingItem)
};

}  // namespace com::brenk::merge_game
