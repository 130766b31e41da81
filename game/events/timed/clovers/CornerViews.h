#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/core/ui/FillBarAnimation.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class BaseCell;

// Says over the quilt how far clovers have come with the cell that wakes next. A corner has one such bar, which moves
// on from cell to cell.
class TileHealPopup : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    void Show(const BaseCell& over);
    void Leave(const BaseCell& awake);  // over another cell it stays
    bool AddToLastOpenView() const override { return false; }

    FIELDS_OF(BaseItemPopup, fillBar, healPointText)

private:
    Ref<FillBarAnimation> fillBar;
    Ref<Label> healPointText;
    Ref<const BaseCell> cell;
};

// What clovers are, and which things drop them.
class SeasonalEventAreaInfoPopup : public BaseView {
public:
    void OnShowStart() override;

    FIELDS_OF(BaseView, itemImageRender)

private:
    std::vector<Ref<Image>> itemImageRender;  // the first pieces of the season that runs
};

}  // namespace com::brenk::merge_game
