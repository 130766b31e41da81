#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/purchases/PaidGrant.h"
#include "outside/Purchases.h"

namespace com::brenk::merge_game {

// Sells what costs real money. Whatever was paid for is given exactly once: PurchaseRecord.h tells how.
class IAPManager : public Manager<IAPManager> {
public:
    // A price and its currency, both "None" for what isn't sold.
    std::pair<std::string, std::string> GetLocalPrice(const std::string& productId) const;
    bool IsSold(const std::string& productId) const;

    // The player pays, and the grant is given; or `onFailed` is called with the product, when he doesn't want to or the
    // store doesn't. While a lesson runs nothing is sold.
    void PurchaseProduct(const std::string& productId, std::shared_ptr<PaidGrant> grant,
                         CallbackWith<std::string> onFailed);

    // Called with the product as soon as the player has got it, however late that is: for windows that show it.
    void RegisterOnPurchase(CallbackWith<std::string> callback) { onPurchase.Add(std::move(callback)); }
    void DeregisterOnPurchase(const CallbackWith<std::string>& callback) { onPurchase.Remove(callback); }

    // Called by each board that begins: what was paid for, but couldn't be given until now, comes.
    void GiveWhatWasPaidFor() { givingWhatWaits.Restart(GiveWhatWaits()); }

    bool IsPaying() const { return isPaying; }
    static int IapPurchaseCount() { return Settings::GetInt(kPurchaseCount); }  // of all times

    FIELDS_OF(Manager<IAPManager>)

private:
    static constexpr const char* kPurchaseCount = "IapPurchaseCountt";

    void OnFailed(const outside::Outcome& outcome, const std::string& agreement);
    void Give(const outside::Receipt& receipt);
    void OnPurchaseSuccess(const std::string& productId);
    Routine GiveWhatWaits();
    Routine Finish(outside::Receipt receipt);

    RoutineRun givingWhatWaits;
    bool isPaying = false;
    int questions = 0;  // to the store, about open receipts, that it has yet to answer
    Listeners<std::string> onPurchase;
};

}  // namespace com::brenk::merge_game
