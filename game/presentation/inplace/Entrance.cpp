/*
 * Remembers the object's scale at creation, before any growth alters it, and grows back to it from
 * zero.
 */
#include "game/presentation/inplace/Entrance.h"

namespace com::brenk::merge_game {

REGISTER(Entrance)

void Entrance::OnCreated() { whole = object.LocalScale(); }

void Entrance::OnActivated() {
    constexpr float kSeconds = 0.25f;
    object.SetLocalScale(vec3(0));
    growth.Grow(object, whole, kSeconds);
}

}  // namespace com::brenk::merge_game
