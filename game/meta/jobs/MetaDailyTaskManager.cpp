/*
 * Loads the day's tasks in OnCreated(), restores those that are known here in OnStarted(), and
 * from then on counts deeds towards them.
 */
#include "game/meta/jobs/MetaDailyTaskManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaDailyTaskManager)

void MetaDailyTaskManager::OnCreated() {
    Manager::OnCreated();
    tasks.Load();
}

void MetaDailyTaskManager::OnStarted() {
    tasks.Restore(FindTasks(allTasks, known), {this, &MetaDailyTaskManager::SaveData});
    deeds.Listen({this, &MetaDailyTaskManager::OnDeed});
}

void MetaDailyTaskManager::OnDestroyed() {
    tasks.DeregisterEvents();
    Manager::OnDestroyed();
}

void MetaDailyTaskManager::OnDeed(const Deed& deed) {
    // Nothing is counted once all rewards are claimed, and only a deed that Count() accepts causes
    // a save.
    if (!tasks.IsAllRewardClaim() && tasks.Count(deed)) SaveData();
}

}  // namespace com::brenk::merge_game
