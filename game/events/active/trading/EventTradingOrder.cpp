/*
 * Fills rows of places with orders, for the trade window and for the popup over a hut. Wanted
 * orders are compared with what lies on the isle, given ones show just their number. Each place
 * keeps its order, so that a tap can open the chain of that thing.
 */
#include "game/events/active/trading/EventTradingOrder.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/info/AreaToastMessageView.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(EventTradingOrder)
REGISTER(EventPendingTradPopUp)

namespace {

// Places and orders are paired in sequence. With three places and two orders the third place is
// hidden; orders beyond the last place are not shown.
template <class Fill> void FillPlaces(GameObject& row, const std::vector<Order>& orders, Fill fill) {
    size_t next = 0;
    for (EventTradingOrder* place : row.GetAllBelow<EventTradingOrder>()) {
        place->object.SetActive(next < orders.size());
        if (next < orders.size()) fill(*place, orders[next++]);
    }
}

}  // namespace

int EventTradingOrder::Held(const Order& order) {
    return int(AreaManager::Instance->GetSameTypeAllItemCell(order.itemID, order.level).size());
}

void EventTradingOrder::ShowWanted(GameObject& row, const std::vector<Order>& orders) {
    FillPlaces(row, orders, [](EventTradingOrder& place, const Order& order) {
        const int held = Held(order);
        const bool isThere = held >= order.numberOfOrder;
        const char* color = isThere ? "<color=#00cc44>" : "<color=red>";
        // With 2 wanted, 3 held gives a green 3 before "/2" and a tick, 1 held a red 1 and no
        // tick.
        place.Show(order, Text(color, held, "</color>/", order.numberOfOrder), isThere);
    });
}

void EventTradingOrder::ShowGiven(GameObject& row, const std::vector<Order>& orders) {
    FillPlaces(row, orders, [](EventTradingOrder& place, const Order& order) {
        place.Show(order, Text(order.numberOfOrder), false);
    });
}

void EventTradingOrder::Show(const Order& order, const std::string& count, bool hasTick) {
    shown = order;
    itemImage->picture = ResourceManager::Instance->GetItemRender(order.itemID, order.level);
    countText->text = count;
    RightTic->SetActive(hasTick);
}

void EventTradingOrder::OnItemClick() {
    if (auto* view = GameplayUIManager::Find<AreaToastMessageView>()) view->Show(shown.itemID, shown.level, true);
}

void EventPendingTradPopUp::ShowPopUp(const std::vector<Order>& orders) {
    EventTradingOrder::ShowWanted(*perent, orders);
    // An open popup is just filled anew, since SetOrders calls this at each update.
    if (!IsActive()) Show();
}

}  // namespace com::brenk::merge_game
