#include "game/goals/quests/QuestManager.h"

namespace com::brenk::merge_game {

void QuestManager::UpdateQuest(QuestType, int, int, int) { NotBuiltYet("QuestManager::UpdateQuest"); }

}  // namespace com::brenk::merge_game
