#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class MetaCreatureAreaUnlocker;

// About a home that still sleeps: who is missing there, and what the player has seen of its kind.
class MetaHabitatInfoView : public BaseView {
public:
    using BaseView::Show;
    void Show(const MetaCreatureAreaUnlocker& home);

    FIELDS_OF(BaseView, titleText, animalChainText, animalSlotTitleText, rarityIconImage, animalImage, animalName,
              habitatImage, slotParent, habitatAnimalSlot)

private:
    Ref<Label> titleText;
    Ref<Label> animalChainText;      // what is said of them
    Ref<Label> animalSlotTitleText;  // which family they are of
    Ref<Image> rarityIconImage;
    Ref<Image> animalImage;
    Ref<Label> animalName;
    Ref<Image> habitatImage;
    Ref<GameObject> slotParent;
    Template habitatAnimalSlot;
};

}  // namespace com::brenk::merge_game
