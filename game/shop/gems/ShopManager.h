#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// A pack of gems that is sold for money, perhaps with other things.
struct GemShopConfig {
    std::string productId;
    int coinValue = 0;
    int gemValue = 0;
    int energyValue = 0;
    int imageIndex = 0;
    bool isBigSlot = false;
    FIELDS(productId, coinValue, gemValue, energyValue, imageIndex, isBigSlot)
};

// The picture on a pack.
struct GemShopUIConfig {
    Picture sprite;
    vec2 imageSize{0};
    FIELDS(sprite, imageSize)
};

// What the gem shop sells.
class ShopManager : public Manager<ShopManager> {
public:
    const std::vector<GemShopConfig>& GetShopConfig() const { return gemShopConfigs; }
    GemShopUIConfig GetUIConfig(int index) const { return gemShopUIConfigs.Get(index, defaultUIConfig); }

    void OnStarted() override;

    FIELDS_OF(Manager<ShopManager>, gemShopConfigs, gemShopUIConfigs, defaultUIConfig)

private:
    std::vector<GemShopConfig> gemShopConfigs;
    OrderedMap<int, GemShopUIConfig> gemShopUIConfigs;
    GemShopUIConfig defaultUIConfig;
};

}  // namespace com::brenk::merge_game
