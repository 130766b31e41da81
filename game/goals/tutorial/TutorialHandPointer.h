#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A hand over the board that shows how something is dragged, over and over. It keeps out of sight while the player
// drags.
class TutorialHandPointer : public Component {
public:
    void SetHandItem(const Picture& picture);
    void SetVisiable(bool isVisible);
    void SetHandUpSprite() { handSpriteRenderer->picture = handUpSprite; }
    void SetHandDownSprite() { handSpriteRenderer->picture = handDownSprite; }
    void SetLayer(SortingLayer layer) { itemSpriteRenderer->layer = handSpriteRenderer->layer = layer; }
    SpriteRenderer* HandSpriteRenderer() const { return handSpriteRenderer.Get(); }

    // From the first place to the second, until somebody stops it. `onRepeat` may change both before each turn.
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

    Ref<SpriteRenderer> itemSpriteRenderer;
    Ref<SpriteRenderer> handSpriteRenderer;
    Picture handUpSprite;
    Picture handDownSprite;
    bool isVisible = true;
    RoutineRun gliding;
    RoutineRun pressing;
};

}  // namespace com::brenk::merge_game
