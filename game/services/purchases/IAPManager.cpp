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

// Waits until the player can see what comes. When the store names no receipt, all are closed, and the list of given
// ones is cleared, unless a payment has begun meanwhile. Agreements stay: one may be paid days after the store reported
// an error.
Routine IAPManager::GiveWhatWaits() {
    co_await Until([] { return !LoadingView::CoversAll(); });
    const PurchaseRecord known = PurchaseRecord::Load();
    known.Save();  // without the repetitions of older games: too long a record can't be kept in the cloud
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

// What can't be given here stays with the store, and the next board asks for it again.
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

// Closes a payment once the player is sure to keep this island and his progress is on disk, which it isn't while a
// lesson runs or the disk is full.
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
