#pragma once

#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

class ConformationPopup;

// A landmark on a hill of the second island. Which one stands there is up to the player, as soon as he has another.
class MetaLandmarkItem : public Component {
public:
    RewardConfig Standing() const;  // as it is remembered
    void Show(const RewardConfig& landmark);
    void Keep(const RewardConfig& landmark);  // the other one goes into store

    void OnStarted() override;
    void OnChangeButtonclick();

    FIELDS_OF(Component, localLandmarkData, changeLandmarkPopup)
    OPERATIONS(OnChangeButtonclick)

private:
    // Which landmark was chosen for each hill.
    struct MetaLandmarkDataConfig {
        OrderedMap<int, RewardConfig> landmarkData;
        FIELDS(landmarkData)

        static MetaLandmarkDataConfig Saved();
    };

    int AreaId() const;
    bool IsAsleep() const;
    void OnTap();
    void SetMaterial();
    Routine StandUp();

    RewardConfig localLandmarkData;  // that stands there at first
    Ref<ConformationPopup> changeLandmarkPopup;
    Ref<GameObject> landmarkSpriteGO;
};

}  // namespace com::brenk::merge_game
