#include "game/shop/offers/OfferMore.h"

#include "game/core/currencies/Currency.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/shop/energy/EnergyShopManager.h"
#include "game/shop/energy/EnergyView.h"
#include "game/shop/gems/GemsShopView.h"
#include "game/shop/market/MarketView.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

namespace {

// Opens the shop that sells `what`; for coins and gems it says how many are missing. False: there is no such shop.
bool OpenShop(Counted what, int missing = 0) {
    if (what == Counted::Coins) {
        if (auto* market = GameplayUIManager::Find<MarketView>()) return market->ShowCoins(missing), true;
    } else if (what == Counted::Gems) {
        if (auto* shop = GameplayUIManager::Find<GemsShopView>()) return shop->Show(missing), true;
    } else if (what == Counted::Energy) {
        if (auto* shop = GameplayUIManager::Find<EnergyView>()) return shop->Show(0), true;
    }
    return false;
}

// An offer that comes only once.
bool ShowOneTimeOffer(Counted what) {
    if (what == Counted::Coins) return Ask(&IAPOfferManager::ShowCoinOneTimeOffer);
    if (what == Counted::Gems) return Ask(&IAPOfferManager::ShowGemOneTimeOffer);
    return Ask(&EnergyShopManager::ShowOneTimeOffer);
}

// Nobody buys gems for a lesson.
bool IsForLesson(Counted what) { return what == Counted::Gems && isLessonRunning(); }

void OfferMissing(Counted what, int count) {
    if (!IsForLesson(what) && (ShowOneTimeOffer(what) || OpenShop(what, count))) return;
    ToastMessageView::Tell(what == Counted::Coins  ? "Insufficient Coin"
                           : what == Counted::Gems ? ToastMessageConstant::InsufficientGems
                                                   : "Insufficient Energy");
}

const bool kOffersMissing = offerMissing.Is(&OfferMissing);

}  // namespace

void OfferMore(Counted what) { OpenShop(what); }

}  // namespace com::brenk::merge_game
