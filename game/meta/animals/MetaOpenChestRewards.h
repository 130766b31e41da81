#pragma once

#include "game/board/rewards/AnimalCategory.h"

namespace com::brenk::merge_game {

// A family in a window about a blanket: how many of it sleep there.
class MetaOpenChestRewards : public Component {
public:
    void SetMetaChestRewards(const AnimalProbabilityConfig& sleepers);

    FIELDS_OF(Component, rewardImage, rewardTextTitle, rewardTextQuantity)

private:
    Ref<Image> rewardImage;
    Ref<Label> rewardTextTitle;
    Ref<Label> rewardTextQuantity;
};

}  // namespace com::brenk::merge_game
