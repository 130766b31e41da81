/*
 * Holds a board's state and turns it into JSON without rewriting what hasn't changed. SaveCellData
 * marks one cell and its area as stale; ToPieces then has Write renew only the empty cell texts
 * and reuses the pieces of untouched areas. Code that changes a cell without SaveCellData must
 * call ForgetText, or the old text is saved again.
 */
#include "game/core/realm/BoardRecord.h"

namespace com::brenk::merge_game {

void BoardRecord::SaveCellData(int areaId, int cellId, std::shared_ptr<CellConfig> config) {
    cellData[areaId][cellId] = std::move(config);
    AreaText& text = areaTexts[areaId];
    text.whole = nullptr;
    text.cells[cellId].clear();
}

std::shared_ptr<CellConfig> BoardRecord::GetCellData(int areaId, int cellId) const {
    const CellMap* cells = cellData.Find(areaId);
    return cells ? cells->Get(cellId) : nullptr;
}

void BoardRecord::PutInSlot(std::vector<FieldMap>& slots, int index, FieldMap fields) {
    // An index outside the list adds at the end: with three slots, index 7 lands in slot 3.
    if (index >= 0 && index < int(slots.size()))
        slots[size_t(index)] = std::move(fields);
    else
        slots.push_back(std::move(fields));
}

void BoardRecord::RemoveSlot(std::vector<FieldMap>& slots, int index) {
    // Later slots move down by one, so indexes kept for them must follow.
    if (index >= 0 && index < int(slots.size())) slots.erase(slots.begin() + index);
}

namespace {
TextPiece Piece(std::string text) { return std::make_shared<const std::string>(std::move(text)); }
}  // namespace

std::string BoardRecord::Write(int areaId, const CellMap& cells, AreaText& text) {
    std::string whole = Text('"', areaId, "\":{");
    for (const auto& [cellId, config] : cells) {
        std::string& cell = text.cells[cellId];
        if (cell.empty()) cell = Text('"', cellId, "\":", ToText(config));
        // Only right after the opening bracket is there no comma; a cell's text never holds its
        // own.
        if (whole.back() != '{') whole += ',';
        whole += cell;
    }
    return whole + '}';
}

// An area's piece begins with the comma or the opening that stands before it: as pieces of their own, those would cost
// time on a large board.
TextPieces BoardRecord::ToPieces() {
    constexpr std::string_view kFirst = "{\"cellData\":{", kNext = ",";
    TextPieces pieces;
    pieces.reserve(cellData.size() + 2);
    for (const auto& [areaId, cells] : cellData) {
        const std::string_view before = pieces.empty() ? kFirst : kNext;
        AreaText& text = areaTexts[areaId];
        // An area also needs a new piece when its place changes: one that was second and is now
        // first must begin with the opening instead of a comma. Its cell texts are still reused.
        if (!text.whole || !text.whole->starts_with(before))
            text.whole = Piece(Text(before, Write(areaId, cells, text)));
        pieces.push_back(text.whole);
    }
    if (pieces.empty()) pieces.push_back(Piece(std::string(kFirst)));

    // All other fields, from the bracket that ends the cells.
    OrderedMap<int, CellMap> cells;
    // With the cells swapped out, AsText writes an empty map and doesn't spend time on the board.
    std::swap(cells, cellData);
    // Cuts off the opening already written, leaving the text from "}," onwards. This holds only
    // while cellData is the first field of the record.
    pieces.push_back(Piece(AsText().substr(std::string_view("{\"cellData\":{").size())));
    std::swap(cells, cellData);
    return pieces;
}

}  // namespace com::brenk::merge_game
