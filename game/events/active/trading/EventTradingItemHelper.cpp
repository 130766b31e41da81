#include "game/events/active/trading/EventTradingItemHelper.h"

#include "game/events/active/trading/EventTradingItems.h"

namespace com::brenk::merge_game {

REGISTER(EventTradingItemHelper)

void EventTradingItemHelper::InitAllItem() {
    for (const int itemId : itemIDList)
        for (LargeItem* made : LargeItem::PlaceAll(itemId))
            eventTradingItem.push_back(dynamic_cast<BaseEventTradingItem*>(made));
    Start(Watch());
}

BaseEventTradingItem* EventTradingItemHelper::Get(int itemId, int level) const {
    for (auto& item : eventTradingItem)
        if (item->MyItemID() == itemId && item->Level() == level) return item.Get();
    return nullptr;
}

// What is wanted comes and goes in many ways: it is merged, sung to sleep, found, won or traded away.
Routine EventTradingItemHelper::Watch() {
    for (;;) {
        for (auto& item : eventTradingItem) item->SetOrders();
        onOrderUpdate.Raise();
        co_await Seconds(0.25f);
    }
}

}  // namespace com::brenk::merge_game
