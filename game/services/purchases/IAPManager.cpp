#include "game/services/purchases/IAPManager.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/views/Lessons.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/cloud/PlayfabPlayerStatisticsManager.h"

namespace com::brenk::merge_game {

REGISTER(IAPManager)

using outside::Outcome;
using outside::Purchases;
using outside::Receipt;

namespace {

// What somebody is paying for, or has paid for without getting it yet.
struct Agreement {
    std::string productId;
    Json grant;  // of a kind that perhaps only a newer game knows
    FIELDS(productId, grant)
};

// What has to be known until each purchase is over. It changes together with the progress that a grant changes, so
// either both are on disk, or none.
struct PurchaseRecord {
    std::vector<Agreement> agreed;
    std::vector<std::string> given;  // receipts whose grant was given, but which the store hasn't closed yet
    FIELDS(agreed, given)

    static PurchaseRecord Load() {
        PurchaseRecord record;
        FromText(PlayerPrefbsHelper::GetString(kKey, ""), record);
        return record;
    }
    void Save() const {
        if (agreed.empty() && given.empty()) return PlayerPrefbsHelper::DeleteKey(kKey);
        PlayerPrefbsHelper::SetString(kKey, ToText(*this));
    }
    // Before somebody pays it must be there, whatever happens next: whether it is.
    bool SaveAtOnce() const {
        PlayerPrefbsHelper::SetStringAnyway(kKey, ToText(*this));
        return Settings::Flush();
    }

    // The latest one: those before it wait for an answer that may never come.
    auto Find(const std::string& productId) {
        const auto latest = std::find_if(agreed.rbegin(), agreed.rend(),
                                         [&](const Agreement& one) { return one.productId == productId; });
        return latest == agreed.rend() ? agreed.end() : latest.base() - 1;
    }

private:
    static constexpr const char* kKey = PlayerPrefbsHelper::PURCHASE_RECORD;
};

}  // namespace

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
    constexpr size_t kMostAgreed = 30;
    auto record = PurchaseRecord::Load();
    if (record.agreed.size() >= kMostAgreed) record.agreed.erase(record.agreed.begin());
    record.agreed.push_back({productId, ToJson(grant)});
    if (!record.SaveAtOnce()) {
        ToastMessageView::Tell("Progress not saved");
        return OnAnswer({Purchases::kCancelled, "the disk is full"}, {{}, productId}, onFailed);
    }
    isPaying = true;
    Purchases::Get().Buy(productId, {this, [=, this](const Outcome& outcome, const Receipt& receipt) {
                                         isPaying = false;
                                         OnAnswer(outcome, outcome ? receipt : Receipt{{}, productId}, onFailed);
                                     }});
}

// Who cancels has paid nothing. After any other trouble only the store knows.
void IAPManager::OnAnswer(const Outcome& outcome, const Receipt& receipt, CallbackWith<std::string> onFailed) {
    if (outcome) return Give(receipt);
    if (outcome.code == Purchases::kCancelled) {
        auto record = PurchaseRecord::Load();
        if (const auto cancelled = record.Find(receipt.product); cancelled != record.agreed.end())
            record.agreed.erase(cancelled);
        record.Save();
    } else {
        ToastMessageView::Tell("The till doesn't answer");
        GiveWhatWasPaidFor();
    }
    onFailed(receipt.product);
}

// --- Getting it ---

// The player sees it come. When the store has closed everything, nobody asks any more for what was given; unless
// somebody went to buy meanwhile. What was agreed stays: a payment may go through days after it reported an error.
Routine IAPManager::GiveWhatWaits() {
    co_await Until([] { return !LoadingView::CoversAll(); });
    const std::string before = ToText(PurchaseRecord::Load());
    const auto give = [=, this](const Outcome& outcome, const std::vector<Receipt>& receipts) {
        if (!outcome) return;  // the next board asks again
        for (const Receipt& receipt : receipts) Give(receipt);
        auto record = PurchaseRecord::Load();
        if (!receipts.empty() || isPaying || record.given.empty() || ToText(record) != before) return;
        record.given.clear();
        record.Save();
    };
    Purchases::Get().GetUnfinished({this, give});
}

void IAPManager::Give(const Receipt& receipt) {
    auto record = PurchaseRecord::Load();
    if (!Contains(record.given, receipt.id)) {
        const auto bought = record.Find(receipt.product);
        std::shared_ptr<PaidGrant> grant;
        if (bought != record.agreed.end()) FromJson(bought->grant, grant);
        if (!grant) return Log(Text("it waits for the island that it was bought for: ", receipt.product));
        if (!grant->Give()) return;
        record.agreed.erase(bought);
        record.given.push_back(receipt.id);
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
// disk is full.
Routine IAPManager::Finish(Receipt receipt) {
    constexpr float kSecondsBetweenTries = 10;
    co_await NextFrame();
    co_await Until(&PlayerPrefbsHelper::SaveData);
    while (!Settings::Flush()) co_await RealSeconds(kSecondsBetweenTries);
    Purchases::Get().Finish(receipt);
}

}  // namespace com::brenk::merge_game
