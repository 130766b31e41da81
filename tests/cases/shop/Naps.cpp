#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/shop/energy/EnergyShopManager.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// The naps of a board that isn't the island's: remembered elsewhere, with two films for each guest.
class GuestNaps : public EnergyShopManager {
public:
    bool IsAdAvailable() const override { return data.adWatchCount < 2; }
    int AdWatchEnergyCount() const override { return 7; }

    FIELDS_OF(EnergyShopManager)

protected:
    std::optional<std::string> GetSavedData() const override { return PlayerPrefbsHelper::GetString(kKey, ""); }
    void SaveData(std::string json) override { PlayerPrefbsHelper::SetString(kKey, std::move(json)); }
    void OnAdWatched() override {
        ++data.adWatchCount;
        Save();
    }

private:
    static constexpr const char* kKey = "GuestNaps";
};
REGISTER(GuestNaps)

}  // namespace
