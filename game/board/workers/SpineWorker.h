#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The clips of workers at work.
struct WorkerAnimation {
    static constexpr const char* Hammer = "Action Hammer";
    static constexpr const char* Sand = "Action Sand";
};

// The figure of a worker: walks up to an item, is busy there, and goes home.
class SpineWorker : public Component {
public:
    void SetAnimation(const std::string& animationName) { run.Restart(Work(animationName)); }
    void GoHome() { run.Restart(Leave()); }  // and back into its pool

    FIELDS_OF(Component, skeletonAnimation, way, _dustParticles, _leafParticles)

private:
    Routine Work(std::string animationName);
    Routine Leave();
    Wait Walk(const char* clip);
    void ShowParticles(bool isDusty, bool isLeafy);

    Ref<Animator> skeletonAnimation;
    Ref<Animator> way;  // from home, and back
    Ref<ParticleSystem> _dustParticles;
    Ref<ParticleSystem> _leafParticles;
    RoutineRun run;
};

}  // namespace com::brenk::merge_game
