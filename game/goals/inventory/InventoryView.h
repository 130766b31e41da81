#pragma once

#include "game/board/find/FindAction.h"
#include "game/core/ui/TabSelection.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class InventoryItem;

// The pantry: what the player has of each ingredient and juice. Dragons are fetched there, and drink there.
class InventoryView : public BaseView {
public:
    void OnIngrdientButtonClick();
    void OnJuiceButtonClick();
    void OnDropletButtonClick();
    void OnFindButtonClick();  // where there is water

    void Init() override;
    void OnShowStart() override;
    int NewsCount() const override;

    FIELDS_OF(BaseView, tabSelection, ingredients, juices, droplet, dropletAction, dragons, dragonNotification)
    OPERATIONS(OnIngrdientButtonClick, OnJuiceButtonClick, OnDropletButtonClick, OnFindButtonClick)

private:
    enum InventoryTabType { Ingredient, Juice, Dragon };

    Routine ShowWhatWaits();

    Ref<TabSelection> tabSelection;
    Ref<ScrollList> ingredients;
    Ref<ScrollList> juices;
    Ref<InventoryItem> droplet;
    FindActions dropletAction;
    Ref<ScrollList> dragons;
    Ref<GameObject> dragonNotification;  // on their tab
};

}  // namespace com::brenk::merge_game
