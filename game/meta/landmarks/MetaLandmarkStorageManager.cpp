/*
 * Counts spare landmarks by item id and level, and writes them to the player data as text after
 * each change. OnCreated() reads them back before OnStarted() looks whether any text is there,
 * which decides about the present.
 */
#include "game/meta/landmarks/MetaLandmarkStorageManager.h"

#include "game/core/views/Lessons.h"
#include "game/meta/save/MetaDataManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaLandmarkStorageManager)

void MetaLandmarkStorageManager::OnCreated() {
    Manager::OnCreated();
    auto& saved = MetaDataManager::Instance->PlayerData().landmarkStorageData;
    // Dropping unreadable text also makes OnStarted() treat the store as one that never had its
    // present.
    if (saved && !FromText(*saved, data)) data = {}, saved.reset();
}

// The present waits for the player when he comes here for the first time after the lessons.
void MetaLandmarkStorageManager::OnStarted() {
    const bool hasIt = MetaDataManager::Instance->PlayerData().landmarkStorageData.has_value();
    if (!hasIt && !isInLesson()) AddItem(present.itemID, present.level);
}

void MetaLandmarkStorageManager::AddItem(int itemId, int level) {
    ++data.items[itemId][level];
    SaveData();
}

void MetaLandmarkStorageManager::RemoveItem(int itemId, int level) {
    if (GetItemCount(itemId, level) == 0) return;
    auto& levels = data.items[itemId];
    // Two become one and stay; one becomes zero and its level goes.
    if (--levels[level] == 0) levels.Remove(level);
    SaveData();
}

bool MetaLandmarkStorageManager::HasAny() const {
    // An item id can stay behind with no levels, so the outer map alone does not tell whether
    // anything is left.
    return std::ranges::any_of(data.items, [](auto& item) { return !item.second.empty(); });
}

void MetaLandmarkStorageManager::SaveData() const {
    MetaDataManager::Instance->PlayerData().landmarkStorageData = ToText(data);
    MetaDataManager::Instance->SavePlayerData();
}

}  // namespace com::brenk::merge_game
