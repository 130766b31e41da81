#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class BaseEventTradingItem;

// Places the huts that trade on a live event's isle, and keeps an eye on what lies there for them.
class EventTradingItemHelper : public Manager<EventTradingItemHelper> {
public:
    void InitAllItem();
    bool Places(int itemId) const { return Contains(itemIDList, itemId); }
    BaseEventTradingItem* Get(int itemId, int level) const;  // may be none

    // Several times a second: whoever shows what a hut still lacks looks anew.
    void RegisterOnOrderUpdate(Callback callback) { onOrderUpdate.Add(std::move(callback)); }

    FIELDS_OF(Manager<EventTradingItemHelper>, itemIDList)

private:
    Routine Watch();

    std::vector<int> itemIDList;  // chains, of which each level is a hut
    std::vector<Ref<BaseEventTradingItem>> eventTradingItem;
    Listeners<> onOrderUpdate;
};

}  // namespace com::brenk::merge_game
