#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class Character;

// A hero who wishes for something, in the list of all who do.
class OrderItem : public Component {
public:
    void SetDetail(Character& who);
    void SetAsSelected(const Character* who);
    void Refresh();
    void OnButtonClick();

    FIELDS_OF(Component, characterImage, recipeImage, rewardImage, frameImage, rightMakeobject, timerObject, redMark)
    OPERATIONS(OnButtonClick)

private:
    void SetTimer(TimeSpan) { Refresh(); }

    Ref<Image> characterImage;
    Ref<Image> recipeImage;
    Ref<Image> rewardImage;  // what it brings
    Ref<GameObject> frameImage;
    Ref<GameObject> rightMakeobject;
    Ref<GameObject> timerObject;
    Ref<GameObject> redMark;
    Ref<Character> character;
};

}  // namespace com::brenk::merge_game
