/*
 * Spreads a player's data over the keys of the cloud copy, and gathers it again by the same walk.
 * Each method hands `Entry` a key with a writer and a reader; which of them runs is left to the
 * derived table. The writer is empty where the device has nothing for a key.
 */
#include "game/services/cloud/CloudTable.h"

#include "game/core/save/PlayerDataConstant.h"

namespace com::brenk::merge_game {

void CloudTable::Document(const std::string& key, std::optional<std::string>& text) {
    // An empty text counts as none, so it gets no writer.
    const bool isThere = text && !text->empty();
    const auto read = [&](const std::string& found) { text = found; };
    Entry(key, isThere ? [text = *text] { return text; } : Write(), read);
}

void CloudTable::Areas(const std::string& prefix, OrderedMap<int, BoardRecord::CellMap>& areas) {
    // Collected before any reader runs, since `areas[id]` may add to the map. With areas 1 and 2
    // here and "Area-3" in the copy, 3 is visited too, without a writer.
    std::vector<int> ids;
    for (const auto& [areaId, cells] : areas) ids.push_back(areaId);
    for (const std::string& key : Numbered(prefix)) AddOnce(ids, std::atoi(key.c_str() + prefix.size()));
    for (const int id : ids) {
        const auto write = [&areas, id] { return areas.Has(id) ? ToText(*areas.Find(id)) : ""; };
        const auto read = [&areas, id](const std::string& text) { FromText(text, areas[id]); };
        Entry(Text(prefix, id), areas.Has(id) ? Write(write) : Write(), read);
    }
}

void CloudTable::List(const std::string& prefix, std::vector<FieldMap>& list) {
    const std::vector<std::string> pieces = Split(list);
    // One piece here and three keys in the copy make three entries, the last two without a writer.
    for (size_t i = 0; i < std::max(pieces.size(), Numbered(prefix).size()); ++i) {
        const auto read = [&](const std::string& text) {
            std::vector<FieldMap> more;
            FromText(text, more);
            Append(list, more);
        };
        Entry(Text(prefix, i), i < pieces.size() ? [piece = pieces[i]] { return piece; } : Write(), read);
    }
}

std::vector<std::string> CloudTable::Numbered(const std::string& prefix) const {
    std::vector<std::string> keys;
    for (const auto& [key, text] : copy)
        if (key.starts_with(prefix)) keys.push_back(key);
    return keys;
}

std::vector<std::string> CloudTable::Split(const std::vector<FieldMap>& list) {
    std::string whole = ToText(list);
    if (whole.size() <= PlayerDataConstant::ROW_DATA_LIMIT) return {std::move(whole)};
    std::vector<std::string> pieces;
    std::vector<FieldMap> piece;
    size_t size = 2;  // of the brackets
    for (const FieldMap& one : list) {
        piece.push_back(one);
        // One more for the comma: maps of 10 and 20 characters bring `size` to 2 + 11 + 21 = 34. A
        // piece closes only after the map that reaches the safe limit, and no map is ever divided.
        size += ToText(one).size() + 1;
        if (size < PlayerDataConstant::ROW_DATA_SAFE_LIMIT) continue;
        pieces.push_back(ToText(std::exchange(piece, {})));
        size = 2;
    }
    if (!piece.empty()) pieces.push_back(ToText(piece));
    return pieces;
}

}  // namespace com::brenk::merge_game
