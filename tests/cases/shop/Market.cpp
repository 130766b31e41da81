#include "game/shop/market/MarketSlotView.h"
#include "tests/runner/Words.h"

// "note shelf" remembers what lies on the open shelf of the market; "shelf as noted" tells whether it is the same.

using namespace com::brenk::merge_game;

namespace {

std::string noted;

std::string Shelf() {
    std::string things;
    for (const auto* slot : Scenes::All<MarketSlotView>())
        if (slot->IsActive()) things += Text(slot->Goods().itemId, "/", slot->Goods().level, " ");
    return things;
}

const AddWords kMarket({
    .steps = {{"note shelf", [](const Json&) { noted = Shelf(); }}},
    .expectations = {{"shelf as noted",
                      [](const Json& is) { Expect("the shelf", is, !noted.empty() && noted == Shelf()); }}},
});

}  // namespace
