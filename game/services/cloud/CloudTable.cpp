#include "game/services/cloud/CloudTable.h"

#include "game/core/save/PlayerDataConstant.h"

namespace com::brenk::merge_game {

void CloudTable::Document(const std::string& key, std::optional<std::string>& text) {
    Entry(
        key, [&] { return text.value_or(""); }, [&](const std::string& found) { text = found; });
}

void CloudTable::Areas(const std::string& prefix, OrderedMap<int, BoardRecord::CellMap>& areas) {
    for (const std::string& key : Numbered(prefix)) areas[std::atoi(key.c_str() + prefix.size())];
    for (auto& [areaId, cells] : areas) Record(Text(prefix, areaId), cells);
}

void CloudTable::List(const std::string& prefix, std::vector<FieldMap>& list) {
    std::vector<std::string> pieces = Split(list);
    for (size_t i = 0; i < std::max(pieces.size(), Numbered(prefix).size()); ++i) {
        const auto write = [&] { return i < pieces.size() ? pieces[i] : ""; };
        const auto read = [&](const std::string& text) {
            std::vector<FieldMap> more;
            FromText(text, more);
            Append(list, more);
        };
        Entry(Text(prefix, i), write, read);
    }
}

std::vector<std::string> CloudTable::Split(const std::vector<FieldMap>& list) {
    std::string whole = ToText(list);
    if (whole.size() <= PlayerDataConstant::ROW_DATA_LIMIT) return {std::move(whole)};
    std::vector<std::string> pieces;
    std::vector<FieldMap> piece;
    size_t size = 2;  // of the brackets
    for (const FieldMap& one : list) {
        piece.push_back(one);
        size += ToText(one).size() + 1;
        if (size < PlayerDataConstant::ROW_DATA_SAFE_LIMIT) continue;
        pieces.push_back(ToText(std::exchange(piece, {})));
        size = 2;
    }
    if (!piece.empty()) pieces.push_back(ToText(piece));
    return pieces;
}

}  // namespace com::brenk::merge_game
