/*
 * Carries the tutorial's position between a plain struct and separate number keys, each made of
 * the island's prefix and a fixed name.
 */
#include "game/core/save/TutorialServerData.h"

#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

using Store = PlayerPrefbsHelper;

TutorialServerData TutorialServerData::Saved(const std::string& island) {
    // A key that isn't there reads as 0, so a new player starts at step 0 of tutorial 0, not
    // played.
    const auto saved = [&](const char* key) { return Store::GetSavedInt(island + key, 0); };
    TutorialServerData data;
    // A stored -1 becomes 0 here and for the step; the version is taken as it stands.
    data.tutorialId = std::max(saved("TutorialID"), 0);
    data.tutorialStep = std::max(saved("TutorialStep"), 0);
    data.isTutorialPlayed = saved("TutorialPlayed") == 1;
    data.tutorialVersion = saved("TutorialVersion");
    return data;
}

void TutorialServerData::Save(const std::string& island) const {
    Store::SetInt(island + "TutorialID", tutorialId);
    Store::SetInt(island + "TutorialStep", tutorialStep);
    Store::SetInt(island + "TutorialPlayed", isTutorialPlayed);
    Store::SetInt(island + "TutorialVersion", tutorialVersion);
}

// "TutorialData" goes too, though `Save` doesn't write it.
void TutorialServerData::Forget(const std::string& island) {
    for (const char* key : {"TutorialPlayed", "TutorialID", "TutorialStep", "TutorialVersion", "TutorialData"})
        Store::DeleteKey(island + key);
}

}  // namespace com::brenk::merge_game
