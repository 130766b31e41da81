/*
 * Shows one hero's order in the list, with marks for a waiting reward, a running timer and a dish
 * that can be cooked. The marks are read afresh from the hero on each timer tick and when an item
 * is ready.
 */
#include "game/goals/orders/OrderItem.h"

#include "game/board/rewards/DecorationManager.h"
#include "game/goals/characters/Character.h"
#include "game/goals/orders/OrderSubView.h"

namespace com::brenk::merge_game {

REGISTER(OrderItem)

void OrderItem::SetDetail(Character& who) {
    // Must be set before Refresh, which reads it. The hero needs a current recipe, as its picture
    // and reward are read below.
    character = who;
    characterImage->picture = who.Render();
    recipeImage->picture = who.currentRecipes->Render();
    rewardImage->picture = DecorationManager::OfUse(who.currentRecipes->reward).GetRewardSprite();
    who.RegisterOnTimeTick({this, &OrderItem::SetTimer});
    who.RegisterOnItemReady({this, &OrderItem::Refresh});
    Refresh();
}

void OrderItem::Refresh() {
    // A row without a hero hides all three marks.
    rightMakeobject->SetActive(character && character->HasPendingReward());
    timerObject->SetActive(character && character->IsItemInProgress());
    redMark->SetActive(character && character->CanCook());
}

void OrderItem::SetAsSelected(const Character* who) { frameImage->SetActive(character == who); }

void OrderItem::OnButtonClick() { object.NeedAbove<OrderSubView>().Show(character.Get(), true); }

}  // namespace com::brenk::merge_game
