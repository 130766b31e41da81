/*
 * Adds buildings, events and the documents of other features to the board that `BoardRecord`
 * keeps, and turns the whole into one text. `DataManager` holds the record, calls one of these
 * operations for a change and then rewrites the stored copy; the operations themselves touch only
 * memory. Parts are kept as maps by id, as lists, or as JSON text.
 */
#pragma once

#include "game/core/realm/BoardRecord.h"
#include "game/core/save/SeasonalEventSaveDataConfig.h"

namespace com::brenk::merge_game {

// All progress of the main game that isn't a plain setting. Each feature owns a part and reads and writes it only
// through the operations below.
class PlayerData : public BoardRecord {
public:
    using FieldMaps = OrderedMap<int, FieldMap>;
    using SeasonalEvents = OrderedMap<std::string, std::shared_ptr<SeasonalEventSaveDataConfig>>;

    // A save replaces the building's whole field map, so a field left out of the new one is gone.
    FieldMaps mineData;
    FieldMaps castleData;
    FieldMaps dragonData;
    OrderedMap<int, Json> passiveEventData;   // progress by event
    OrderedMap<int, Json> passiveEventPoint;  // tokens on the board, by event
    JsonText otherGameSaveRewardBubble;
    // Addressed by index, not by an event's id.
    std::vector<FieldMap> seasonalEventCloverData;
    // The configs are shared pointers: whoever gets a stored one and changes it changes the
    // record.
    SeasonalEvents seasonalEventData;
    std::vector<int> unlockArea;
    JsonText energyShopData;
    JsonText extraWorkerData;
    JsonText iapOfferDataConfig;
    JsonText piggyBankData;
    JsonText inventoryData;
    int leaderboardCurrentLeauge = 0;
    // `RenumberCells` enters an area at its first call and leaves it alone from then on, so this
    // list has to be saved together with the cells.
    std::vector<int> areasByRow;  // whose cells are saved by row and column

    // `cellData`, `bubbleData`, `otherData`, `marketData` and `discoveries` come from
    // `BoardRecord` and are listed with the rest so that one text holds them all. A new field
    // needs its name here to be saved.
    FIELDS(cellData, mineData, castleData, dragonData, bubbleData, passiveEventData, passiveEventPoint, otherData,
           otherGameSaveRewardBubble, seasonalEventCloverData, seasonalEventData, unlockArea, energyShopData,
           marketData, extraWorkerData, iapOfferDataConfig, piggyBankData, inventoryData, leaderboardCurrentLeauge,
           discoveries, areasByRow)

    // The board.
    void RenumberCells(int areaId, const std::vector<int>& cellIds) override;  // if an older game only counted them
    const std::vector<int>& OpenLand() const override { return unlockArea; }
    void AddToUnlockArea(int areaId) override { AddOnce(unlockArea, areaId); }

    // Buildings.
    void SaveMineData(int id, FieldMap fields) { mineData[id] = std::move(fields); }
    void SaveCastleData(int id, FieldMap fields) { castleData[id] = std::move(fields); }
    void SaveDragonData(int id, FieldMap fields) { dragonData[id] = std::move(fields); }
    // Null if nothing is saved under the id. Looking adds no entry, unlike the `[]` of the saves.
    const FieldMap* GetMineData(int id) const { return mineData.Find(id); }
    const FieldMap* GetCastleData(int id) const { return castleData.Find(id); }
    const FieldMap* GetDragonData(int id) const { return dragonData.Find(id); }
    void RemoveMineData(int id) { mineData.Remove(id); }
    void RemoveCastleData(int id) { castleData.Remove(id); }

    // JSON documents of other features.
    void SaveEnergyShopData(std::string json) { energyShopData = std::move(json); }
    void SavePiggyBankData(std::string json) { piggyBankData = std::move(json); }
    void SaveExtraWorkerData(std::string json) { extraWorkerData = std::move(json); }
    void SaveIAPOfferData(std::string json) { iapOfferDataConfig = std::move(json); }
    void SaveInventoryData(std::string json) { inventoryData = std::move(json); }
    void SaveOtherGameSaveReward(std::string json) { otherGameSaveRewardBubble = std::move(json); }
    const JsonText& GetEnergyShopData() const { return energyShopData; }
    const JsonText& GetPiggyBankData() const { return piggyBankData; }
    const JsonText& GetExtraWorkerData() const { return extraWorkerData; }
    const JsonText& GetIAPOfferData() const { return iapOfferDataConfig; }
    const JsonText& GetInventoryData() const { return inventoryData; }
    const JsonText& GetOtherGameSaveReward() const { return otherGameSaveRewardBubble; }

    // Events.
    void SaveLeaderBoardCurrentLeauge(int league) { leaderboardCurrentLeauge = league; }
    int GetLeaderBoardCurrentLeauge() const { return leaderboardCurrentLeauge; }
    // An event's progress and its tokens lie in separate maps; removing one leaves the other.
    void SavePassiveEventData(int eventId, Json progress) { passiveEventData[eventId] = std::move(progress); }
    void RemovePassiveEventData(int eventId) { passiveEventData.Remove(eventId); }
    void SaveEventPointObjectData(int eventId, Json tokens) { passiveEventPoint[eventId] = std::move(tokens); }
    void RemoveEventObjectData(int eventId) { passiveEventPoint.Remove(eventId); }
    // A change made through this reference is in the record at once, but reaches the store only
    // when the record is next rewritten.
    std::vector<FieldMap>& GetSeasonalEventPointObjectData() { return seasonalEventCloverData; }
    void SaveSeasonalEventCloverData(int index, FieldMap fields);
    void RemoveSeasonalCloveData(int index);
    void SaveSeasonalEventItemIds(const std::string& eventId, std::shared_ptr<SeasonalEventSaveDataConfig> config);
    void SaveSeasonalEventItemIds(const std::string& eventId);
    void RemoveSeanalEventItemId(const std::string& eventId) { seasonalEventData.Remove(eventId); }
    std::vector<std::string> GetSeasonalEventItemIds() const;
    std::shared_ptr<SeasonalEventSaveDataConfig> GetSeasonalEventSaveDataConfig(const std::string& eventId) const;

private:
    // In the base class `*this` would be only the board's part, so the class with the full field
    // list makes the text.
    std::string AsText() const override;
};

}  // namespace com::brenk::merge_game
