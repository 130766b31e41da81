#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "tests/runner/Words.h"

// Boards that aren't the island's: what is played there is remembered elsewhere.

using namespace com::brenk::merge_game;

namespace {

struct GuestRecord : BoardRecord {
    std::vector<int> openLand;

    const std::vector<int>& OpenLand() const override { return openLand; }
    void AddToUnlockArea(int areaId) override { AddOnce(openLand, areaId); }

    FIELDS(cellData, bubbleData, openLand, discoveries, marketData)

private:
    std::string AsText() const override { return ToText(*this); }
};

// A board with energy of its own where nobody rises in level, or one with levels of its own and the island's energy: as
// content gives it `energy` or `xP`.
class GuestRealm : public Component, public Realm {
public:
    void OnCreated() override {
        visit.emplace(*this);
        FromText(PlayerPrefbsHelper::GetString(SaveKey(), ""), record);
        if (energy) energy->Init();
        if (xP) xP->Init(), xP->level->Init();
    }
    void OnDestroyed() override {
        for (Currency* own : std::initializer_list<Currency*>{energy.get(), xP.get(), xP ? xP->level.get() : nullptr})
            if (own) own->OnDestroyed();
    }

    BoardRecord& Board() override { return record; }
    std::string SaveKey() const override { return "Guest"; }
    CurrencyTimeBase& OwnEnergy() override { return energy ? *energy : DataManager::Energy(); }
    XP* OwnExperience() override { return xP.get(); }
    const UnlockRewardsConfig* RewardOfLevel(int) override { return &reward; }

    FIELDS_OF(Component, energy, xP, reward)

private:
    std::shared_ptr<CurrencyTimeBase> energy;
    std::shared_ptr<XP> xP;
    UnlockRewardsConfig reward;  // for each level
    GuestRecord record;
    std::optional<Visit> visit;
};
REGISTER(GuestRealm)

void ExpectIslandUntouched(const Json&) {
    const PlayerData& island = DataManager::PlayerData();
    if (!island.cellData.empty() || !island.bubbleData.empty() || !island.unlockArea.empty() ||
        !island.discoveries.empty())
        Differs("the island's record", "nothing", ToText(island));
}

const AddWords kGuest({.expectations = {{"island untouched", ExpectIslandUntouched}}});

}  // namespace
