#include "game/core/save/DataManager.h"
#include "tests/runner/Words.h"

// Boards that aren't the island's: what is played there is remembered elsewhere.

using namespace com::brenk::merge_game;

namespace {

void ExpectIslandUntouched(const Json&) {
    const PlayerData& island = DataManager::PlayerData();
    if (!island.cellData.empty() || !island.bubbleData.empty() || !island.unlockArea.empty() ||
        !island.discoveries.empty())
        Differs("the island's record", "nothing", ToText(island));
}

const AddWords kGuest({.expectations = {{"island untouched", ExpectIslandUntouched}}});

}  // namespace
