#pragma once

#include "engine/objects/Component.h"

namespace engine {

// Something that plays by itself, in game time, after the frame's code and tweens have had their turn.
class Animated : public Component {
public:
    virtual void Step(float seconds) = 0;
    static void StepAll();  // once a frame

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component)
};

}  // namespace engine
