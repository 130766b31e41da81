#pragma once

#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

// What is remembered of a board that content made.
struct GuestRecord : BoardRecord {
    std::vector<int> openLand;

    const std::vector<int>& OpenLand() const override { return openLand; }
    void AddToUnlockArea(int areaId) override { AddOnce(openLand, areaId); }

    FIELDS(cellData, bubbleData, openLand, discoveries, otherData, marketData)

private:
    std::string AsText() const override { return ToText(*this); }
};

// Makes its scene an island of its own, without a class of its own: it stands on the scene's root and keeps what is
// done there under `key`. Energy and levels are its own as far as content gives it some; else energy is the main
// island's, and nobody rises in level.
class GuestRealm : public Component, public Realm {
public:
    void OnCreated() override;
    void OnDestroyed() override;

    BoardRecord& Board() override { return record; }
    std::string SaveKey() const override { return key; }
    CurrencyTimeBase& OwnEnergy() override;
    XP* OwnExperience() override { return xP.get(); }
    const UnlockRewardsConfig* RewardOfLevel(int) override { return &reward; }

    FIELDS_OF(Component, key, energy, xP, reward)

private:
    std::string key;
    std::shared_ptr<CurrencyTimeBase> energy;
    std::shared_ptr<XP> xP;
    UnlockRewardsConfig reward;  // for each level
    GuestRecord record;
    std::optional<Visit> visit;
};

}  // namespace com::brenk::merge_game
