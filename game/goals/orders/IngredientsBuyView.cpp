/*
 * Offers the ingredients that a recipe lacks for gems or for watching an ad. Show works out what
 * is missing and keeps the callback to run after a purchase, and Fill draws the rows and the
 * price. Both ways of paying end in Deliver, which adds the goods to the inventory and runs the
 * callback once. An empty ingredient map means that delivery is done, and both ways check it
 * before delivering.
 */
#include "game/goals/orders/IngredientsBuyView.h"

#include "game/core/save/DataManager.h"
#include "game/core/text/ExtensionClass.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/orders/IngredientItem.h"
#include "game/services/ads/AdConfigManager.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(IngredientsBuyView)

namespace {

constexpr int kGemsForOne = 3;

void TellOfPopup(const char* what) { Tell(&AnalyticsEventManager::LogEvent_OrderNotEnoughIngredientsPopup, what); }

}  // namespace

void IngredientsBuyView::Show(const OrderedMap<int, int>& needed, Callback onSuccess, bool isShowAd,
                              const std::string& recipe) {
    // Captures copies of the map, callback and recipe name, so the caller's arguments need not
    // outlive this call. What is missing is worked out when the window is filled.
    const auto fill = [=, this] {
        ingredients = Ask(&InventoryManager::MissingOf, needed);
        onGemsSpendSuccess = onSuccess;
        recipeName = recipe;
        Fill(isShowAd);
    };
    Show({this, fill});
}

void IngredientsBuyView::Fill(bool isShowAd) {
    itemParent->DestroyChildren();
    gemsCount = 0;
    for (auto& [id, missing] : ingredients) {
        // Lacking 2 of one ingredient and 1 of another costs 3 * 2 + 3 * 1 = 9 gems. An ingredient
        // with 0 missing adds nothing and gets no row.
        gemsCount += kGemsForOne * missing;
        if (missing > 0) ingredientItem.Copy(itemParent.Get()).Need<IngredientItem>().SetDetail(id, missing, false);
    }
    gemsButton->Ask(Counted::Gems, gemsCount);
    adButton->SetActive(isShowAd && Ask(&AdConfigManager::IsIngredientsAdAvailable));
    TellOfPopup("Displayed");
}

void IngredientsBuyView::Hide() {
    if (HideCalled()) return BaseView::Hide();  // while it opens it stays, and what is bought is cooked
    // Dropping the callback means that closing without buying does not start the cooking. After a
    // purchase Deliver has already taken it.
    onGemsSpendSuccess = {};
    TellOfPopup("Closed");
    BaseView::Hide();
}

// What is bought goes into the pot in the same moment.
void IngredientsBuyView::Deliver() {
    // The map is emptied before the first item is added, so a second payment arriving meanwhile
    // finds nothing to deliver.
    for (auto& [id, missing] : std::exchange(ingredients, {})) Tell(&InventoryManager::AddIngrediant, id, missing);
    // Runs after the goods are in the store, since the callback counts on them. It is taken out of
    // the member first, so a callback that reopens this window can set a new one.
    std::exchange(onGemsSpendSuccess, {})();
}

void IngredientsBuyView::OnGemsButtonClick() {
    if (ingredients.empty()) return;
    const auto buy = [this] {
        // Must be logged before Deliver, which empties the map reported here.
        Tell(&AnalyticsEventManager::LogEvent_OrderNotEnoughIngredientsPurchased, recipeName, ingredients);
        TellOfPopup("Claimed");
        Deliver();
        Hide();
    };
    // Delivery hangs on the callback of the gem charge and is not done here directly.
    DataManager::Gems().Add(-gemsCount, {this, buy});
}

void IngredientsBuyView::OnAdButtonClick() {
    Tell(&AdManager::WatchFilm, "Ingrediant", "Aud_Ad_ingredient", {this, &IngredientsBuyView::OnAdShown});
}

void IngredientsBuyView::OnAdShown(bool isSuccess) {
    // The goods may have been bought with gems while the ad was running, and then nothing is left
    // to give.
    if (!isSuccess || ingredients.empty()) return;
    Deliver();
    Tell(&AdConfigManager::WatchedAd, AdsRewardType::GetIngredients);
    if (!recipeName.empty())
        Tell(&AnalyticsEventManager::LogEvent_Ads_NotEnoughIngredients, ExtensionClass::GetEventTitle(recipeName),
             gemsCount);
    Hide();
}

}  // namespace com::brenk::merge_game
