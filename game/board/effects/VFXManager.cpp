/*
 * Plays short effects on cells and at free places, with instances from the object pool. Effects on
 * cells run through one routine of this manager that waits, reports and gives them back; those at
 * free places are given back by the coroutine runner. Clovers fly from place to place and report
 * when they land, and a group of them reports once.
 */
#include "game/board/effects/VFXManager.h"

#include "game/board/cells/BaseCell.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/core/time/CoroutineRunner.h"

namespace com::brenk::merge_game {

REGISTER(VFXManager)

// --- On cells ---

void VFXManager::PlayOn(BaseCell& cell, const Template& particle, Callback onAnimationComplete) {
    DestryParticleObjects({ObjectPool::Spawn(particle, &cell.object)}, std::move(onAnimationComplete));
}

void VFXManager::PlaySpwanParticle(BaseCell& cell, Callback onAnimationComplete, float delay) {
    // The cell may be gone when the delay is over, so it is held by a reference that can be
    // checked.
    const auto play = [=, this, on = Ref<BaseCell>(cell)] {
        if (on) PlayOn(*on, spwanParticle, onAnimationComplete);
    };
    Delay(delay, {this, play});
}

void VFXManager::PlaySpwanParticle(const std::vector<BaseCell*>& cells) {
    Particles particles;
    // The effects of all these cells share one wait and go back to the pool together.
    for (BaseCell* cell : cells) particles.push_back(ObjectPool::Spawn(spwanParticle, &cell->object));
    DestryParticleObjects(std::move(particles), {});
}

void VFXManager::PlayPreSpwanParticle(BaseCell& cell, Callback onAnimationComplete, float delay) {
    // The place is worked out now, one unit above the cell, so the cell isn't needed after the
    // delay.
    const auto play = [=, this, place = cell.Position() + vec3(0, 1, 0)] {
        DestryParticleObjects({ObjectPool::Spawn(preSpwanParticle, &object, place)}, onAnimationComplete);
    };
    Delay(delay, {this, play});
}

void VFXManager::PlaySourceClickParticle(BaseCell& cell, Callback onAnimationComplete) {
    PlayOn(cell, sourceClickParticle, std::move(onAnimationComplete));
}

void VFXManager::PlayChopReadyParticle(BaseCell& cell, Callback onAnimationComplete) {
    if (chopReadyParticle) PlayOn(cell, chopReadyParticle, std::move(onAnimationComplete));
}

void VFXManager::PlayPixirewardParticle(BaseCell& cell) { PlayOn(cell, pixiRwardparticle); }

void VFXManager::DestryParticleObjects(Particles particles, Callback onAnimationComplete) {
    Start(Recycle(std::move(particles), std::move(onAnimationComplete)));
}

Routine VFXManager::Recycle(Particles particles, Callback onAnimationComplete) {
    co_await Seconds(3);
    // The callback comes after the three seconds, before the particles go back to the pool.
    onAnimationComplete();
    for (auto& particle : particles)
        if (particle) ObjectPool::Recycle(*particle);
}

// --- Anywhere ---

void VFXManager::PlayAt(vec3 position, const Template& particle, vec3 rotation) {
    GameObject& made = ObjectPool::Spawn(particle, &object, position, rotation);
    // The wait is tied to the effect itself, which goes back to the pool after two seconds.
    CoroutineRunner::instance().Wait(2, {&made, [&made] { DestroyHealingParticles(made); }});
}

void VFXManager::DestroyHealingParticles(GameObject& particles) { ObjectPool::Recycle(particles); }
void VFXManager::PlayHealingParticles(vec3 position) { PlayAt(position, healingEffect, {-90, 0, 0}); }
void VFXManager::PlayHeartFeedBackParticles(vec3 position) { PlayAt(position, heartFeedbackEffect, vec3(0)); }

// --- Clovers ---

void VFXManager::MetaKeyAnimation(GameObject& start, const std::vector<BaseCell*>& cells, Callback callback) {
    magicCloverAnimationHendler->PlayMagicCloverAnimation(start, cells, std::move(callback));
}

void VFXManager::SeasonalEventCloverAnimation(vec3 start, vec3 end, Callback callback) {
    ObjectPool::Spawn(magicClover, &object, start)
        .Need<MagicCloverAnim>()
        .StartAnimation(start, end, std::move(callback));
}

void VFXManager::MagicCloverAniamtion(vec3 start, vec3 end, int count, Callback callback) {
    // No clover would land to report the end, so the callback comes at once.
    if (count <= 0) return callback();
    Start(LaunchClovers(start, end, count, std::move(callback)));
}

Routine VFXManager::LaunchClovers(vec3 start, vec3 end, int count, Callback callback) {
    const auto aside = [] { return Random::Range(-0.5f, 0.5f); };
    const auto land = [callback, left = count]() mutable {
        // With three clovers the count goes 2, 1, 0, and the last to land calls back, whichever it
        // is.
        if (--left == 0) callback();
    };
    const Callback onLanded{this, land};  // one count for all of them
    for (int i = 0; i < count; ++i) {
        // Each clover starts up to half a unit aside on each axis and 0.2 seconds after the one
        // before, so five of them set out within 0.8 seconds.
        SeasonalEventCloverAnimation(start + vec3(aside(), aside(), aside()), end, onLanded);
        co_await Seconds(0.2f);
    }
}

}  // namespace com::brenk::merge_game
