/*
 * Fills the two kinds of slot in the market and passes taps on. A slot keeps a copy of what it
 * shows, and a tap on its buy button hands the slot itself to the MarketView above it, so paying
 * and delivering happen there. When goods are delivered, the view calls SetLayout again with the
 * new count.
 */
#include "game/shop/market/MarketSlotView.h"

#include "game/board/rewards/OpenChestPopup.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/InfoView.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/shop/market/MarketManager.h"
#include "game/shop/market/MarketView.h"

namespace com::brenk::merge_game {

REGISTER(MarketSlotView)
REGISTER(MarketCoinSlotView)

namespace {

void Describe(const std::string& term) {
    if (auto* view = GameplayUIManager::Find<InfoView>()) view->Show("Description", term, true);
}

}  // namespace

// --- Things ---

void MarketSlotView::SetLayout(MarketGoods now) {
    goods = std::move(now);
    const auto& catalogue = *ResourceManager::Instance;
    lableText->text = catalogue.TranslatedName(goods.itemId, goods.level);
    iconImage->picture = catalogue.GetItemRender(goods.itemId, goods.level);
    // A single piece gets no label; three read "x 3".
    numOfQuantityText->text = goods.slot->numOfQuantity > 1 ? Text("x ", goods.slot->numOfQuantity) : "";
    // What is left of the limit: with a limit of 5 and 2 bought it reads 3/5.
    limitText->text = Text(goods.slot->limit - goods.bought, "/", goods.slot->limit);

    // Exactly one of soldOut, claimButton and buyButton is on: this comes first, then free, then a
    // price.
    const bool isOver = goods.IsSoldOut() || (goods.IsFreeChest() && !Ask(&MarketManager::IsFreeChestReady));
    soldOut->SetActive(isOver);
    limitText->object.SetActive(!isOver);
    claimButton->SetActive(!isOver && goods.IsFree());
    buyButton->object.SetActive(!isOver && !goods.IsFree());
    buyButton->Ask(goods.Currency(), goods.Price());
}

// With isPresent set, IsFree holds whatever the price, while IsFreeChest no longer does, so
// IsFreeChestReady can't hold a present back.
void MarketSlotView::MakePresent() {
    goods.isPresent = true;
    SetLayout(goods);
}

void MarketSlotView::OnBuyButtonClick() { object.NeedAbove<MarketView>().Buy(*this); }

void MarketSlotView::OnInfoButtonClick() {
    if (IsHeldByLesson()) return;
    auto* chest = goods.slot->isChestSlot ? GameplayUIManager::Find<ChestRewardInfoPopup>() : nullptr;
    if (chest)
        chest->Show(goods.itemId, goods.level);
    else
        Describe(goods.slot->infoText);
}

// --- Coins ---

void MarketCoinSlotView::SetLayout(const MarketCoinSlotConfig& config) {
    pack = config;
    lableText->text = MergeLocalization::GetTranslate(pack.lableText);
    countText->text = Text("+", Grouped(pack.coinCount));
    iconImage->picture = pack.iconImage;
    buyButton->Ask(Counted::Gems, pack.gemsForBuyPack);
}

void MarketCoinSlotView::OnBuyButtonClick() { object.NeedAbove<MarketView>().BuyCoins(*this); }
void MarketCoinSlotView::OnInfoButtonClick() { Describe("Pack of coins help"); }

}  // namespace com::brenk::merge_game
