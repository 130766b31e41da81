#pragma once

#include "game/board/find/FindAction.h"
#include "game/core/popups/ExclamationMarkAnimationView.h"
#include "game/core/ui/TabSelection.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class BaseEventTradingItem;

// The tab of one hut, locked as long as its land sleeps.
class TradingTabDetail : public Component {
public:
    bool IsOf(const BaseEventTradingItem& hut) const;
    BaseEventTradingItem* Hut() const;
    void SetTabButtonLock();

    FIELDS_OF(Component, itemID, level, lockButton)

private:
    int itemID = -1;
    int level = 0;
    Ref<GameObject> lockButton;
};

// What the huts of a live event's isle want, and what they give for it.
class EventTradingView : public BaseView {
public:
    using BaseView::Show;
    void Show(BaseEventTradingItem& hut);

    void Init() override;
    void OnViewHideDone() override;
    void OnTabButtonClick(int number);
    void OnExchangeButtonClick();
    void OnExchangeDisableButtonClick();

    FIELDS_OF(BaseView, tabSelection, eventOrder, eventReward, ExchangeButton, ExchangeDisableButton, exchangeArrow,
              findAction)
    OPERATIONS(OnTabButtonClick, OnExchangeButtonClick, OnExchangeDisableButtonClick)

private:
    std::vector<TradingTabDetail*> Tabs() const { return tabSelection->object.GetAllBelow<TradingTabDetail>(); }
    void SetTabDetail(int number);
    void SetOrders();

    Ref<TabSelection> tabSelection;
    Ref<GameObject> eventOrder;
    Ref<GameObject> eventReward;
    Ref<GameObject> ExchangeButton;
    Ref<GameObject> ExchangeDisableButton;  // in its place while something is missing: shows where to find it
    Ref<GameObject> exchangeArrow;          // until the player has traded for the first time in this event
    FindActions findAction;

    Ref<BaseEventTradingItem> selected;
    bool isDone = false;  // they trade as soon as the window has closed
};

// Beside the isle, once a hut's land is awake: how much of what it wants is there.
class TradingItemButton : public Component {
public:
    void OnCreated() override;
    void OnButtonClick();

    FIELDS_OF(Component, itemId, level, countText, exclamationMark)
    OPERATIONS(OnButtonClick)

private:
    BaseEventTradingItem* Hut() const;
    void SetButton();

    int itemId = -1;
    int level = 0;
    Ref<Label> countText;
    Ref<ExclamationMarkAnimationView> exclamationMark;
};

}  // namespace com::brenk::merge_game
