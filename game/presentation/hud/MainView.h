#pragma once

#include "game/core/popups/ExclamationMarkAnimationView.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// What stands around the island all the time. So far: the developers' panel, which puts any item on the board.
class MainView : public BaseView {
public:
    void OnStarted() override;

    void CreateItemDropDown();
    void SetLevelDropdown(int index);  // of the chosen item
    void OnDropDownValueChange(int value) { SetLevelDropdown(value); }
    void AddItem();
    void AddItemWithLevel(int itemID, int level);

    void SetTravelNotification(bool isActive);  // something waits elsewhere

    FIELDS_OF(BaseView, itemDropdown, levelDropdown, items, itemLevels, addItemButtons, travelMarkAnimationView)
    OPERATIONS(AddItem)

private:
    Ref<Dropdown> itemDropdown;
    Ref<Dropdown> levelDropdown;
    std::vector<int> items;
    std::vector<int> itemLevels;  // how many levels each of them offers
    Ref<GameObject> addItemButtons;
    Ref<ExclamationMarkAnimationView> travelMarkAnimationView;  // absent until there is a button for travelling
};

}  // namespace com::brenk::merge_game
