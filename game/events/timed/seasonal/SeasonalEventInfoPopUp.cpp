/*
 * Fills a window in which a character, placed at the left, stands beside two pictures: the
 * season's chest at level 1 and its item at the highest level of its chain. The pictures are set
 * by a callback handed to the base view's own `Show`.
 */
#include "game/events/timed/seasonal/SeasonalEventInfoPopUp.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/events/timed/seasonal/SeasonalEventData.h"
#include "game/goals/story/DailogueCharacterView.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventInfoPopUp)

void SeasonalEventInfoPopUp::Init() {
    BaseView::Init();
    DailogueCharacterView::Place(characterName, *characterParent, CharacterPosition::Left, characterAnimationName);
}

void SeasonalEventInfoPopUp::Show(const SeasonalEventData& season) {
    // The two chain ids are copied into the callback, so it holds no reference to `season`, which
    // belongs to the caller.
    const auto fill = [=, this, chest = season.eventChest, piece = season.eventItem] {
        const auto& catalogue = *ResourceManager::Instance;
        chestItemImage->picture = catalogue.GetItemRender(chest, 1);
        ItemImage->picture = catalogue.GetItemRender(piece, catalogue.GetItemMaxLevel(piece));
    };
    Show({this, fill});
}

}  // namespace com::brenk::merge_game
