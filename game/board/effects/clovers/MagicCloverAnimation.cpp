/*
 * Sends clovers in arcs to places on the board and plays the healing effect where each one lands.
 * One path copies a flight object, spreads its clovers wave by wave and destroys the copy after
 * telling the caller. The other moves a single pooled object and recycles it. Both run as routines
 * over several frames, so they carry positions and callbacks by value.
 */
#include "game/board/effects/clovers/MagicCloverAnimation.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/BaseCell.h"
#include "game/board/effects/VFXManager.h"
#include "game/core/catalogue/ObjectPool.h"

namespace com::brenk::merge_game {

REGISTER(MagicCloverAnimation)
REGISTER(MagicCloverAnimationHendler)
REGISTER(MagicCloverAnim)

namespace {
void PlayHealing(vec3 position) { VFXManager::Instance->PlayHealingParticles(position); }
}  // namespace

// --- To many cells ---

void MagicCloverAnimationHendler::PlayMagicCloverAnimation(GameObject& startCell,
                                                           const std::vector<BaseCell*>& endcells,
                                                           Callback onFinished) {
    auto* flight = _magicCloverAnimationPrefab.Copy(&object).Get<MagicCloverAnimation>();
    // Captured by value, since this runs after the method has returned. The caller is told before
    // the copy goes.
    const auto finish = [=] {
        onFinished();
        flight->object.Destroy();
    };
    flight->PlayMagicCloverAnimation(startCell, endcells, {flight, finish});
}

void MagicCloverAnimation::PlayMagicCloverAnimation(GameObject& startCell, const std::vector<BaseCell*>& endCells,
                                                    Callback onFinished) {
    std::vector<Target> targets;
    for (BaseCell* cell : endCells) targets.push_back({cell, cell->Position()});
    Start(FlyAll(startCell.Position(), std::move(targets), std::move(onFinished)));
}

// Waves of 1, 2, 4, 8 ... cells; the last one takes what is left. Each cell is reached from one of the wave before.
Routine MagicCloverAnimation::FlyAll(vec3 start, std::vector<Target> targets, Callback onFinished) {
    std::vector<RoutineRun> flights;
    size_t before = 0, first = 0;  // where the wave before begins, and this one
    for (size_t size = 1; first < targets.size(); before = first, first += size, size *= 2) {
        for (size_t j = 0; j < size && first + j < targets.size(); ++j) {
            const Target& target = targets[first + j];
            // Halving `j` gives each earlier cell up to two followers: with `before` 1 and `first`
            // 3, `j` 2 is target 5 and starts from target 2.
            flights.push_back(Start(FlyOne(first == 0 ? start : targets[before + j / 2].place, target)));
            Tell(&CameraMovement::SetCameraPosition, target.place, {});
        }
        // The next wave waits for one flight time, so seven cells take three waves, 1.5 s at the
        // default.
        co_await Seconds(_animationTime);
    }
    for (const RoutineRun& flight : flights)
        if (flight) co_await Ended(flight);
    co_await NextFrame();
    onFinished();
}

Routine MagicCloverAnimation::FlyOne(vec3 from, Target target) {
    // The curve bends towards this point without reaching it: an offset of 2 lifts the clover by 1
    // halfway.
    const vec3 middle = (from + target.place) / 2.f + midPointOffset;
    GameObject& clover = animationObject.Copy(&object);
    co_await Progress(_animationTime,
                      [&](float t) { clover.SetPosition(Bezier(from, middle, target.place, Clamp01(t))); });
    if (target.cell) {
        target.cell->TmpLock = false;
        target.cell->SetCellGraphics();
    }
    PlayHealing(target.place);
    clover.SetActive(false);
}

// --- Alone ---

void MagicCloverAnim::StartAnimation(vec3 start, vec3 end, Callback onAnimationComplete) {
    TrailObject->SetActive(true);
    Start(Fly(start, end, std::move(onAnimationComplete)));
}

Routine MagicCloverAnim::Fly(vec3 start, vec3 end, Callback onAnimationComplete) {
    const Curve lift = Random::Pick(bellCurve), sway = Random::Pick(XbellCurve);
    vec3 target = end;
    const auto fly = [&](float t) {
        const float way = moveCurve(t);
        // A lift between 0 and 1 is squared, so 0.5 counts as 0.25, and a negative one becomes 0.
        target = end + vec3(sway(t) * Clamp01(way), lift(t) * Clamp01(lift(t)), 0);
        object.SetPosition(Blend(start, target, way));
        object.SetLocalScale(vec3(0.5f + 0.5f * scaleCurve(t)));
    };
    co_await Progress(std::max(glm::distance(start, end) / speed, 0.001f), fly);
    PlayHealing(target);
    TrailObject->SetActive(false);
    onAnimationComplete();
    // Comes last, because the pool may hand the object out again from here on.
    ObjectPool::Recycle(object);
}

}  // namespace com::brenk::merge_game
