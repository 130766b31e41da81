/*
 * Holds the steps that the ways of unlocking share: saving the area as open, freeing its cells
 * with their items, and reporting it. Whether an area is open is read here from the realm's saved
 * list, while SaveAsUnlocked updates both that list and the area's own flag.
 */
#include "game/board/unlock/BaseAreaUnlocker.h"

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/board/items/BaseItem.h"
#include "game/core/realm/Realm.h"
#include "game/core/sound/SoundManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

void BaseAreaUnlocker::Init(merge_game::Area& of) {
    area = of;
    IsInitDone = true;
}

bool BaseAreaUnlocker::IsAreaUnlock() const { return Realm::Here().IsAreaUnlock(area->AreaId()); }

void BaseAreaUnlocker::LoadArea() {
    // Marked as loaded before the cells are, so a repeated call does nothing.
    if (std::exchange(isLoaded, true)) return;
    for (auto& cell : area->Cells()) cell->LoadData(false);
}

void BaseAreaUnlocker::SaveAsUnlocked() {
    Realm::Here().AddToUnlockArea(area->AreaId());
    area->SetIsAreaUnlock(true);
}

// Items that are awake there enter the book now; those that still sleep, when they wake.
void BaseAreaUnlocker::FreeCells(const CloudAnimation* clouds) {
    // A loop of its own, so that all cells have their block state settled before the items are
    // shown and IsBlock is asked below.
    for (auto& cell : area->Cells()) cell->SetBlockCell();
    for (auto& cell : area->Cells())
        if (BaseItem* item = cell->Item()) {
            item->PlayInitAnimation(true, clouds ? clouds->SecondsUntilSeen(cell->Position()) : 0);
            if (!cell->IsBlock()) item->AddToDiscovery();
        }
}

void BaseAreaUnlocker::ReportUnlock() {
    SoundManager::Play(SFXType::Unlock);
    Report({.what = Doing::OpenLand, .where = area->Position()});
    AreaManager::Instance->OnAreaUnlock(area->AreaId());
}

void BaseAreaUnlocker::ReportCloudRemoved() { Tell(&AnalyticsEventManager::LogEvent_CloudRemoveData, area->AreaId()); }

}  // namespace com::brenk::merge_game
