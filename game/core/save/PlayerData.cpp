#include "game/core/save/PlayerData.h"

#include "game/core/save/PlayerDataConstant.h"
#include "game/services/cloud/PlayfabManager.h"

namespace com::brenk::merge_game {

namespace {

using Key = PlayerDataConstant;

// Hands a changed part of the record to the cloud copy. Its text may be written later, so it must be the part itself.
template <class Value> void Queue(const std::string& key, const Value& value) {
    auto* cloud = PlayfabManager::Instance.Get();
    if (!cloud) return;
    if constexpr (std::is_convertible_v<Value, std::string>)
        cloud->SaveData(key, value);
    else
        cloud->SaveWhenSent(key, [&value] { return ToText(value); });
}

void Keep(const char* key, PlayerData::JsonText& document, std::string json) {
    document = std::move(json);
    Queue(key, *document);
}

void Keep(const char* key, PlayerData::FieldMaps& buildings, int id, FieldMap fields) {
    buildings[id] = std::move(fields);
    Queue(key, buildings);
}

void QueueBubbles(const std::vector<FieldMap>& bubbles) {
    Tell(&PlayfabManager::SaveBubbleData, Key::BUBBLE_KEY, bubbles);
}

}  // namespace

// --- The board ---

void PlayerData::SaveCellData(int areaId, int cellId, std::shared_ptr<CellConfig> config) {
    BoardRecord::SaveCellData(areaId, cellId, std::move(config));
    const auto write = [=, this] { return ToText(cellData[areaId]); };
    Tell(&PlayfabManager::SaveWhenSent, Text(Key::AREA_KEY, areaId), write);
}

// A cell's number tells its row and column. Once it told only how many came before it, and so went on below 101 where
// the first row ends.
void PlayerData::RenumberCells(int areaId, const std::vector<int>& cellIds) {
    if (Contains(areasByRow, areaId)) return;
    areasByRow.push_back(areaId);
    constexpr int kSecondRow = 101;
    CellMap* saved = cellData.Find(areaId);
    if (!saved || saved->empty()) return;
    int endOfFirstRow = 0, last = 0;
    for (const int cellId : cellIds)
        if (cellId < kSecondRow) endOfFirstRow = std::max(endOfFirstRow, cellId);
    for (auto& [cellId, config] : *saved) last = std::max(last, cellId);
    if (last <= endOfFirstRow || last >= kSecondRow) return;
    CellMap renumbered;
    for (auto& [count, config] : *saved)
        if (count >= 1 && count <= int(cellIds.size())) renumbered[cellIds[size_t(count) - 1]] = config;
    *saved = std::move(renumbered);
    ForgetText(areaId);
}

void PlayerData::AddToUnlockArea(int areaId) {
    AddOnce(unlockArea, areaId);
    Queue(Key::AREA_UNLOCK_KEY, unlockArea);
}

// --- Buildings ---

void PlayerData::SaveMineData(int id, FieldMap fields) { Keep(Key::MINE_KEY, mineData, id, std::move(fields)); }
void PlayerData::SaveCastleData(int id, FieldMap fields) { Keep(Key::CASTLE_KEY, castleData, id, std::move(fields)); }
void PlayerData::SaveDragonData(int id, FieldMap fields) { Keep(Key::DRAGON_KEY, dragonData, id, std::move(fields)); }

// --- Reward bubbles ---

void PlayerData::SaveBubbleData(int index, FieldMap fields) {
    BoardRecord::SaveBubbleData(index, std::move(fields));
    QueueBubbles(bubbleData);
}

void PlayerData::RemoveBubbleData(int index) {
    BoardRecord::RemoveBubbleData(index);
    QueueBubbles(bubbleData);
}

// --- JSON documents of other features ---

void PlayerData::SaveEnergyShopData(std::string json) {
    Keep(Key::ENERGY_SHOP_DATA_KEY, energyShopData, std::move(json));
}
void PlayerData::SaveMarketData(std::string json) { Keep(Key::MARKET_DATA_KEY, marketData, std::move(json)); }
void PlayerData::SavePiggyBankData(std::string json) { Keep(Key::PIGGY_BANK_DATA_KEY, piggyBankData, std::move(json)); }
void PlayerData::SaveExtraWorkerData(std::string json) {
    Keep(Key::EXTRAWORKER_DATA, extraWorkerData, std::move(json));
}
void PlayerData::SaveIAPOfferData(std::string json) { Keep(Key::IAP_OFFER_DATA, iapOfferDataConfig, std::move(json)); }
void PlayerData::SaveInventoryData(std::string json) { Keep(Key::INVENTORY_DATA, inventoryData, std::move(json)); }

// --- Events ---

void PlayerData::SaveLeaderBoardCurrentLeauge(int league) {
    leaderboardCurrentLeauge = league;
    Queue(Key::LEADERBOARD_LEAUGE_NUM, leaderboardCurrentLeauge);
}

void PlayerData::SaveEventPointObjectData(std::shared_ptr<EventPointDataConfig> token) {
    auto& tokens = passiveEventPoint[token->eventID];
    AddOnce(tokens, std::move(token));
}

void PlayerData::RemoveEventObjectData(const std::shared_ptr<EventPointDataConfig>& token) {
    if (auto* tokens = passiveEventPoint.Find(token->eventID)) std::erase(*tokens, token);
}

void PlayerData::SaveSeasonalEventCloverData(int index, FieldMap fields) {
    PutInSlot(seasonalEventCloverData, index, std::move(fields));
}

void PlayerData::RemoveSeasonalCloveData(int index) { RemoveSlot(seasonalEventCloverData, index); }

void PlayerData::SaveSeasonalEventItemIds(const std::string& eventId,
                                          std::shared_ptr<SeasonalEventSaveDataConfig> config) {
    auto& kept = seasonalEventData[eventId];
    if (config) kept = std::move(config);
    Queue(Key::Seasonal_Event, seasonalEventData);
}

void PlayerData::SaveSeasonalEventItemIds(const std::string& eventId) {
    if (!seasonalEventData.Has(eventId)) seasonalEventData[eventId] = std::make_shared<SeasonalEventSaveDataConfig>();
}

std::vector<std::string> PlayerData::GetSeasonalEventItemIds() const {
    std::vector<std::string> ids;
    for (auto& entry : seasonalEventData) ids.push_back(entry.first);
    return ids;
}

std::shared_ptr<SeasonalEventSaveDataConfig> PlayerData::GetSeasonalEventSaveDataConfig(
    const std::string& eventId) const {
    auto config = seasonalEventData.Get(eventId);
    return config ? config : std::make_shared<SeasonalEventSaveDataConfig>();
}

}  // namespace com::brenk::merge_game
