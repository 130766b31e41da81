#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

bool IAPOfferManager::ShowCoinOneTimeOffer() { return NotBuiltYet("IAPOfferManager::ShowCoinOneTimeOffer"), false; }

bool IAPOfferManager::ShowGemOneTimeOffer() { return NotBuiltYet("IAPOfferManager::ShowGemOneTimeOffer"), false; }

bool IAPOfferManager::ShowEnergyOneTimeOffer() { return NotBuiltYet("IAPOfferManager::ShowEnergyOneTimeOffer"), false; }

void IAPOfferManager::ShowIAPOffer(int, Callback) { NotBuiltYet("IAPOfferManager::ShowIAPOffer"); }

}  // namespace com::brenk::merge_game
