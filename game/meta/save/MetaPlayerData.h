/*
 * Adds to the shared board record what the second island keeps besides, and gives the whole as
 * text through AsText. FIELDS names inherited members, such as cellData, beside those declared
 * here.
 */
#pragma once

#include "game/core/realm/BoardRecord.h"

namespace com::brenk::merge_game {

// All progress on the second island.
class MetaPlayerData : public BoardRecord {
public:
    std::vector<FieldMap> areaUnlockerKeyData;  // keys of homes that lie on the board
    OrderedMap<int, int> inventory;
    std::vector<int> unlockArea;
    // Text within the record: MetaStorageManager alone turns it into its own struct and back.
    JsonText storageData;
    JsonText landmarkData;
    JsonText landmarkStorageData;
    JsonText metaFeedData;

    FIELDS(cellData, discoveries, bubbleData, areaUnlockerKeyData, inventory, otherData, unlockArea, storageData,
           landmarkData, landmarkStorageData, metaFeedData, marketData)

    const std::vector<int>& OpenLand() const override { return unlockArea; }
    // An area that is opened twice is listed once.
    void AddToUnlockArea(int areaId) override { AddOnce(unlockArea, areaId); }

private:
    std::string AsText() const override { return ToText(*this); }
};

}  // namespace com::brenk::merge_game
