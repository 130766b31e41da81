/*
 * Moves cells that were merely counted to row-and-column numbers, and keeps the seasonal events'
 * configs. The operations here work on the record in memory; `DataManager::Change` rewrites the
 * stored one after an operation.
 */
#include "game/core/save/PlayerData.h"

namespace com::brenk::merge_game {

// A cell's number tells its row and column: the second row begins with 101. Older games only counted the cells, so
// their numbers go on below 101 where the first row ends.
void PlayerData::RenumberCells(int areaId, const std::vector<int>& cellIds) {
    if (Contains(areasByRow, areaId)) return;
    // Marked before the checks, so an area without saved cells is done too, and cells saved later
    // by row aren't taken for counted ones.
    areasByRow.push_back(areaId);
    constexpr int kSecondRow = 101;
    CellMap* saved = cellData.Find(areaId);
    if (!saved || saved->empty()) return;
    int endOfFirstRow = 0, last = 0;
    for (const int cellId : cellIds)
        if (cellId < kSecondRow) endOfFirstRow = std::max(endOfFirstRow, cellId);
    for (auto& [cellId, config] : *saved) last = std::max(last, cellId);
    // If the first row ends at 20, a last of 18 reads the same both ways, 105 is by row already,
    // and 35 was counted.
    if (last <= endOfFirstRow || last >= kSecondRow) return;
    // `cellIds` must be in counting order: count 21 then becomes `cellIds[20]`, here 101. Counts
    // beyond the list are dropped.
    CellMap renumbered;
    for (auto& [count, config] : *saved)
        if (count >= 1 && count <= int(cellIds.size())) renumbered[cellIds[size_t(count) - 1]] = config;
    *saved = std::move(renumbered);
    ForgetText(areaId);
}

void PlayerData::SaveSeasonalEventCloverData(int index, FieldMap fields) {
    PutInSlot(seasonalEventCloverData, index, std::move(fields));
}

void PlayerData::RemoveSeasonalCloveData(int index) { RemoveSlot(seasonalEventCloverData, index); }

void PlayerData::SaveSeasonalEventItemIds(const std::string& eventId,
                                          std::shared_ptr<SeasonalEventSaveDataConfig> config) {
    // Creates the entry even for a null `config`, so the id gets listed; null replaces nothing.
    auto& kept = seasonalEventData[eventId];
    if (config) kept = std::move(config);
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
    // An unknown id, or one without a config, gets a fresh default that isn't in the record until
    // it is saved.
    auto config = seasonalEventData.Get(eventId);
    return config ? config : std::make_shared<SeasonalEventSaveDataConfig>();
}

std::string PlayerData::AsText() const { return ToText(*this); }

}  // namespace com::brenk::merge_game
