#pragma once

#include "game/goals/discovery/BaseDiscoveryItemInfoBehaviour.h"
#include "game/goals/discovery/DiscoveryUiConfig.h"

namespace com::brenk::merge_game {

// One level in the strip that shows the chain of an item. Its marks may be absent.
class Messageiteminfo : public Component {
public:
    void SetItemInfoUI(const DiscoveryUiItemConfig& item, bool hasSameItem);  // `hasSameItem`: the finger rests on it

    FIELDS_OF(Component, itemRender, itemName, nextPointer, frame, collectionIcon, actionIcon, axeIcon, questionMark,
              grayscaleMat, greenOutLine, infoBehaviour)

private:
    Ref<Image> itemRender;
    Ref<Label> itemName;
    Ref<GameObject> nextPointer;
    Ref<GameObject> frame;
    Ref<GameObject> collectionIcon;
    Ref<GameObject> actionIcon;
    Ref<GameObject> axeIcon;
    Ref<GameObject> questionMark;
    std::shared_ptr<Material> grayscaleMat;  // of what the player hasn't made yet
    Ref<GameObject> greenOutLine;
    std::shared_ptr<BaseDiscoveryItemInfoBehaviour> infoBehaviour;
};

}  // namespace com::brenk::merge_game
