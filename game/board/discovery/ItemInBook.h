#pragma once

#include "game/board/discovery/DiscoveryUiConfig.h"

namespace com::brenk::merge_game {

// An item as the book tells it, wherever it is shown: its picture, its name and its marks, each of which may be absent.
class ItemInBook : public Component {
public:
    FIELDS_OF(Component, itemRender, itemName, nextPointer, frame, collectionIcon, actionIcon, axeIcon, questionMark,
              grayscaleMat)

protected:
    void ShowItem(const DiscoveryUiItemConfig& item, bool isKnown);

    Ref<Image> itemRender;
    Ref<Label> itemName;
    Ref<GameObject> nextPointer;
    Ref<GameObject> frame;
    Ref<GameObject> collectionIcon;
    Ref<GameObject> actionIcon;
    Ref<GameObject> axeIcon;
    Ref<GameObject> questionMark;
    std::shared_ptr<Material> grayscaleMat;  // of what the player hasn't made yet
};

}  // namespace com::brenk::merge_game
