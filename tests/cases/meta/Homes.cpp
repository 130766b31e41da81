#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/meta/homes/MetaAreaUnlockerKey.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// "a key" is the first one that hovers over the Snoring Island.
std::optional<vec2> KeyOnScreen(const Json& place) {
    const auto* key = place.Text() == "a key" ? Scenes::First<MetaAreaUnlockerKey>() : nullptr;
    return key ? player::MiddleOf(key->object) : std::nullopt;
}

// How many of a chain there are on the whole board, by level: { "MossBalls": [3, 0, 1] }
void ExpectSoMany(const Json& chains) {
    for (const auto& [chain, counts] : chains.AsMap()) {
        std::vector<int> found(counts.AsList().size());
        for (const BaseItem* item : AreaManager::Instance->GetAllItems())
            if (item->MyItemID() == ChainOf(chain)) ++found.at(size_t(item->Level()));
        Expect(chain, counts, ToJson(found));
    }
}

const AddWords kHomes({.expectations = {{"so many", ExpectSoMany}}, .places = {KeyOnScreen}});

}  // namespace
