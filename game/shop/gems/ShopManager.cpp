/*
 * Fetches the gem shop's packs from Firebase Remote Config at the start, with the configured ones
 * as the default.
 */
#include "game/shop/gems/ShopManager.h"

#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(ShopManager)

void ShopManager::OnStarted() { gemShopConfigs = FirebaseRemoteConfig::GetRemoteData("GemShopConfig", gemShopConfigs); }

}  // namespace com::brenk::merge_game
