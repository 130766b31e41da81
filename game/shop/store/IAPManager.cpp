/*
 * Answers each request for a price with "None" twice, after a call to NotBuiltYet; a request to
 * purchase makes that call alone.
 */
#include "game/shop/store/IAPManager.h"

namespace com::brenk::merge_game {

std::pair<std::string, std::string> IAPManager::GetLocalPrice(const std::string&) const {
    return NotBuiltYet("IAPManager::GetLocalPrice"), std::pair<std::string, std::string>("None", "None");
}

void IAPManager::PurchaseProduct(const std::string&, CallbackWith<std::string>, CallbackWith<std::string>) {
    NotBuiltYet("IAPManager::PurchaseProduct");
}

}  // namespace com::brenk::merge_game
