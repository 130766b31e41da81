#pragma once

#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

struct RewardData;

// One star of a castle: the points that fill it, and what crafting asks for and gives.
struct CastleStarConfig {
    int upgradePoint = 0;
    int energy = 0;  // while this star fills
    std::shared_ptr<RewardData> rewardData;
    FIELDS(upgradePoint, energy, rewardData)
};

// All stars that a castle can have.
struct CastleStarData {
    std::vector<CastleStarConfig> castleStarConfigs;
    FIELDS(castleStarConfigs)
};

// How far a castle has come: its stars, and the points towards the next one.
struct CastleStars {
    std::shared_ptr<CastleStarData> data;
    int starNum = 0;  // so many are full; the last one stays the one that fills
    int currentPoint = 0;

    void Begin(std::shared_ptr<CastleStarData> all);  // with what makes the first star full
    void Bound();                                     // puts a damaged record right
    bool Rise();                                      // to the next star, when the points are enough for it

    const CastleStarConfig& Current() const { return Star(starNum); }
    bool IsMaxLevel() const { return IsLast() && currentPoint >= Current().upgradePoint; }
    int FullStars() const { return starNum + int(IsMaxLevel()); }
    float GetFillAmount() const { return Clamp01(float(currentPoint) / float(std::max(1, Current().upgradePoint))); }
    Rewards GetReward() const;  // a new draw of what its last full star gives

private:
    const CastleStarConfig& Star(int number) const;
    bool IsLast() const { return starNum + 1 >= int(data->castleStarConfigs.size()); }
};

// A row of stars. The one after the full ones fills up.
class StarRow : public Component {
public:
    void Show(const CastleStars& stars);
    void Show(int full, float next = 0);
    void Highlight(bool isOn);  // the one that fills
    Routine Win();              // the next one falls into its place

    FIELDS_OF(Component, fillings)

private:
    std::vector<Ref<Image>> fillings;
    int current = 0;
};

}  // namespace com::brenk::merge_game
