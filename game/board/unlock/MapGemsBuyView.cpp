/*
 * Opens a window with a gem price; the buy button takes that price from the player's gems and
 * hands along the callback given on opening.
 */
#include "game/board/unlock/MapGemsBuyView.h"

#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

REGISTER(MapGemsBuyView)

void MapGemsBuyView::ShowView(int gems, Callback onBought) {
    gemsValue = gems;
    successAction = std::move(onBought);
    price->Ask(Counted::Gems, gems);
    Show();
}

void MapGemsBuyView::OnBuyButtonClick() { DataManager::Gems().Add(-gemsValue, successAction); }

}  // namespace com::brenk::merge_game
