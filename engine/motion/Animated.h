#pragma once

#include "engine/objects/Component.h"

namespace engine {

// Something that plays by itself, in game time, after the frame's code and tweens have had their turn.
class Animated : public Component {
public:
    virtual void Step(float seconds) = 0;
    static void StepAll();  // once a frame

    void OnActivated() override { Wake(); }
    void OnDeactivated() override { Rest(); }

    FIELDS_OF(Component)

protected:
    void Wake();
    void Rest();  // nothing moves until it is woken: it isn't stepped

private:
    bool isAwake = false;
};

}  // namespace engine
