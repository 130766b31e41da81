/*
 * Shows the trades of the huts in a window with tabs, and on buttons beside the isle. Both
 * register with the helper for order updates and so follow what lies on the isle. The exchange
 * button doesn't trade itself: it sets a mark and hides the window, and OnViewHideDone then starts
 * the trade at the selected hut.
 */
#include "game/events/active/trading/EventTradingView.h"

#include "game/board/rewards/HandOut.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/EventDataManager.h"
#include "game/events/active/trading/EventTradingItemHelper.h"
#include "game/events/active/trading/EventTradingItems.h"
#include "game/events/active/trading/EventTradingOrder.h"

namespace com::brenk::merge_game {

REGISTER(TradingTabDetail)
REGISTER(EventTradingView)
REGISTER(TradingItemButton)

namespace {

// Begins with the key of the run, so the arrow comes back in a new run.
std::string HasTradedKey() { return EventDataManager::Instance->DataSaveKey() + "IsExchangePopUpTutorialComplete"; }

}  // namespace

// --- Its tabs ---

BaseEventTradingItem* TradingTabDetail::Hut() const { return Ask(&EventTradingItemHelper::Get, itemID, level); }

bool TradingTabDetail::IsOf(const BaseEventTradingItem& hut) const { return Hut() == &hut; }

void TradingTabDetail::SetTabButtonLock() {
    const BaseEventTradingItem* hut = Hut();
    // A hut that hasn't been placed is locked as well.
    const bool isLocked = !hut || hut->IsAnyCellBlocked();
    lockButton->SetActive(isLocked);
    object.Need<Button>().isInteractable = !isLocked;
}

// --- The window ---

void EventTradingView::Init() {
    BaseView::Init();
    tabSelection->Init(false);
    Tell(&EventTradingItemHelper::RegisterOnOrderUpdate, {this, &EventTradingView::SetOrders});
}

void EventTradingView::Show(BaseEventTradingItem& hut) {
    const auto fill = [this, hut = Ref<BaseEventTradingItem>(&hut)] {
        isDone = false;
        const auto tabs = Tabs();
        for (TradingTabDetail* tab : tabs) tab->SetTabButtonLock();
        // The position among the tabs is the tab's number, so the third gives 2. The hut needs a
        // tab of its own: without one the number would be past the end and at() would throw.
        const auto its = std::ranges::find_if(tabs, [&](auto* tab) { return tab->IsOf(*hut); });
        SetTabDetail(int(its - tabs.begin()));
    };
    Show({this, fill});
}

void EventTradingView::OnTabButtonClick(int number) {
    // A hut with a waiting reward can't trade, so the window makes way for the hint about room.
    // Hut() is used unchecked because the tab of a missing hut is locked.
    if (Tabs().at(size_t(number))->Hut()->HasPendingReward()) {
        Hide();
        return TellNoRoom();
    }
    SetTabDetail(number);
}

void EventTradingView::SetTabDetail(int number) {
    tabSelection->SetDefaultTab(number);
    selected = Tabs().at(size_t(number))->Hut();
    SetOrders();
}

void EventTradingView::SetOrders() {
    // Updates go on while the window is closed, when nothing is selected. After the exchange
    // button is pressed the contents stay as they are until the window has gone.
    if (!selected || isDone) return;
    EventTradingOrder::ShowWanted(*eventOrder, selected->CurrentOrder());
    EventTradingOrder::ShowGiven(*eventReward, selected->CurrentOrderReward());
    const bool isComplete = selected->IsAllOrderComplete();
    ExchangeButton->SetActive(isComplete);
    ExchangeDisableButton->SetActive(!isComplete);
    exchangeArrow->SetActive(!GetFlag(HasTradedKey()));
}

void EventTradingView::OnExchangeButtonClick() {
    SetFlag(HasTradedKey(), true);
    isDone = true;
    Hide();
}

void EventTradingView::OnExchangeDisableButtonClick() {
    // Stops at the first missing thing to which a way is found; orders that are complete are
    // passed over. This comes before Hide, since OnViewHideDone clears the selection.
    const bool isFound = std::ranges::any_of(selected->CurrentOrder(), [](const Order& order) {
        return !EventTradingOrder::IsComplete(order) && FindWayTo(order.itemID, order.level);
    });
    Hide();
    // None of the missing things had a way, so the window's own list of actions is used.
    if (!isFound) ShowWay(findAction);
}

void EventTradingView::OnViewHideDone() {
    BaseView::OnViewHideDone();
    // The selection and the mark are cleared before the trade starts, so closing the window
    // another time can't start it again.
    const Ref<BaseEventTradingItem> hut = std::exchange(selected, nullptr);
    if (std::exchange(isDone, false) && hut) hut->ExchangeItem();
}

// --- Its buttons beside the isle ---

void TradingItemButton::OnCreated() {
    Tell(&EventTradingItemHelper::RegisterOnOrderUpdate, {this, &TradingItemButton::SetButton});
    // Hidden until the first update finds the hut awake. It registers first, as SetButton is what
    // shows it.
    object.SetActive(false);
}

BaseEventTradingItem* TradingItemButton::Hut() const { return Ask(&EventTradingItemHelper::Get, itemId, level); }

void TradingItemButton::SetButton() {
    const BaseEventTradingItem* hut = Hut();
    object.SetActive(hut && !hut->IsAnyCellBlocked());
    // Also guards what follows from a missing hut, for which the button has just been switched
    // off.
    if (!object.IsActive()) return;
    const auto& orders = hut->CurrentOrder();
    // Counts orders, not pieces: of two orders with one fully there, the text is a red 1 before
    // "/2".
    const auto complete = std::ranges::count_if(orders, &EventTradingOrder::IsComplete);
    const bool isAll = complete == long(orders.size());
    exclamationMark->ShowRedNotificationIcon(isAll);
    countText->text = Text(isAll ? "<color=#00cc44>" : "<color=red>", complete, "</color>/", orders.size());
}

void TradingItemButton::OnButtonClick() {
    if (GameplayUIManager::StopUIInteraction()) return;
    if (Hut()->HasPendingReward()) return TellNoRoom();
    if (auto* view = GameplayUIManager::Find<EventTradingView>()) view->Show(*Hut());
}

}  // namespace com::brenk::merge_game
