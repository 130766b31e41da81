/*
 * Runs the market's window, from opening a shelf to handing out what was bought there. Showing it
 * leads through InitMarketView to Open, which picks one of the active tabs and fills its shelf
 * with new slots. Buy and BuyCoins wrap the delivery in a callback with copies of what was agreed,
 * to be run at once or after payment or a question. The shelf may be filled anew in between, so a
 * delivery relies on those copies and touches the slot only if it is still there.
 */
#include "game/shop/market/MarketView.h"

#include "game/board/bubbles/VisitBubble.h"
#include "game/board/find/FindAction.h"
#include "game/board/input/InputManager.h"
#include "game/board/timers/FinishPrice.h"
#include "game/core/popups/ExclamationMarkAnimationView.h"
#include "game/core/popups/MessageView.h"
#include "game/core/realm/ClosedForGood.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/PriceButton.h"
#include "game/core/ui/TabSelection.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/goals/tutorial/TutorialView.h"
#include "game/presentation/effects/Give.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/boosters/BoosterEventMarketTab.h"
#include "game/shop/market/ItemBuyConformationView.h"
#include "game/shop/market/MarketManager.h"
#include "game/shop/market/MarketSlotView.h"
#include "game/shop/market/Shopkeeper.h"

namespace com::brenk::merge_game {

REGISTER(MarketView)
REGISTER(MarketTab)

namespace {

// A shelf of the market, as long as it still sells something of these chains.
class FindGoods : public FindAction {
public:
    MarketTabType shelf = MarketTabType::Special;
    std::vector<int> itemIds;
    bool FindTask() override {
        const auto isWanted = [this](auto& goods) { return Contains(itemIds, goods.itemId) && !goods.IsSoldOut(); };
        auto* market = GameplayUIManager::Find<MarketView>();
        if (!market || !std::ranges::any_of(MarketManager::Instance->GetItemTabData(shelf), isWanted)) return false;
        // Comes after the search, so that the open view stays when nothing is found.
        InputManager::Instance->HideLastOpenView(false);
        market->Show(shelf);
        return true;
    }
    FIELDS_OF(FindAction, shelf, itemIds)
};
REGISTER_KIND(FindGoods, FindAction)

}  // namespace

void MarketTab::OnTabButton() {
    auto& market = object.NeedAbove<MarketView>();
    if (market.IsShownByLesson() && IsHeldByLesson()) return;
    market.Open(tabType);
}

// --- Coming and going ---

void MarketView::Show(MarketTabType tab) {
    // A hidden view opens no shelf here: InitMarketView does it once the view is shown, and reads
    // chosen then.
    chosen = tab;
    if (IsActive())
        Open(tab);
    else
        Show();
}

void MarketView::ShowCoins(int missing) {
    Show(MarketTabType::Coin);
    // If the view was open already, ShowCoinPacks has spoken within Show, and these words have to
    // replace its own.
    if (missing > 0)
        keeper->Say(missing == 1 ? "Market coin missing" : "Market coins missing", "Think", Grouped(missing));
}

void MarketView::OnShowStart() {
    BaseView::OnShowStart();
    InitMarketView();
}

void MarketView::OnHideStart() {
    BaseView::OnHideStart();
    visit->Leave();
    // The next visit begins here again, unless Show is called with a tab.
    chosen = MarketTabType::Ingredients;
}

// Until when those goods are there that the player has looked at last: with new ones comes another free chest.
static std::string SeenKey() { return Text(PlayerPrefbsHelper::LOOKED_AT, "goods in ", SceneManager::CurrentScene()); }

// Gives 0 to 2. It may be asked without a MarketManager: the chest then counts 0, and the question
// about boosters doesn't need that manager.
int MarketView::NewsCount() const {
    const auto* market = MarketManager::Instance.Get();
    const bool isNewChest =
        market && market->HasFreeChest() && PlayerPrefbsHelper::GetString(SeenKey(), "") != ToText(market->EndTime());
    return isNewChest + HasNews(MarketTabType::BoosterShop);
}

// --- The shelves ---

bool MarketView::HasThings(MarketTabType tab) {
    if (tab == MarketTabType::BoosterShop) return Ask(&BoosterEventShopManager::IsEventPurchaseable);
    if (tab == MarketTabType::Coin) return !MarketManager::Instance->GetCoinTabData().empty();
    return !MarketManager::Instance->GetItemTabData(tab).empty();
}

bool MarketView::HasNews(MarketTabType tab) {
    if (tab != MarketTabType::BoosterShop) return MarketManager::Instance->HasFreeChest(tab);
    return BoosterEventShopManager::Instance && !BoosterEventShopManager::Instance->IsBoostsTabOpened();
}

void MarketView::InitMarketView() {
    // Nothing may be stored under SeenKey while the view is hidden, or a free chest would stop
    // being news before the player saw it.
    if (!IsActive()) return;
    PlayerPrefbsHelper::SetString(SeenKey(), ToText(MarketManager::Instance->EndTime()));
    // An open question was about the goods before; a yes to it now would replace the new ones.
    TakeBackQuestion();
    // Must come before Open, which chooses among the active tabs only.
    for (MarketTab* tab : object.GetAllBelow<MarketTab>()) tab->object.SetActive(HasThings(tab->tabType));
    ShowDots();
    Open(chosen);
    ticking.Restart(
        TickUntil(*this, MarketManager::Instance->EndTime(), {this, &MarketView::SetTimerText}, Measured::Now));
}

void MarketView::ShowDots() {
    for (MarketTab* tab : object.GetAllBelow<MarketTab>()) tab->dot->ShowRedNotificationIcon(HasNews(tab->tabType));
}

// True while a TutorialButton is active below goods. Open then does nothing, since filling the
// list anew would clear away the slot that the lesson points at.
bool MarketView::IsShownByLesson() const {
    return isLessonRunning() && !goods->object.GetAllActiveBelow<TutorialButton>().empty();
}

// An empty shelf has no tab: then the first shelf that has something opens.
void MarketView::Open(MarketTabType tab) {
    if (IsShownByLesson()) return;
    const auto seen = object.GetAllActiveBelow<MarketTab>();
    if (seen.empty()) return;
    const auto asked = std::ranges::find(seen, tab, &MarketTab::tabType);
    MarketTab& opened = asked == seen.end() ? *seen.front() : **asked;
    // Follows the tab that really opened, because the clock and ShowGoods go by it: asked for
    // Houses while that shelf is empty, it may become Ingredients.
    chosen = opened.tabType;
    for (MarketTab* other : seen) other->object.Need<TabSelectionConfig>().Reset();
    opened.object.Need<TabSelectionConfig>().OnTabClick();

    // Packs of coins come straight from the table and boosters have a manager of their own, so the
    // clock for new goods says nothing about them.
    const bool isFixed = chosen == MarketTabType::Coin || chosen == MarketTabType::BoosterShop;
    clock->SetActive(!isFixed && !IsIsleClosing());
    // A scroll still running for the shelf before would move the goods laid out next.
    scrolling.Kill();
    if (!isFixed) return ShowGoods();
    chosen == MarketTabType::Coin ? ShowCoinPacks() : ShowBoosters();
}

void MarketView::ShowCoinPacks() {
    coins->Clear();
    for (const auto& pack : MarketManager::Instance->GetCoinTabData()) coins->Add<MarketCoinSlotView>().SetLayout(pack);
    keeper->Say("Market coins", "Talk");
}

void MarketView::ShowBoosters() {
    boosters->Init();
    Tell(&BoosterEventShopManager::SetBoostsTabOpened, true);
    // HasNews asks whether the boosters were opened, so the dots are drawn after that is set, and
    // the one on this tab goes out.
    ShowDots();
    keeper->Say("Market boosters", "Talk");
}

// The shelves of goods share this one list. Each opening clears it, which is why a purchase can
// outlive its slot.
void MarketView::ShowGoods() {
    goods->Clear();
    for (const auto& one : MarketManager::Instance->GetItemTabData(chosen)) goods->Add<MarketSlotView>().SetLayout(one);
    ShowFreeChest();
    keeper->Say(MarketManager::Instance->HasFreeChest(chosen) ? "Market chest" : "Market greeting", "Wave");
}

MarketSlotView* MarketView::GetSlotFreeChestSlot() const {
    for (MarketSlotView* slot : goods->object.GetAllActiveBelow<MarketSlotView>())
        if (slot->IsFreeNow()) return slot;
    return nullptr;
}

// Marks each active slot that sells this thing at this level. The shelf is then scrolled again, as
// the present now counts as free and may lie further along.
void MarketView::MakePresent(int itemId, int level) {
    for (MarketSlotView* slot : goods->object.GetAllActiveBelow<MarketSlotView>())
        if (slot->Goods().itemId == itemId && slot->Goods().level == level) slot->MakePresent();
    ShowFreeChest();
}

// Moves the shelf until the free chest is seen. One that was taken is passed over.
void MarketView::ShowFreeChest() {
    goods->SetPosition({0, 0});
    const auto slots = goods->object.GetAllActiveBelow<MarketSlotView>();
    const auto chest = std::ranges::find_if(slots, &MarketSlotView::IsFreeNow);
    if (chest == slots.end() || chest == slots.begin()) return;
    // Runs from 0 at the first slot to 1 at the last: the third of five gives 2 / 4 = 0.5. A
    // single slot never gets here, being either the first or no free one, so the divisor isn't 0.
    const float place = float(chest - slots.begin()) / float(slots.size() - 1);
    scrolling = ChangeTo(goods, &ScrollView::Position, &ScrollView::SetPosition, vec2(place, 0), 1).With(Ease::Linear);
}

// Nobody pays for the last half minute.
void MarketView::SetTimerText(TimeSpan left) {
    timerText->SetParameter(0, Extension::FormateTimeSpanForDaysInTwoDigit(left));
    const bool isFree = FinishPrice::IsFree(left);
    resetButton->Ask(Counted::Gems, isFree ? 0 : resetMarketGemsAmount);
    // The question still names resetMarketGemsAmount, which is no longer the price on the button.
    if (isFree) TakeBackQuestion();
}

// --- Buying ---

namespace {

// From where a purchase flies: the slot may have gone while the player was thinking.
template <class Slot> const Component& IconOr(const Component& view, const Ref<Slot>& slot) {
    if (slot) return slot->Icon();
    return view;
}

// Without the view for the question nothing happens: deliver isn't called.
void AskFirst(int count, int price, const Picture& icon, const Callback& deliver, Counted in = Counted::Gems) {
    if (auto* question = GameplayUIManager::Find<ItemBuyConformationView>())
        question->Show("Confirm", "Do you want to make this Purchase?", count, price, icon, deliver, in);
}

}  // namespace

// A single tap spends neither gems nor many coins. Who has too few coins is led to more at once.
void MarketView::Buy(MarketSlotView& slot) {
    if (slot.IsAllItemClaim()) return;
    const MarketGoods& wanted = slot.Goods();
    // Though wanted is a reference into the slot, the capture copies the goods themselves. A later
    // SetLayout or a cleared shelf doesn't change what is delivered.
    const Callback deliver{this, [=, this, from = Ref(slot)] { Deliver(wanted, from); }};
    // Stands before the check for a lesson, so that a lesson doesn't hold back what is free.
    if (wanted.IsFree()) {
        Tell(&CrossSceneNotificationManager::SaveChestTime, MarketManager::Instance->EndTime().End());
        return deliver();
    }
    if (IsHeldByLesson()) return;
    const int coins = wanted.Coins();
    // The question is for gems, and for many coins that the player really has. With 500 coins, a
    // price of 600 goes straight to Add even if 600 counts as many, since there is nothing to
    // agree to yet.
    if (coins > 0 && (coins < kManyCoins || coins > DataManager::Coin().Value()))
        DataManager::Coin().Add(-coins, deliver);
    else
        AskFirst(wanted.slot->numOfQuantity, wanted.Price(), slot.Icon().picture, deliver, wanted.Currency());
}

// Hands out what was agreed, whatever the slot sells by now.
void MarketView::Deliver(MarketGoods sold, Ref<MarketSlotView> slot) {
    // One entry for each piece: a numOfQuantity of 3 puts the same thing in three times.
    visit->Add(Rewards(size_t(sold.slot->numOfQuantity), {sold.itemId, sold.level}), IconOr(*this, slot));
    // Takes sold by reference, so it has to come before the new layout and the check for sold out,
    // which read it.
    MarketManager::Instance->CountPurchase(sold);
    // Read before isPresent is cleared, because IsFree depends on it.
    const bool wasFree = sold.IsFree();
    // A present is good for one purchase; the slot goes back to its price, if any are left.
    sold.isPresent = false;
    if (slot) slot->SetLayout(sold);
    ShowDots();
    if (wasFree)
        keeper->Say("Market greeting", "Cheer");
    else if (sold.IsSoldOut())
        keeper->Say("Market sold out", "Proud");
    else
        keeper->Move("Cheer");
}

// Gems pay for these, so each pack goes through the question, however cheap. No limit is checked.
void MarketView::BuyCoins(MarketCoinSlotView& slot) {
    const auto& pack = slot.Pack();
    const Callback deliver{this, [=, this, from = Ref(slot)] { DeliverCoins(pack, from); }};
    AskFirst(pack.coinCount, pack.gemsForBuyPack, pack.iconImage, deliver);
}

void MarketView::DeliverCoins(const MarketCoinSlotConfig& pack, Ref<MarketCoinSlotView> slot) {
    Give(Counted::Coins, pack.coinCount, IconOr(*this, slot));
    Tell(&AnalyticsEventManager::LogEvent_MarketPurchaseCoins, pack.coinCount, pack.gemsForBuyPack);
    Report({Doing::BuyInMarket});
    keeper->Say("Market coins", "Cheer");  // no longer what was missing
}

// --- New things at once ---

namespace {
// Built in one place, as OnResetButtonClick puts it into the question and TakeBackQuestion hands
// the same to Withdraw.
Callback Reset() { return {MarketManager::Instance.Get(), &MarketManager::ResetMarket}; }
}  // namespace

void MarketView::OnResetButtonClick() {
    if (IsShownByLesson() && IsHeldByLesson()) return;
    // The same test as in SetTimerText: when the button shows 0, the reset runs without a
    // question.
    if (FinishPrice::IsFree(MarketManager::Instance->MarketResetReaminTime())) return Reset()();
    auto* question = GameplayUIManager::Find<MessageView>();
    if (!question) return;
    const std::string price =
        Text(MergeLocalization::GetTranslate("Reset"), " ", IconOf(Counted::Gems), " ", resetMarketGemsAmount);
    question->Show("Confirm", "Do you want to reset all slots?", true,
                   {{ButtonType::BlueButton, price, Reset(), resetMarketGemsAmount}});
}

void MarketView::TakeBackQuestion() {
    if (auto* question = GameplayUIManager::Find<MessageView>()) question->Withdraw(Reset());
}

}  // namespace com::brenk::merge_game
