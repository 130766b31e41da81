#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "tests/runner/Words.h"

// "note island" remembers the island's record, and "island as noted" expects it to be the same to the letter.

using namespace com::brenk::merge_game;

namespace {

constexpr const char* kNoted = "noted";

std::string IslandRecord() { return PlayerPrefbsHelper::GetString(DataManager::Instance->SaveKey(), ""); }

void NoteIsland(const Json&) { PlayerPrefbsHelper::SetString(kNoted, IslandRecord()); }

void ExpectAsNoted(const Json&) {
    const std::string noted = PlayerPrefbsHelper::GetString(kNoted, ""), island = IslandRecord();
    if (island != noted) Differs("the island's record", noted, island);
}

const AddWords kIsle({.steps = {{"note island", NoteIsland}}, .expectations = {{"island as noted", ExpectAsNoted}}});

}  // namespace
