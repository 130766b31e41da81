#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// For developers: puts any item on the board.
class AddItemPanel : public Component {
public:
    void AddItem();

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Component, itemDropdown, levelDropdown)
    OPERATIONS(AddItem)

private:
    void CreateItemDropDown();
    void SetLevelDropdown(int index);  // of the chosen item

    Ref<Dropdown> itemDropdown;
    Ref<Dropdown> levelDropdown;
    std::vector<int> items;  // all that this scene knows
};

}  // namespace com::brenk::merge_game
