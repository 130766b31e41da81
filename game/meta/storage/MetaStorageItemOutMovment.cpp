/*
 * Carries somebody from his place in the bag to a cell. Lift begins it, CarryTo follows the
 * finger, and PutOn or PutAway ends it; an itemId of 0 or more means that somebody is in hand. He
 * stays counted in the bag all the while and is taken out only once the board has accepted him, so
 * breaking off needs no undoing there.
 */
#include "game/meta/storage/MetaStorageItemOutMovment.h"

#include "game/board/merge/ItemSwitchAndMergeHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/meta/storage/MetaStorageManager.h"
#include "game/meta/storage/MetaStorageView.h"
#include "game/meta/storage/UIItemSpriteHandlerView.h"

namespace com::brenk::merge_game {

REGISTER(MetaStorageItemOutMovment)

using InFront = UIItemSpriteHandlerView;

namespace {

// While somebody is carried out, the bag's window makes room for the whole board.
void ShowWindow(bool isShown) {
    if (auto* window = GameplayUIManager::Find<MetaStorageView>()) window->SetFaddIn(isShown);
}

}  // namespace

// Whoever is still shown in the bag may have left it already.
void MetaStorageItemOutMovment::Lift(int whose, int whoseLevel, Image& place) {
    if (MetaStorageManager::Instance->GetItemCount(whose, whoseLevel) <= 0) return;
    itemId = whose;
    level = whoseLevel;
    from = place;
    carried->Carry(place.picture, InFront::Of(place.object));
    // Made transparent and not inactive, so that the place keeps its room and he can fly back to
    // it. The picture was handed to carried before.
    place.color.a = 0;
    SoundManager::Play(SFXType::ItemPick, level);
    ShowWindow(false);
}

void MetaStorageItemOutMovment::CarryTo(vec3 place, BaseCell* over) {
    carried->Follow(InFront::Over(place));
    ItemSwitchAndMergeHelper::Instance->PlayMergeableItemsAnimation(itemId, level, over);
}

void MetaStorageItemOutMovment::PutOn(BaseCell* cell) {
    MetaStorageManager& bag = *MetaStorageManager::Instance;
    ItemSwitchAndMergeHelper& board = *ItemSwitchAndMergeHelper::Instance;
    board.StopMergeableItemsAnimation();
    // The count is asked again, as it may have changed since Lift. It comes first, so that the
    // board isn't asked to take somebody who is no longer in the bag.
    if (bag.GetItemCount(itemId, level) <= 0 || !board.CheckForSwitchOrMergeStorage(itemId, level, cell)) {
        SoundManager::Play(SFXType::Refused);
        return PutAway();
    }
    carried->Drop();
    // The id is cleared before the call begins, so listeners to the removal already find nobody in
    // hand.
    bag.OnTakeOutStorageSuccess(std::exchange(itemId, -1), level);
    // The same image may show somebody else next, so it must be visible again. It may also be gone
    // by now.
    if (from) from->color.a = 1;
    ShowWindow(true);
}

void MetaStorageItemOutMovment::PutAway() {
    ItemSwitchAndMergeHelper::Instance->StopMergeableItemsAnimation();
    itemId = -1;
    ShowWindow(true);
    // Without a place to return to, the picture just vanishes.
    if (!from) return carried->Drop();
    // His place shows him again only when the flight is over, so that he isn't seen twice.
    const auto lieDown = [place = from.Get()] { place->color.a = 1; };
    carried->FlyTo(from->object, InFront::Of(from->object).width, {from.Get(), lieDown});
}

}  // namespace com::brenk::merge_game
