/*
 * Spends healing points on the blocked cells of unlocked areas, or lets the key heal a whole group
 * of cells at once. Points travel as a remainder: the manager passes it to an area, the area to
 * its blocked cells, and what comes back goes to the next until nothing is left. The key serves
 * one area: it starts the animation, puts the cells under a TmpLock and then heals them.
 */
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/services/analytics/AnalyticsEventManager.h"

// The healing of blocked cells: by points, or by the key.
namespace com::brenk::merge_game {

namespace {
constexpr int kSeasonalHealArea = 36;

// A cell with a `TmpLock` may be healed already, while the clover that shows it is still on its way.
bool IsUnhealed(const BaseCell& cell) { return cell.IsBlock() && !cell.TmpLock; }

// The function is handed over while the program starts, so it has to cope with there being no
// AreaManager yet, and then answers 0, 0.
const bool kKnowsLastHealed = lastHealCell.Is([] {
    const auto* areas = AreaManager::Instance.Get();
    return areas ? std::pair(areas->LastHealCellData().areaId, areas->LastHealCellData().cellId) : std::pair(0, 0);
});
}  // namespace

BaseCell* Area::GetUnHealCell() const {
    const auto found = std::ranges::find_if(cells, [](auto& cell) { return IsUnhealed(*cell); });
    return found == cells.end() ? nullptr : found->Get();
}

// --- Points are spent on one cell after another, and what is left is the answer ---

int Area::HealSeasonalEventCell(int healPoint, GameObject* healCloverTransform) {
    for (auto& cell : cells) {
        // If a cell uses 3 of 5 points, the next one is offered 2. BaseCell's version gives all
        // points back, so a cell that takes none costs nothing.
        if (cell->IsBlock()) healPoint = cell->HealSeasonalEventCell(healPoint, healCloverTransform);
        if (healPoint <= 0) break;
    }
    return healPoint;
}

int Area::HealCell(int healPoint, BaseCell* by) {
    for (auto& cell : cells) {
        // BaseCell's version answers 0, so a blocked cell that doesn't override it ends the round.
        if (cell->IsBlock()) healPoint = cell->HealCell(healPoint, by);
        if (healPoint <= 0) break;
    }
    return healPoint;
}

int AreaManager::HealSeasonalEventCell(int healPoint, GameObject* healCloverTransform) {
    for (auto& area : areas)
        if (healPoint > 0 && area->IsAreaUnlock())
            healPoint = area->HealSeasonalEventCell(healPoint, healCloverTransform);
    return healPoint;
}

void AreaManager::HealArea(int healPoint, BaseCell& cell) {
    const int before = healPoint;
    for (auto& area : areas)
        if (healPoint > 0 && area->IsAreaUnlock()) healPoint = area->HealCell(healPoint, &cell);
    // The same number as before means that no cell took a point.
    if (healPoint == before && cell.HasItem())
        Tell(&AnalyticsEventManager::LogEvent_MagicCloverFalseTap, cell.Item()->Level());
    PlayerPrefbsHelper::SetString(LAST_HEAL_CELL, ToText(lastHealCellData));
}

BaseCell* AreaManager::NextSeasonalCell() const {
    // The first unhealed cell of this one area is next. There is none when the area is missing or
    // healed, so callers check for null.
    const Area* area = GetArea(kSeasonalHealArea);
    return area ? area->GetUnHealCell() : nullptr;
}

void AreaManager::ShowSeasonalEventAreaHealCellInfo() {
    if (BaseCell* cell = NextSeasonalCell()) cell->ShowSeasonalEventAreaHealCellInfo();
}

std::optional<SeasonalEvenHealPointDataConfig> AreaManager::GetSeasonalHealPointData() const {
    const BaseCell* cell = NextSeasonalCell();
    return cell ? std::optional(cell->GetSeasonalHealPointData()) : std::nullopt;
}

// --- The key heals the cells whose turn it is, all together ---

std::vector<BaseCell*> Area::CellsToHealNext() const {
    std::vector<BaseCell*> next;
    std::optional<int> lowest;
    // The first unhealed cell sets the starting value. Unhealed cells with priorities 2, 1 and 1
    // give 1, and with none unhealed the list stays empty.
    for (auto& cell : cells)
        if (IsUnhealed(*cell)) lowest = std::min(lowest.value_or(cell->GetHealPriority()), cell->GetHealPriority());
    for (auto& cell : cells)
        if (lowest && cell->GetHealPriority() == *lowest) next.push_back(cell.Get());
    return next;
}

bool Area::HealCell(GameObject& from, Callback animationFinishAction) {
    // Listed before the TmpLock is set, since a cell under one no longer counts as unhealed.
    const auto healed = CellsToHealNext();
    if (!HealCell2(from, std::move(animationFinishAction))) return false;
    // All are marked before the first is healed. Healing spreads to neighbours, and one of these
    // without its mark would open fully before the animation shows it.
    for (BaseCell* cell : healed) cell->TmpLock = true;
    for (BaseCell* cell : healed) cell->HealCell();
    return true;
}

bool Area::HealCell2(GameObject& from, Callback animationFinishAction) {
    const auto healed = CellsToHealNext();
    if (healed.empty()) return false;
    VFXManager::Instance->MetaKeyAnimation(from, healed, std::move(animationFinishAction));
    return true;
}

void AreaManager::HealArea(GameObject& from, Callback animationFinishAction) {
    // Ends at the first open area that had something to heal. Each try gets its own copy of the
    // callback, as an area that heals nothing drops it.
    for (auto& area : areas)
        if (area->IsAreaUnlock() && area->HealCell(from, animationFinishAction)) return;
}

}  // namespace com::brenk::merge_game
