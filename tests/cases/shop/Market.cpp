#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/shop/market/MarketManager.h"
#include "game/shop/market/MarketSlotView.h"
#include "tests/runner/Words.h"

// "note shelf" remembers what lies on the open shelf of the market; "shelf as noted" tells whether it is the same.

using namespace com::brenk::merge_game;

namespace {

// The market of a board that isn't the island's, and remembers it elsewhere.
class GuestMarketManager : public MarketManager {
public:
    bool IsFreeChestReady() const override { return true; }

    FIELDS_OF(MarketManager)

protected:
    std::optional<std::string> GetSavedData() const override {
        const std::string json = PlayerPrefbsHelper::GetString(kKey, "");
        return json.empty() ? std::nullopt : std::optional(json);
    }
    void SaveData(std::string json) override { PlayerPrefbsHelper::SetString(kKey, std::move(json)); }

private:
    static constexpr const char* kKey = "GuestMarket";
};

std::string noted;

std::string Shelf() {
    std::string things;
    for (const auto* slot : Scenes::All<MarketSlotView>())
        if (slot->IsActive()) things += Text(slot->Goods().itemId, "/", slot->Goods().level, " ");
    return things;
}

REGISTER(GuestMarketManager)

const AddWords kMarket({
    .steps = {{"note shelf", [](const Json&) { noted = Shelf(); }}},
    .expectations = {{"shelf as noted",
                      [](const Json& is) { Expect("the shelf", is, !noted.empty() && noted == Shelf()); }}},
});

}  // namespace
