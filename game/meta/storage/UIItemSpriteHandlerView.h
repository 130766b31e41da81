#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseItem;

// Shows somebody in front of all windows, while a finger carries him between the board and the bag.
class UIItemSpriteHandlerView : public Component {
public:
    // Where he is on the screen, and how wide, in pixels.
    struct Place {
        vec2 middle{0};
        float width = 0;
    };
    static Place Of(const BaseItem& item);
    static Place Of(const GameObject& onScreen);
    static Place Over(vec2 finger);  // as if he were held over the board there
    static Place Over(vec3 onBoard);

    void Carry(const Picture& picture, Place from);
    void Follow(Place to);  // a step, each frame
    void FlyTo(GameObject& place, float width, Callback whenThere);
    void Drop();

    FIELDS_OF(Component, itemSprite)

private:
    void Put(Place place);

    Ref<Image> itemSprite;
    Place seen;
    Tween flight;
};

}  // namespace com::brenk::merge_game
