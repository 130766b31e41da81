#include "game/presentation/effects/VFXView.h"

#include <glm/gtc/constants.hpp>

namespace com::brenk::merge_game {

REGISTER(VFXView)

void VFXView::PlayParticle(int, vec3 worldPosition) {
    auto* counter = keysAnimation && keysAnimation->endPos ? keysAnimation->endPos->Get<Rect>() : nullptr;
    const vec3 place = Camera::Main()->WorldToViewport(worldPosition);
    for (int i = 0; i < instanceSize; ++i) {
        const float angle = glm::two_pi<float>() * float(i) / float(instanceSize);
        const vec3 way = Random::Part() * vec3(std::cos(angle), std::sin(angle), 0);
        auto* piece = keyItemPrefab.Copy(&object).Get<UIPositionAnimation>();
        if (counter) piece->SetTarget(*counter);
        piece->PlayAnimation(0.1f * float(i + 1), animationTime, place, way);
    }
}

}  // namespace com::brenk::merge_game
