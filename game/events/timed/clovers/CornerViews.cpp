/*
 * Fills two views: a bar that shows one cell's healing, and a popup with pictures of the season's
 * piece.
 */
#include "game/events/timed/clovers/CornerViews.h"

#include "game/board/cells/BaseCell.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"

namespace com::brenk::merge_game {

REGISTER(TileHealPopup)
REGISTER(SeasonalEventAreaInfoPopup)

void TileHealPopup::Show(const BaseCell& over) {
    const auto [points, wanted] = over.GetSeasonalHealPointData();
    healPointText->text = Text(points, "/", wanted);
    // Divided as floats: 3 of 4 points give 0.75, where whole numbers would give 0.
    const float part = float(points) / float(wanted);
    // Only a bar already open over this cell glides; over a new cell it starts at its value.
    if (IsActive() && cell == &over) return fillBar->FillAnimation(part);
    cell = over;
    object.SetPosition(over.Position());
    Show();
    fillBar->SetDirectFill(part);
}

void TileHealPopup::Leave(const BaseCell& awake) {
    if (cell == &awake) Hide();
}

void SeasonalEventAreaInfoPopup::OnShowStart() {
    BaseView::OnShowStart();
    const auto* seasons = SeasonalEventManager::Instance.Get();
    // Item 0 is valid, so -1 stands for no season and hides the pictures' parents.
    const int piece = seasons ? seasons->GetSeasonalEventItemId() : -1;
    for (auto& image : itemImageRender) {
        image->object.Parent()->SetActive(piece >= 0);
        if (piece >= 0) image->picture = ResourceManager::Instance->GetItemRender(piece, 0);
    }
}

}  // namespace com::brenk::merge_game
