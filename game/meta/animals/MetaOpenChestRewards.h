#pragma once

#include "game/board/rewards/OpenChestPopup.h"

namespace com::brenk::merge_game {

// One family of the sleepers in a chest: its picture, its name, and how many come.
class MetaOpenChestRewards : public SleepersInChest {
public:
    void SetMetaChestRewards(const AnimalProbabilityConfig& sleepers) override;

    FIELDS_OF(SleepersInChest, rewardImage, rewardTextTitle, rewardTextQuantity)

private:
    Ref<Image> rewardImage;
    Ref<Label> rewardTextTitle;
    Ref<Label> rewardTextQuantity;
};

}  // namespace com::brenk::merge_game
