#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/quests/QuestDataConfig.h"
#include "game/goals/quests/QuestType.h"

namespace com::brenk::merge_game {

struct QuestConfig;

// The quests that the player is on.
class QuestManager : public SerializedManager<QuestManager> {
public:
    std::vector<std::shared_ptr<QuestConfig>> currentQuestConfig;  // in the order in which they came

    void UpdateQuest(QuestType type, int count, int itemId, int itemLevel);
    const QuestSaveDataConfig* GetQuestData(int questId) const;  // none for a quest that isn't active

    FIELDS_OF(SerializedManager<QuestManager>)

private:
    std::vector<QuestSaveDataConfig> questData;
};

}  // namespace com::brenk::merge_game
