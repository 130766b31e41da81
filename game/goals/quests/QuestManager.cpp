#include "game/goals/quests/QuestManager.h"

namespace com::brenk::merge_game {

REGISTER(QuestManager)

void QuestManager::UpdateQuest(QuestType, int, int, int) { NotBuiltYet("QuestManager::UpdateQuest"); }

const QuestSaveDataConfig* QuestManager::GetQuestData(int questId) const {
    const auto found =
        std::find_if(questData.begin(), questData.end(), [questId](auto& saved) { return saved.questId == questId; });
    return found == questData.end() ? nullptr : &*found;
}

}  // namespace com::brenk::merge_game
