#pragma once

namespace com::brenk::merge_game {

// What quests ask for.
enum class QuestType { CommonQuestCreateCrystal = 9, CommonQuestCreateInstantBuilder = 10, CommonQuestMergeKeys = 15 };

}  // namespace com::brenk::merge_game
