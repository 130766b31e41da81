#include "game/services/purchases/IAPManager.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/views/Lessons.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/cloud/PlayfabPlayerStatisticsManager.h"
#include "game/services/purchases/PurchaseRecord.h"

namespace com::brenk::merge_game {

REGISTER(IAPManager)

using outside::Outcome;
using outside::Purchases;
using outside::Receipt;

std::pair<std::string, std::string> IAPManager::GetLocalPrice(const std::string& productId) const {
    const outside::Price price = Purchases::Get().PriceOf(productId);
    if (price.amount.empty()) return {"None", "None"};
    return {price.amount, price.currency};
}

bool IAPManager::IsSold(const std::string& productId) const {
    return !Purchases::Get().PriceOf(productId).amount.empty();
}

// --- Buying ---

void IAPManager::PurchaseProduct(const std::string& productId, std::shared_ptr<PaidGrant> grant,
                                 CallbackWith<std::string> onFailed) {
    if (IsHeldByLesson()) return;
    if (isPaying) return ToastMessageView::Tell("The till is busy");
    auto record = PurchaseRecord::Load();
    const std::string agreement = record.Agree(productId, ToJson(grant));
    const auto fail = [=, this](const Outcome& outcome) {
        OnFailed(outcome, agreement);
        onFailed(productId);
    };
    if (!record.SaveAtOnce()) {
        ToastMessageView::Tell("Progress not saved");
        return fail({Purchases::kCancelled, "the disk is full"});
    }
    isPaying = true;
    Purchases::Get().Buy(productId, {this, [=, this](const Outcome& outcome, const Receipt& receipt) {
                                         isPaying = false;
                                         outcome ? Give(receipt) : fail(outcome);
                                     }});
}

// Who cancels has paid nothing. After any other trouble only the store knows.
void IAPManager::OnFailed(const Outcome& outcome, const std::string& agreement) {
    if (outcome.code != Purchases::kCancelled) {
        ToastMessageView::Tell("The till doesn't answer");
        return GiveWhatWasPaidFor();
    }
    auto record = PurchaseRecord::Load();
    record.Cancel(agreement);
    record.Save();
}

// --- Getting it ---

// The player sees it come. When the store has closed everything, nobody asks any more for what was given; unless
// somebody went to buy meanwhile. What was agreed stays: a payment may go through days after it reported an error.
Routine IAPManager::GiveWhatWaits() {
    co_await Until([] { return !LoadingView::CoversAll(); });
    const PurchaseRecord known = PurchaseRecord::Load();
    known.Save();  // each thing once: what grows without end can't be kept in the cloud
    ++questions;
    const auto give = [=, this, before = ToText(known)](const Outcome& outcome, const std::vector<Receipt>& receipts) {
        const bool isLast = --questions == 0;  // a slower answer may still name what was given and closed meanwhile
        if (!outcome) return;                  // the next board asks again
        for (const Receipt& receipt : receipts) Give(receipt);
        auto record = PurchaseRecord::Load();
        if (!isLast || !receipts.empty() || isPaying || record.given.empty() || ToText(record) != before) return;
        record.given.clear();
        record.Save();
    };
    Purchases::Get().GetUnfinished({this, give});
}

// The store keeps it until it can be given.
void IAPManager::Give(const Receipt& receipt) {
    if (PlayerPrefbsHelper::DropsWrites()) return;  // the game that begins asks for it
    auto record = PurchaseRecord::Load();
    if (!record.IsGiven(receipt.id)) {
        const Agreement* bought = record.Find(receipt.product);
        std::shared_ptr<PaidGrant> grant;
        if (bought) FromJson(bought->grant, grant);
        if (!grant) return Log(Text("it waits for the island that it was bought for: ", receipt.product));
        if (!grant->Give()) return;
        record.Give(*bought, receipt.id);
        record.Save();
        OnPurchaseSuccess(receipt.product);
        onPurchase.Raise(receipt.product);
    }
    Start(Finish(receipt));
}

void IAPManager::OnPurchaseSuccess(const std::string& productId) {
    Tell(&AnalyticsEventManager::LogEvent_IAPData, productId);
    if (AnalyticsEventManager::IsEnableEvent()) {
        constexpr const char* kCount = "IAP_PurchaseRepeat_Count";
        Settings::SetInt(kCount, Settings::GetInt(kCount) + 1);
        Tell(&AnalyticsEventManager::LogEvent_IAP_PurchaseRepeat, Settings::GetInt(kCount));
    }
    Tell(&PlayfabManager::ForceSaveLocalDataToServer);
    Tell(&PlayfabPlayerStatisticsManager::AddPlayerState, PlayerStatisticsNameConstant::IapPurchesCount, 1);
    Settings::SetInt(kPurchaseCount, IapPurchaseCount() + 1);
}

// The store forgets a purchase only once the player's progress is on disk. While a lesson runs it isn't, nor while the
// disk is full. Who takes another island in place of this one gets there what he had paid for here.
Routine IAPManager::Finish(Receipt receipt) {
    constexpr float kSecondsBetweenTries = 10;
    co_await NextFrame();
    co_await Until([] { return !Ask(&PlayfabManager::IsIslandOpen); });
    auto record = PurchaseRecord::Load();
    record.GiveForGood(receipt.id);
    record.Save();
    co_await Until(&PlayerPrefbsHelper::SaveData);
    while (!Settings::Flush()) co_await RealSeconds(kSecondsBetweenTries);
    Purchases::Get().Finish(receipt);
}

}  // namespace com::brenk::merge_game
