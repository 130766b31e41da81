#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/story/DialogueConfig.h"

namespace com::brenk::merge_game {

// The scene that plays when a cell wakes up.
struct CellHealStoryConfig {
    int cellId = 0;
    std::shared_ptr<DialogueConfig> story;
    FIELDS(cellId, story)
};

// Tells the story of the island: somebody has something to say when land opens.
class StoryManager : public Manager<StoryManager> {
public:
    void StartStory(const std::shared_ptr<DialogueConfig>& story);

    void OnStarted() override;

    FIELDS_OF(Manager<StoryManager>, cellUnblockStoryAreaidCellID, areaUnlockStory)

private:
    void OnCellUnblock(int areaId, int cellId);
    void OnAreaUnlock(int areaId);

    OrderedMap<int, std::vector<CellHealStoryConfig>> cellUnblockStoryAreaidCellID;
    OrderedMap<int, std::shared_ptr<DialogueConfig>> areaUnlockStory;
};

}  // namespace com::brenk::merge_game
