/*
 * Runs a worker figure's visit as two routines: Work walks it in and starts the clip of its job,
 * Leave walks it out and returns it to the pool. Both use the same run, so a new order replaces
 * the current one.
 */
#include "game/board/workers/SpineWorker.h"

#include "game/core/catalogue/ObjectPool.h"

namespace com::brenk::merge_game {

REGISTER(SpineWorker)

Routine SpineWorker::Work(std::string animationName) {
    ShowParticles(false, false);
    co_await Walk("Arrive");
    // The name was taken by value, as the caller's string may be gone after the wait.
    skeletonAnimation->Play(animationName);
    const bool isHammering = animationName == WorkerAnimation::Hammer;
    // Any clip other than Hammer gets leaves.
    ShowParticles(isHammering, !isHammering);
}

Routine SpineWorker::Leave() {
    ShowParticles(false, false);
    co_await Walk("Leave");
    ObjectPool::Recycle(object);
}

Wait SpineWorker::Walk(const char* clip) {
    skeletonAnimation->Play("Walk");
    way->Play(clip);
    return Seconds(way->LengthOf(clip));
}

void SpineWorker::ShowParticles(bool isDusty, bool isLeafy) {
    _dustParticles->object.SetActive(isDusty);
    _leafParticles->object.SetActive(isLeafy);
}

}  // namespace com::brenk::merge_game
