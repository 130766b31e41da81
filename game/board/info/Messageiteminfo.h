#pragma once

#include "game/board/discovery/ItemInBook.h"

namespace com::brenk::merge_game {

// One level in the strip that shows the chain.
class Messageiteminfo : public ItemInBook {
public:
    void SetItemInfoUI(const DiscoveryUiItemConfig& item, bool hasSameItem);  // `hasSameItem`: the finger rests on it

    FIELDS_OF(ItemInBook, greenOutLine)

private:
    Ref<GameObject> greenOutLine;
};

}  // namespace com::brenk::merge_game
