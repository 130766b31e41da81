#pragma once

#include "game/core/realm/CellConfig.h"

namespace com::brenk::merge_game {

// What every board remembers: its cells, the bubbles over them, the open land, what was made there, and its market. A
// record that builds on it lists these fields among its own, `cellData` first.
class BoardRecord {
public:
    using CellMap = OrderedMap<int, std::shared_ptr<CellConfig>>;
    using JsonText = std::optional<std::string>;  // a JSON document of its owner's, kept unchanged

    OrderedMap<int, CellMap> cellData;
    std::vector<FieldMap> bubbleData;
    OrderedMap<int, OrderedMap<int, bool>> discoveries;  // item id → level → whether its reward was claimed
    OrderedMap<std::string, std::string> otherData;      // small records of anyone's, by key
    JsonText marketData;

    virtual ~BoardRecord() = default;

    void SaveCellData(int areaId, int cellId, std::shared_ptr<CellConfig> config);
    std::shared_ptr<CellConfig> GetCellData(int areaId, int cellId) const;
    virtual void RenumberCells(int, const std::vector<int>&) {}  // if an older game only counted them

    virtual const std::vector<int>& OpenLand() const = 0;
    virtual void AddToUnlockArea(int areaId) = 0;

    // Bubbles, by their slot. A slot that isn't there yet is added at the end.
    void SaveBubbleData(int index, FieldMap fields) { PutInSlot(bubbleData, index, std::move(fields)); }
    void RemoveBubbleData(int index) { RemoveSlot(bubbleData, index); }

    // The record as JSON, in pieces that are joined on their way to the disk. Of the board only the cells that
    // `SaveCellData` has touched are written anew.
    TextPieces ToPieces();

protected:
    virtual std::string AsText() const = 0;  // `ToText(*this)`

    void ForgetText(int areaId) { areaTexts[areaId] = {}; }
    static void PutInSlot(std::vector<FieldMap>& slots, int index, FieldMap fields);
    static void RemoveSlot(std::vector<FieldMap>& slots, int index);

private:
    struct AreaText {
        TextPiece whole;                     // none: something has changed
        OrderedMap<int, std::string> cells;  // empty for those that have changed
    };
    static std::string Write(int areaId, const CellMap& cells, AreaText& text);

    OrderedMap<int, AreaText> areaTexts;
};

}  // namespace com::brenk::merge_game
