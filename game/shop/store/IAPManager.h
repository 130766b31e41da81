#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Sells what costs real money, through the store of the device.
class IAPManager : public Manager<IAPManager> {
public:
    // A price and its currency, both "None" while the store can't say.
    std::pair<std::string, std::string> GetLocalPrice(const std::string& productId) const;

    // One of both is called with the product: it was bought, or it wasn't.
    void PurchaseProduct(const std::string& productId, CallbackWith<std::string> onSuccess,
                         CallbackWith<std::string> onFailed);

    FIELDS_OF(Manager<IAPManager>)
};

}  // namespace com::brenk::merge_game
