#include "game/core/realm/BoardRecord.h"

namespace com::brenk::merge_game {

void BoardRecord::SaveCellData(int areaId, int cellId, std::shared_ptr<CellConfig> config) {
    cellData[areaId][cellId] = std::move(config);
    ForgetText(areaId);
}

std::shared_ptr<CellConfig> BoardRecord::GetCellData(int areaId, int cellId) const {
    const CellMap* cells = cellData.Find(areaId);
    return cells ? cells->Get(cellId) : nullptr;
}

void BoardRecord::PutInSlot(std::vector<FieldMap>& slots, int index, FieldMap fields) {
    if (index >= 0 && index < int(slots.size()))
        slots[size_t(index)] = std::move(fields);
    else
        slots.push_back(std::move(fields));
}

void BoardRecord::RemoveSlot(std::vector<FieldMap>& slots, int index) {
    if (index >= 0 && index < int(slots.size())) slots.erase(slots.begin() + index);
}

TextPieces BoardRecord::ToPieces() {
    const auto piece = [](std::string text) { return std::make_shared<const std::string>(std::move(text)); };
    TextPieces pieces{piece("{\"cellData\":{")};
    for (auto& [areaId, cells] : cellData) {
        TextPiece& text = areaTexts[areaId];
        if (!text) text = piece(Text('"', areaId, "\":", ToText(cells)));
        if (pieces.size() > 1) pieces.push_back(piece(","));
        pieces.push_back(text);
    }
    pieces.push_back(piece("},"));

    // All other fields, without the bracket that opens them.
    OrderedMap<int, CellMap> cells;
    std::swap(cells, cellData);
    pieces.push_back(piece(AsText().substr(std::string_view("{\"cellData\":{},").size())));
    std::swap(cells, cellData);
    return pieces;
}

}  // namespace com::brenk::merge_game
