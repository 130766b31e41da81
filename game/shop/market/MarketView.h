#pragma once

#include "game/core/views/BaseView.h"
#include "game/shop/market/MarketTabData.h"

namespace com::brenk::merge_game {

class BoosterEventMarketTab;
class ExclamationMarkAnimationView;
class LocalizedLabel;
class MarketCoinSlotView;
class MarketSlotView;
class PriceButton;
class Shopkeeper;
class VisitBubble;

// The tab of a shelf, with a dot while something is free there. It is gone while the shelf is empty.
class MarketTab : public Component {
public:
    void OnTabButton();

    FIELDS_OF(Component, tabType, dot)
    OPERATIONS(OnTabButton)

private:
    friend class MarketView;
    MarketTabType tabType = MarketTabType::Coin;
    Ref<ExclamationMarkAnimationView> dot;
};

// Where coins buy things for the board, and gems buy coins. What is bought in one visit arrives in one bubble.
class MarketView : public BaseView {
public:
    using BaseView::Show;
    void Show(MarketTabType tab);
    void ShowCoins(int missing = 0);  // to a player who lacks so many
    void InitMarketView();            // there are new things

    void MakePresent(int itemId, int level);       // one of these costs nothing, as long as the shelf is seen
    MarketSlotView* GetSlotFreeChestSlot() const;  // the first thing there that costs nothing; may be none

    void Buy(MarketSlotView& slot);
    void BuyCoins(MarketCoinSlotView& slot);
    void OnResetButtonClick();

    void OnShowStart() override;
    void OnHideStart() override;
    int NewsCount() const override;

    FIELDS_OF(BaseView, resetMarketGemsAmount, goods, coins, boosters, clock, timerText, resetButton, keeper, visit)
    OPERATIONS(OnResetButtonClick)

private:
    friend class MarketTab;
    void Open(MarketTabType tab);
    bool IsShownByLesson() const;  // the lesson waits for a thing on this shelf, which stays as it is meanwhile
    static bool HasThings(MarketTabType tab);
    static bool HasNews(MarketTabType tab);
    void ShowDots();
    void ShowCoinPacks();
    void ShowBoosters();
    void ShowGoods();
    void ShowFreeChest();
    void Deliver(MarketGoods sold, Ref<MarketSlotView> slot);
    void DeliverCoins(const MarketCoinSlotConfig& pack, Ref<MarketCoinSlotView> slot);
    void SetTimerText(TimeSpan left);
    static void TakeBackQuestion();

    int resetMarketGemsAmount = 99;
    Ref<ScrollList> goods;
    Ref<ScrollList> coins;
    Ref<BoosterEventMarketTab> boosters;  // only on the island
    Ref<GameObject> clock;                // with the button for who can't wait
    Ref<LocalizedLabel> timerText;
    Ref<PriceButton> resetButton;
    Ref<Shopkeeper> keeper;
    Ref<VisitBubble> visit;

    MarketTabType chosen = MarketTabType::Ingredients;  // a market without it opens its first shelf
    RoutineRun ticking;
    Tween scrolling;
};

}  // namespace com::brenk::merge_game
