#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What content makes happen at a quick click on the collider beside it: pressed, and let go within a tenth of a second.
//   "BoxCollider": { "size": [1, 1, 0] }, "ColliderClickEvent": { "clickEvent": "Shine" }
class ColliderClickEvent : public Component, public PointerTarget {
public:
    AuthoredEvent clickEvent;

    void OnPress() override;
    void OnRelease() override;

    FIELDS_OF(Component, clickEvent)

private:
    DelayedCall click;  // still possible while this waits
};

}  // namespace com::brenk::merge_game
