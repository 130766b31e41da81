/*
 * Defines the kinds of film club task, which differ in what a step takes: nothing, a watched
 * video, coins or gems, or real money. A click calls OnFindButtonClick, which settles that cost
 * first. The step then reaches AdPassManager::UpdateTask by taskId, through Advance or, for real
 * money, through a PaidStep that is handed over with the purchase.
 */
#include "game/core/currencies/Currency.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/text/Constant.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/services/ads/AdManager.h"
#include "game/services/purchases/IAPManager.h"
#include "game/shop/filmclub/AdPassManager.h"

namespace com::brenk::merge_game {

void BaseAdPassTask::Advance() const { Tell(&AdPassManager::UpdateTask, taskId); }

namespace {

class AdPassFreeTask : public BaseAdPassTask {
public:
    void OnFindButtonClick() override { Advance(); }
    // Makes an unfinished task of this kind count in the view's PresentCount, beside the presents
    // that wait to be claimed.
    bool IsFree() const override { return true; }
    FIELDS_OF(BaseAdPassTask)
};
REGISTER_KIND(AdPassFreeTask, BaseAdPassTask)

class AdPassAdTask : public BaseAdPassTask {
public:
    std::string SetFindButtonText() const override {
        return Text(Constant::VideoIcon, " ", MergeLocalization::GetTranslate("Watch"));
    }
    void OnFindButtonClick() override {
        if (!Ask(&AdManager::IsRewardVideoAvailable))
            return ToastMessageView::Tell(ToastMessageConstant::AdNotAvailable);
        // Only a video that was watched counts as a step; otherwise the task stays as it was.
        const auto onShown = [this](bool isWatched) {
            if (isWatched) Advance();
        };
        Tell(&AdManager::ShowRewardAd, {this, onShown});
    }
    FIELDS_OF(BaseAdPassTask)
};
REGISTER_KIND(AdPassAdTask, BaseAdPassTask)

// For money of the game.
template <Counted currency> class PricedTask : public BaseAdPassTask {
public:
    // SetFindButtonText stays empty for this kind, which is what makes the slot show its price
    // button.
    std::pair<Counted, int> GetPurchaseAmount() const override { return {currency, price}; }
    void OnFindButtonClick() override {
        // The price is added as a negative amount, so 50 becomes -50, and the step is counted in
        // the callback, after payment.
        CurrencyOf(currency).Add(-price, {this, [this] { Advance(); }});
    }
    FIELDS_OF(BaseAdPassTask, price)

private:
    int price = 0;
};
using AdPassCoinTask = PricedTask<Counted::Coins>;
using AdPassGemsTask = PricedTask<Counted::Gems>;
REGISTER_KIND(AdPassCoinTask, BaseAdPassTask)
REGISTER_KIND(AdPassGemsTask, BaseAdPassTask)

// A step that was paid for. If its task is finished or gone by then, the step waits until the club has that task anew.
class PaidStep : public PaidGrant {
public:
    PaidStep() = default;
    explicit PaidStep(int taskId) : taskId(taskId) {}
    bool Give() const override { return Ask(&AdPassManager::UpdateTask, taskId); }
    FIELDS(taskId)

private:
    // Only the number is kept, and the task is looked up when the step is given, because the club
    // may have renewed its tasks in between.
    int taskId = 0;
};
REGISTER_KIND(PaidStep, PaidGrant)

// For real money.
class AdPassIAPTask : public BaseAdPassTask {
public:
    std::string SetFindButtonText() const override {
        return Extension::GetIapPriceText(Ask(&IAPManager::GetLocalPrice, productId));
    }
    void OnFindButtonClick() override {
        // No step is counted here; that happens in PaidStep::Give. The empty callback is the one
        // for a failed purchase, which leaves the task unchanged.
        Tell(&IAPManager::PurchaseProduct, productId, std::make_shared<PaidStep>(taskId), CallbackWith<std::string>());
    }
    FIELDS_OF(BaseAdPassTask, productId)

private:
    std::string productId;
};
REGISTER_KIND(AdPassIAPTask, BaseAdPassTask)

}  // namespace

}  // namespace com::brenk::merge_game
