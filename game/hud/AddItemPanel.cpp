/*
 * Lets a developer pick an item and a level from two drop-downs and put it on the board. The
 * position in the item drop-down is also the index into items, so both must be filled in the same
 * order. Choosing an item rebuilds the list of levels.
 */
#include "game/hud/AddItemPanel.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/rewards/HandOut.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

REGISTER(AddItemPanel)

void AddItemPanel::OnCreated() { object.SetActive(DataManager::Instance->DevelopmentBuild); }

void AddItemPanel::OnStarted() {
    CreateItemDropDown();
    // Added after the first fill, which sets the levels itself.
    itemDropdown->onChange.Add({this, &AddItemPanel::SetLevelDropdown});
}

void AddItemPanel::CreateItemDropDown() {
    const auto& catalogue = *ResourceManager::Instance;
    for (const auto& [id, name] : catalogue.MappingConfig()->idMapping)
        if (catalogue.IsItemContainerLoaded(id)) items.push_back(id);
    std::vector<std::string> names;
    for (int id : items) names.push_back(catalogue.MappingConfig()->GetNameFromId(id));
    itemDropdown->SetOptions(names);
    SetLevelDropdown(0);
}

// Levels count from 0 but are shown from 1: a highest level of 2 gives "1", "2", "3". Without
// items the list is empty.
void AddItemPanel::SetLevelDropdown(int index) {
    std::vector<std::string> levels;
    if (index < int(items.size()))
        for (int level = 0; level <= ResourceManager::Instance->GetItemMaxLevel(items[size_t(index)]); ++level)
            levels.push_back(Text(level + 1));
    levelDropdown->SetOptions(levels);
}

void AddItemPanel::AddItem() {
    // A negative value turns into a huge one here, so the one comparison below rejects it as well.
    const size_t chosen = size_t(itemDropdown->Value());
    if (chosen >= items.size()) return;
    auto& board = *AreaManager::Instance;
    if (!board.AddItem(board.object, items[chosen], levelDropdown->Value())) TellNoRoom();
}

}  // namespace com::brenk::merge_game
