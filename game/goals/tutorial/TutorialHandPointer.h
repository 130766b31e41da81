#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A hand that shows how something is dragged, over and over: over the board, or on the screen in front of all windows.
// It keeps out of sight while the player drags.
class TutorialHandPointer : public Component {
public:
    void SetHandItem(const Picture& picture);
    void SetVisiable(bool isVisible);

    // From the first place to the second, in the world or in pixels, until somebody stops it. `onRepeat` may change
    // both before each turn.
    struct Way {
        vec3 from{0};
        vec3 to{0};
    };
    void Glide(Way way, Curve curve, std::function<void(Way&)> onRepeat = {});
    void Leave(Callback onGone);

    FIELDS_OF(Component, itemSpriteRenderer, handSpriteRenderer, handUpSprite, handDownSprite)

private:
    Routine PressIn();
    Routine Repeat(Way way, Curve curve, std::function<void(Way&)> onRepeat);
    void HideWhileDragging();

    Ref<GameObject> itemSpriteRenderer;
    Ref<GameObject> handSpriteRenderer;
    Picture handUpSprite;
    Picture handDownSprite;
    bool isVisible = true;
    RoutineRun gliding;
    RoutineRun pressing;
};

}  // namespace com::brenk::merge_game
