#include "game/presentation/hud/MainView.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

REGISTER(MainView)

void MainView::OnStarted() {
    addItemButtons->SetActive(DataManager::Instance->DevelopmentBuild);
    CreateItemDropDown();
    itemDropdown->onChange.Add({this, &MainView::OnDropDownValueChange});
}

void MainView::CreateItemDropDown() {
    std::vector<std::string> names;
    if (!ResourceManager::Instance) return;
    for (int id : items) names.push_back(ResourceManager::Instance->MappingConfig()->GetNameFromId(id));
    itemDropdown->SetOptions(names);
    SetLevelDropdown(0);
}

void MainView::SetLevelDropdown(int index) {
    const bool isKnown = index >= 0 && index < int(itemLevels.size());
    std::vector<std::string> levels;
    for (int level = 1; isKnown && level <= itemLevels[size_t(index)]; ++level) levels.push_back(Text(level));
    levelDropdown->SetOptions(levels);
}

void MainView::AddItem() {
    const int chosen = itemDropdown->Value();
    if (chosen < int(items.size())) AddItemWithLevel(items[size_t(chosen)], levelDropdown->Value());
}

void MainView::AddItemWithLevel(int itemID, int level) {
    auto& board = *AreaManager::Instance;
    if (!board.AddItem(board.object, itemID, level)) ToastMessageView::Tell(ToastMessageConstant::AreaFull);
}

void MainView::SetTravelNotification(bool isActive) {
    if (travelMarkAnimationView) travelMarkAnimationView->ShowRedNotificationIcon(isActive);
}

}  // namespace com::brenk::merge_game
