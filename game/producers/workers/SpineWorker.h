#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What workers do.
struct WorkerAnimation {
    static constexpr const char* Hammer = "Action Hammer";
    static constexpr const char* Sand = "Action Sand";
};

// The figure of a worker, busy on an item.
class SpineWorker : public Component {
public:
    void SetAnimation(const std::string& animationName);

    FIELDS_OF(Component, skeletonAnimation, _dustParticles, _leafParticles)

private:
    Ref<Animator> skeletonAnimation;
    Ref<ParticleSystem> _dustParticles;
    Ref<ParticleSystem> _leafParticles;
};

}  // namespace com::brenk::merge_game
