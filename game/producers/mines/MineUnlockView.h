#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Shows what there is to be won: a chain, level by level.
class MineUnlockView : public BaseView {
public:
    using BaseView::Show;
    void Show(int itemID);

    FIELDS_OF(BaseView, upgradeImages)

private:
    void SetItemUpgrades(int itemID);

    std::vector<Ref<Image>> upgradeImages;
};

}  // namespace com::brenk::merge_game
