#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/goals/book/DiscoveryItemInfo.h"
#include "game/goals/characters/CharacterManager.h"

namespace com::brenk::merge_game {

// So many of something on a shelf of the pantry.
class InventoryItem : public Component {
public:
    void Show(int itemId, int level, int count);

    FIELDS_OF(Component, image, nameText, countText)

private:
    Ref<Image> image;
    Ref<LocalizedLabel> nameText;
    Ref<Label> countText;
};

// A dragon: a shadow, a present to be opened, or who it is.
class InventoryDragonItem : public Component {
public:
    void Show(const CharacterDiscoveryConfig& which);

    FIELDS_OF(Component, thing, titleText, discriptionText)

private:
    void SetText(int = 0, int = 0);

    Ref<DiscoveryItemInfo> thing;
    Ref<LocalizedLabel> titleText;
    Ref<LocalizedLabel> discriptionText;
    CharacterDiscoveryConfig dragon;
};

}  // namespace com::brenk::merge_game
