#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The clouds over a locked area.
class CloudAnimation : public Component {
public:
    void StartCloudFadeOutAnimation();
    void StopBlinkingAnimation();
    void HideBlinkingCloud();

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
