#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// One flying icon, and how much of its currency it carries.
class AnimateObject : public Component {
public:
    int CurrencyItemPoints() const { return currencyItemPoints; }
    void SetDetails(int value) { currencyItemPoints = value; }
    void SetPicture(const Picture& picture) { image->picture = picture; }
    void SetSortingOrder(SortingLayer layer, int sortingOrder) {
        if (!canvas) return;
        canvas->layer = layer;
        canvas->order = canvas->Outermost().order + sortingOrder;
    }

    FIELDS_OF(Component, image, canvas)

private:
    int currencyItemPoints = 0;
    Ref<Image> image;
    Ref<Canvas> canvas;  // its own, to lie over or under others; may be absent
};

}  // namespace com::brenk::merge_game
