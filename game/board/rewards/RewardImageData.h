#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

enum class ImageType { None, Energy, Gem, Coin };

// One line of a display of currency rewards.
struct RewardImageData {
    merge_game::ImageType ImageType = merge_game::ImageType::None;
    Ref<GameObject> Object;  // shown while there is such a reward
    Ref<Label> rewardText;
    std::vector<Ref<Image>> rewardImages;
    FIELDS(ImageType, Object, rewardText, rewardImages)
};

}  // namespace com::brenk::merge_game
