#pragma once

#include "game/shop/market/MarketManager.h"

namespace com::brenk::merge_game {

// The market of a live event's isle. What is bought there stays there.
class ActiveEventMarketManager : public MarketManager {
public:
    bool IsFreeChestReady() const override { return true; }

    FIELDS_OF(MarketManager)

protected:
    std::optional<std::string> GetSavedData() const override;
    void SaveData(std::string json) override;
    void TellOfPurchase(const MarketGoods& sold) const override;
    void TellOfReset() const override {}
};

}  // namespace com::brenk::merge_game
