#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/quests/QuestType.h"

namespace com::brenk::merge_game {

// The quests that the player is on.
class QuestManager : public SerializedManager<QuestManager> {
public:
    void UpdateQuest(QuestType type, int count, int itemId, int itemLevel);

    FIELDS_OF(SerializedManager<QuestManager>)
};

}  // namespace com::brenk::merge_game
