#pragma once

#include "game/board/rewards/OpenChestPopup.h"

namespace com::brenk::merge_game {

// With its picture and name.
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
