#pragma once

#include "game/board/items/BaseAnimationConfig.h"

namespace com::brenk::merge_game {

// Moves its object a little about where it rests, for ever: things breathe, boats rock, clouds drift. Neighbours are
// out of step.
class Sway : public ItemAnimation {
public:
    vec3 move{0};     // how far to each side
    vec3 turn{0};     // in degrees
    vec3 stretch{0};  // in parts of its size
    float seconds = 3;

    void StartAnimation() override { SetEnabled(true); }
    void StopAnimation() override { SetEnabled(false); }
    void OnStarted() override;
    void OnFrame() override;

    FIELDS_OF(ItemAnimation, move, turn, stretch, seconds)

private:
    bool IsSeen() const;

    vec3 position{0}, rotation{0}, scale{1};  // at rest
    float phase = 0;
    bool isInWorld = true;
};

}  // namespace com::brenk::merge_game
