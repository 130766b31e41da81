/*
 * Fills a card of the gem shop from its pack and starts the purchase when the player clicks. Init
 * keeps a copy of the pack, and ShowPack writes the card from that copy, so it can be repeated
 * whenever the texts need to be written again. What was bought travels with the purchase as
 * PaidGems, which logs the success, while a failure is logged by the callback.
 */
#include "game/shop/gems/GemsShopSlotView.h"

#include "game/core/text/Constant.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/purchases/IAPManager.h"
#include "game/shop/store/PaidPresent.h"

namespace com::brenk::merge_game {

REGISTER(GemsShopSlotView)

namespace {

void Note(const std::string& pack, const char* action) {
    Tell(&AnalyticsEventManager::LogEvent_GemShop_ClickData, pack, action);
}

// The amounts are copied from the pack at the click, so the buyer gets what the card held at that
// moment.
class PaidGems : public PaidPresent {
public:
    PaidGems() = default;
    PaidGems(const GemShopConfig& pack, const Component& from)
        : PaidPresent(
              {{Counted::Gems, pack.gemValue}, {Counted::Coins, pack.coinValue}, {Counted::Energy, pack.energyValue}},
              from),
          productId(pack.productId) {}

    bool Give() const override {
        // Success is logged only after the things were given; a false is passed on without an
        // entry.
        if (!PaidPresent::Give()) return false;
        Note(productId, "BuySuccess");
        return true;
    }

    FIELDS_OF(PaidPresent, productId)

private:
    std::string productId;
};
REGISTER_KIND(PaidGems, PaidGrant)

}  // namespace

void GemsShopSlotView::Init(const GemShopConfig& config) {
    gemsSlotConfig = config;
    ShowPack();
}

void GemsShopSlotView::ShowPack() {
    const GemShopConfig& config = gemsSlotConfig;
    const auto write = [](Label* label, const std::string& before, int amount) {
        // A card may lack a label, and an amount of 0 hides the one it has: a pack of 80 gems
        // without coins shows no coin text.
        if (!label) return;
        label->object.SetActive(amount > 0);
        label->text = Text(before, Grouped(amount));
    };
    write(gemsText.Get(), Text(IconOf(Counted::Gems), " "), config.gemValue);
    write(coinText.Get(), Text("+ ", IconOf(Counted::Coins)), config.coinValue);
    write(energyText.Get(), Text(IconOf(Counted::Energy), " "), config.energyValue);
    buyButton->Sell(config.productId);
    // An imageIndex that has no entry gets the default look.
    const GemShopUIConfig look = ShopManager::Instance->GetUIConfig(config.imageIndex);
    iconImage->picture = look.sprite;
    Rect::Of(iconImage->object)->SetSize(look.imageSize);
}

void GemsShopSlotView::OnBuyButtonClick() {
    const std::string& pack = gemsSlotConfig.productId;
    Note(pack, "Click");
    // The callback receives the product id as its argument, because pack is only a reference into
    // this card.
    Tell(&IAPManager::PurchaseProduct, pack, std::make_shared<PaidGems>(gemsSlotConfig, *iconImage),
         {this, [](const std::string& product) { Note(product, "BuyFailed"); }});
}

}  // namespace com::brenk::merge_game
