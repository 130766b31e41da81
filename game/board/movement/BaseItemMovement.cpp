/*
 * Casts a ray from the given point along the event camera's forward direction; without a camera
 * the hit is emptied and the answer is false.
 */
#include "game/board/movement/BaseItemMovement.h"

#include "game/board/input/InputManager.h"

namespace com::brenk::merge_game {

bool BaseItemMovement::GetRayHit(vec3 position, Hit& hit, const LayerMask& layers) {
    const Camera* camera = InputManager::EventCamera();
    hit = camera ? Picking::Nearest({position, camera->object.Forward()}, layers) : Hit();
    return bool(hit);
}

}  // namespace com::brenk::merge_game
