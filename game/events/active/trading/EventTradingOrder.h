#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/events/active/trading/TradingOrderData.h"

namespace com::brenk::merge_game {

// Shows an `Order` in the window of a hut or over the hut; if its things are wanted, also how many there are. A tap
// shows their chain.
class EventTradingOrder : public Component {
public:
    static int Held(const Order& order);  // those that can be given away now
    static bool IsComplete(const Order& order) { return Held(order) >= order.numberOfOrder; }

    // The places below `row`, as many as there are orders.
    static void ShowWanted(GameObject& row, const std::vector<Order>& orders);
    static void ShowGiven(GameObject& row, const std::vector<Order>& orders);

    void OnItemClick();

    FIELDS_OF(Component, itemImage, countText, RightTic)
    OPERATIONS(OnItemClick)

private:
    void Show(const Order& order, const std::string& count, bool hasTick);

    Ref<Image> itemImage;
    Ref<Label> countText;
    Ref<GameObject> RightTic;
    Order shown;
};

// Tells over a hut what it wants next.
class EventPendingTradPopUp : public BaseItemPopup {
public:
    void ShowPopUp(const std::vector<Order>& orders);
    bool AddToLastOpenView() const override { return false; }

    FIELDS_OF(BaseItemPopup, perent)

private:
    Ref<GameObject> perent;  // holds the orders
};

}  // namespace com::brenk::merge_game
