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

// Tells the story of a board: somebody has something to say when land opens, or when the player rises in level there.
class StoryManager : public Manager<StoryManager> {
public:
    void StartStory(const std::shared_ptr<DialogueConfig>& story);
    void OnHappyAnimal();  // somebody is as happy as can be; the first one has a story

    void OnStarted() override;

    FIELDS_OF(Manager<StoryManager>, cellUnblockStoryAreaidCellID, areaUnlockStory, metaLevelUpStory,
              metaFirstAnimalUnlockStory)

private:
    void OnCellUnblock(int areaId, int cellId);
    void OnAreaUnlock(int areaId);
    void OnNewLevel(int, vec3);

    OrderedMap<int, std::vector<CellHealStoryConfig>> cellUnblockStoryAreaidCellID;
    OrderedMap<int, std::shared_ptr<DialogueConfig>> areaUnlockStory;
    OrderedMap<int, std::shared_ptr<DialogueConfig>> metaLevelUpStory;  // by the level, counted from 0
    std::shared_ptr<DialogueConfig> metaFirstAnimalUnlockStory;
};

}  // namespace com::brenk::merge_game
