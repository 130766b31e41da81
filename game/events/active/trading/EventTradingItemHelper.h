#pragma once

#include "game/board/cells/ItemPlacer.h"

namespace com::brenk::merge_game {

class BaseEventTradingItem;

// Places the huts that trade on a live event's isle, and keeps an eye on what lies there for them.
class EventTradingItemHelper : public PlacingManager<EventTradingItemHelper> {
public:
    void InitAllItem();
    BaseEventTradingItem* Get(int itemId, int level) const;  // may be none

    // Several times a second: whoever shows what a hut still lacks looks anew.
    void RegisterOnOrderUpdate(Callback callback) { onOrderUpdate.Add(std::move(callback)); }

    bool Places(int itemId) const override { return Contains(itemIDList, itemId); }
    void PlaceItems() override { InitAllItem(); }

    FIELDS_OF(PlacingManager<EventTradingItemHelper>, itemIDList)

private:
    Routine Watch();

    std::vector<int> itemIDList;  // chains, of which each level is a hut
    std::vector<Ref<BaseEventTradingItem>> eventTradingItem;
    Listeners<> onOrderUpdate;
};

}  // namespace com::brenk::merge_game
