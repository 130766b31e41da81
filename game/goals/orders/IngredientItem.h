#pragma once

#include "game/presentation/flights/MoveWithCurve.h"

namespace com::brenk::merge_game {

// An ingredient in a window: how many are wanted, and with `showExistCount` how many there are. A tap on one that is
// missing shows where it grows.
class IngredientItem : public Component {
public:
    void SetDetail(int ingredientItemID, int newCount, bool isItemInProgress);
    void SetCountText(bool isItemInProgress);
    void SetMaterial(bool isItemInProgress);      // pale once it is in the pot
    void PlayDefauleAnimation(vec3 potPosition);  // that is where it flies
    void OnFindClick();

    FIELDS_OF(Component, ingredientImage, countText, missingMark, moveWithCurve, showExistCount)
    OPERATIONS(OnFindClick)

private:
    int Held() const;

    Ref<Image> ingredientImage;
    Ref<Label> countText;
    Ref<GameObject> missingMark;       // may be none
    Ref<MoveWithCurve> moveWithCurve;  // may be none
    bool showExistCount = false;
    int ingredientId = 0;
    int count = 0;
};

}  // namespace com::brenk::merge_game
