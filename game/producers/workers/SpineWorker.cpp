/*
 * Plays a worker's animation and switches the particles to match: dust for Hammer, leaves for
 * every other name, Sand included.
 */
#include "game/producers/workers/SpineWorker.h"

namespace com::brenk::merge_game {

REGISTER(SpineWorker)

void SpineWorker::SetAnimation(const std::string& animationName) {
    skeletonAnimation->Play(animationName);
    const bool isHammering = animationName == WorkerAnimation::Hammer;
    _dustParticles->object.SetActive(isHammering);
    _leafParticles->object.SetActive(!isHammering);
}

}  // namespace com::brenk::merge_game
