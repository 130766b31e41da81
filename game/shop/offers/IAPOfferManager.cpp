#include "game/shop/offers/IAPOfferManager.h"

#include "game/core/save/DataManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(IAPOfferManager)

bool IAPOfferManager::IsStarterOfferEnd() const { return Contains(completedOffeID, kStarterOffer); }

bool IAPOfferManager::IsActivePermanentOffer() const {
    return DataManager::Level().Value() >= 6 && FirebaseRemoteConfig::IsFeatureEnable("permanentOfferEnable");
}

bool IAPOfferManager::IsDecoyOfferEnable() const { return DataManager::Level().Value() > 4; }

bool IAPOfferManager::ShowCoinOneTimeOffer() { return NotBuiltYet("IAPOfferManager::ShowCoinOneTimeOffer"), false; }

bool IAPOfferManager::ShowGemOneTimeOffer() { return NotBuiltYet("IAPOfferManager::ShowGemOneTimeOffer"), false; }

bool IAPOfferManager::ShowEnergyOneTimeOffer() { return NotBuiltYet("IAPOfferManager::ShowEnergyOneTimeOffer"), false; }

void IAPOfferManager::ShowIAPOffer(int, Callback) { NotBuiltYet("IAPOfferManager::ShowIAPOffer"); }

}  // namespace com::brenk::merge_game
