#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Lets others play particles without knowing them: those it names, or else its own object's.
class ParticleAnimation : public Component {
public:
    void StartAnimation() {
        if (particleSystem) particleSystem->Restart();
    }
    void StopAnimation() {
        if (particleSystem) particleSystem->Stop();
    }

    void OnActivated() override {
        if (!particleSystem) particleSystem = object.Get<ParticleSystem>();
    }

    FIELDS_OF(Component, particleSystem)
    OPERATIONS(StartAnimation, StopAnimation)

private:
    Ref<ParticleSystem> particleSystem;
};

}  // namespace com::brenk::merge_game
