#include "game/goals/story/StoryManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/story/DialogueView.h"

namespace com::brenk::merge_game {

REGISTER(StoryManager)

void StoryManager::OnStarted() {
    AreaManager::Instance->RegisterOnCellUnblock({this, &StoryManager::OnCellUnblock});
    AreaManager::Instance->RegisterAreaUnlockEvent({this, &StoryManager::OnAreaUnlock});
}

void StoryManager::StartStory(const std::shared_ptr<DialogueConfig>& story) {
    if (auto* view = GameplayUIManager::Find<DialogueView>()) view->Show(story);
}

// After the player has seen what woke up.
void StoryManager::OnCellUnblock(int areaId, int cellId) {
    constexpr float kSecondsToLook = 1.2f;
    for (const CellHealStoryConfig& cell : cellUnblockStoryAreaidCellID.Get(areaId)) {
        if (cell.cellId != cellId) continue;
        GameplayUIManager::LetSee(kSecondsToLook);
        return StartStory(cell.story);
    }
}

void StoryManager::OnAreaUnlock(int areaId) { StartStory(areaUnlockStory.Get(areaId)); }

}  // namespace com::brenk::merge_game
