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
void PlayHealing(vec3 position) {
    if (auto* effects = VFXManager::Instance.Get()) effects->PlayHealingParticles(position);
}
}  // namespace

// --- To many cells ---

void MagicCloverAnimationHendler::PlayMagicCloverAnimation(GameObject& startCell,
                                                           const std::vector<BaseCell*>& endcells,
                                                           Callback onFinished) {
    auto* flight = _magicCloverAnimationPrefab.Copy(&object).Get<MagicCloverAnimation>();
    const auto finish = [=] {
        onFinished();
        flight->object.Destroy();
    };
    flight->PlayMagicCloverAnimation(startCell, {endcells.begin(), endcells.end()}, {flight, finish});
}

void MagicCloverAnimation::PlayMagicCloverAnimation(GameObject& startCell, std::vector<Ref<BaseCell>> endCells,
                                                    Callback onFinished) {
    Start(FlyAll(startCell, std::move(endCells), std::move(onFinished)));
}

// Waves of 1, 2, 4, 8 ... cells; the last one takes what is left. Each cell is reached from one of the wave before.
Routine MagicCloverAnimation::FlyAll(Ref<GameObject> startCell, std::vector<Ref<BaseCell>> endCells,
                                     Callback onFinished) {
    std::vector<RoutineRun> flights;
    size_t before = 0, first = 0;  // where the wave before begins, and this one
    for (size_t size = 1; first < endCells.size(); before = first, first += size, size *= 2) {
        for (size_t j = 0; j < size && first + j < endCells.size(); ++j) {
            const auto& target = endCells[first + j];
            const vec3 from = first == 0 ? startCell->Position() : endCells[before + j / 2]->Position();
            flights.push_back(Start(FlyOne({animationObject.CopyInactive(&object), from, target})));
            if (auto* camera = CameraMovement::Instance.Get()) camera->SetCameraPosition(target->Position());
        }
        co_await Seconds(_animationTime);
    }
    for (const RoutineRun& flight : flights)
        if (flight) co_await Ended(flight);
    co_await NextFrame();
    onFinished();
}

Routine MagicCloverAnimation::FlyOne(Flight flight) {
    const vec3 end = flight.to->Position(), middle = (flight.from + end) / 2.f + midPointOffset;
    flight.clover->SetActive(true);
    const auto fly = [&](float t) { flight.clover->SetPosition(Bezier(flight.from, middle, end, Clamp01(t))); };
    co_await Progress(_animationTime, fly);
    flight.to->TmpLock = false;
    flight.to->SetCellGraphics();
    PlayHealing(end);
    flight.clover->SetActive(false);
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
        target = end + vec3(sway(t) * Clamp01(way), lift(t) * Clamp01(lift(t)), 0);
        object.SetPosition(Blend(start, target, way));
        object.SetLocalScale(vec3(0.5f + 0.5f * scaleCurve(t)));
    };
    co_await Progress(std::max(glm::distance(start, end) / speed, 0.001f), fly);
    PlayHealing(target);
    TrailObject->SetActive(false);
    onAnimationComplete();
    ObjectPool::Recycle(object);
}

}  // namespace com::brenk::merge_game
