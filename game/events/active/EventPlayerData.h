#pragma once

#include "game/core/realm/BoardRecord.h"

namespace com::brenk::merge_game {

// The saved state of a hut that trades.
struct EventTradingItemDataConfig {
    std::optional<FieldMap> itemData;
    FIELDS(itemData)
};

// What is remembered of the isle in one run of a live event.
class EventPlayerData : public BoardRecord {
public:
    OrderedMap<int, OrderedMap<int, EventTradingItemDataConfig>> eventTradingItemData;  // by chain and level
    std::vector<int> unlockEventArea;
    JsonText eventEnergyShopData;

    const std::vector<int>& OpenLand() const override { return unlockEventArea; }
    void AddToUnlockArea(int areaId) override { AddOnce(unlockEventArea, areaId); }

    FIELDS(cellData, eventTradingItemData, otherData, bubbleData, unlockEventArea, marketData, eventEnergyShopData,
           discoveries)

private:
    std::string AsText() const override { return ToText(*this); }
};

}  // namespace com::brenk::merge_game
