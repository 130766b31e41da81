/*
 * Decides at the start whether the game may go on, by two remote configs. OnLoadingDone is called
 * if neither holds the player back; otherwise the check that did so shows its window and the
 * loading stays unfinished.
 */
#include "game/services/gates/MaintenanceManager.h"

#include "game/core/time/TimeManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "game/services/gates/GateViews.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(MaintenanceManager)

void MaintenanceManager::OnCreated() {
    Manager::OnCreated();
    // During a break the version isn't checked at all, so the two windows don't open together.
    if (!CheckForMaintenanceBreak() && !CheckForForceUpdate()) OnLoadingDone();
}

bool MaintenanceManager::CheckForMaintenanceBreak() {
    maintenanceBreakConfig = FirebaseRemoteConfig::GetRemoteData("MaintenanceBreak", maintenanceBreakConfig);
    const DateTime now = TimeManager::Now();
    if (now < maintenanceBreakConfig.startDate || maintenanceBreakConfig.endDate < now) return false;
    if (auto* view = GlobalUIManager::Find<MaintenanceBreakView>()) view->Show(maintenanceBreakConfig);
    return true;
}

bool MaintenanceManager::CheckForForceUpdate() {
    forceUpdateConfig = FirebaseRemoteConfig::GetRemoteData("ForceUpdate", forceUpdateConfig);
    const auto& playable = forceUpdateConfig.androidVersion;
    // An empty list lets every version in. Otherwise the version itself must be listed: with {12,
    // 13}, 14 is held back just as 11 is.
    if (playable.empty() || Contains(playable, gameVersion)) return false;
    if (auto* view = GlobalUIManager::Find<ForceUpdateView>()) view->Show(forceUpdateConfig);
    return true;
}

}  // namespace com::brenk::merge_game
