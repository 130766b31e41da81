#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A badge that calls for attention, or says that something is done.
class ExclamationMarkAnimationView : public Component {
public:
    void ShowRedNotificationIcon(bool canActive);
    void ShowRightNotificationIcon(bool canActive);

    FIELDS_OF(Component, gameObjectRays, gameObjectNotificationIcon, imageRightTick)

private:
    Ref<GameObject> gameObjectRays;
    Ref<GameObject> gameObjectNotificationIcon;
    Ref<Image> imageRightTick;
};

}  // namespace com::brenk::merge_game
