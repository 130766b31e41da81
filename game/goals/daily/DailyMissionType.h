#pragma once

namespace com::brenk::merge_game {

// What daily tasks count.
enum class DailyMissionType { MergeObject = 0, MetaItemMerge = 20 };

}  // namespace com::brenk::merge_game
