#pragma once

#include "game/board/cells/BaseCell.h"

namespace com::brenk::merge_game {

// Cells that stay blocked while things that can't be moved lie on certain others.
struct MapBlockAreaConfig {
    Ref<GameObject> blockObject;  // shown meanwhile
    std::vector<Ref<BaseCell>> blockerCell;
    std::vector<Ref<BaseCell>> blockCell;

    void SetBlockArea() { blockObject->SetActive(IsBlock()); }
    bool IsBlock();  // blocks or frees the cells, too
    void SetCellBlock(bool isblock);

    FIELDS(blockObject, blockerCell, blockCell)
};

}  // namespace com::brenk::merge_game
