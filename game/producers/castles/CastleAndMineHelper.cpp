/*
 * Puts the board's castles and mines into two maps keyed by level, then answers questions about
 * them from those maps and two tables. PlaceItems fills the maps, so until it has run the lookups
 * find nothing. The chain that a castle takes, its PutItemID, links the rest: it finds a castle,
 * and it is the key to the chest and planter tables. Picking up an item lights the star of the
 * castle that takes its chain, and letting go puts it out again.
 */
#include "game/producers/castles/CastleAndMineHelper.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/producers/castles/CastleBeauty.h"
#include "game/producers/mines/MineFactory.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/balloons/BalloonHelper.h"
#include "game/shop/market/Demand.h"

namespace com::brenk::merge_game {

REGISTER(CastleAndMineHelper)

namespace {
// The bool only makes the registration run at start-up. With no helper the chain is None, with a
// helper but no castles it is -1.
const bool kKnowsCastle = currentCastle.Is([] {
    const auto* castles = CastleAndMineHelper::Instance.Get();
    const int chain = castles ? castles->GetCurrentCastleItemId() : ItemIDConstant::None;
    return AnalyticsEventManager::GetItemName(chain, -1);
});
const bool kKnowsWhoIsFull = isForFullCastle.Is([](int id) {
    const CastleBeauty* castle = Ask(&CastleAndMineHelper::GetCastleWithItemId, id);
    return castle && castle->Stars().IsMaxLevel();
});
}  // namespace

void CastleAndMineHelper::OnStarted() {
    Tell(&ItemMovementHelper::RegisterOnItemPick, {this, &CastleAndMineHelper::OnItemPick});
    Tell(&ItemMovementHelper::RegisterOnItemLetGo, {this, &CastleAndMineHelper::OnItemLetGo});
}

void CastleAndMineHelper::PlaceItems() {
    InitAllCastles();
    InitAllMines();
}

// The level is the key, so GetCastle(0) is the castle of level 0. Whatever is placed here must be
// a CastleBeauty, since the loops over the map use its entries without a null check.
void CastleAndMineHelper::InitAllCastles() {
    for (LargeItem* made : LargeItem::PlaceAll(ItemIDConstant::Castle))
        castles[made->Level()] = dynamic_cast<CastleBeauty*>(made);
    Tell(&BalloonHelper::SendNeedlessAway);
}

void CastleAndMineHelper::InitAllMines() {
    if (!createMine) return;
    for (LargeItem* made : LargeItem::PlaceAll(ItemIDConstant::Mine))
        mines[made->Level()] = dynamic_cast<MineFactory*>(made);
}

CastleBeauty* CastleAndMineHelper::GetCastle(int id) const { return castles.Get(id).Get(); }

// Compares chains and ignores levels. If two castles took the same chain, the first in the map
// would answer.
CastleBeauty* CastleAndMineHelper::GetCastleWithItemId(int itemId) const {
    for (const auto& [id, castle] : castles)
        if (castle->PutItemID() == itemId) return castle.Get();
    return nullptr;
}

void CastleAndMineHelper::ActivateCastle(int castleId) {
    if (CastleBeauty* castle = GetCastle(castleId)) castle->ActivateCastle();
}

bool CastleAndMineHelper::IsFirstCastleConstructed() const {
    const CastleBeauty* first = GetCastle(0);
    return first && first->IsFirstTimeConstructed();
}

MineFactory* CastleAndMineHelper::GetMine(int id) const { return mines.Get(id).Get(); }

bool CastleAndMineHelper::IsFirstMineUnlock() const {
    const MineFactory* first = GetMine(0);
    return first && !first->IsAnyCellBlocked();
}

// A castle shows its star to whoever brings something for it.
void CastleAndMineHelper::OnItemPick(int itemId, int, BaseCell*) {
    // Remembered so that letting go dims the same castle without another search. The level isn't
    // looked at, so the star may light for an item that Wants would refuse.
    wishing = GetCastleWithItemId(itemId);
    if (wishing) wishing->HighlightCurrentStar();
}

void CastleAndMineHelper::OnItemLetGo() {
    if (wishing) wishing->DeHighlightCurrentStar();
    wishing = nullptr;
}

// --- What castles are made of ---

int CastleAndMineHelper::GetCurrentCastleItemId() const {
    // A castle with all its buildings passes the turn to the one after it, even while its worker
    // is still busy. With three castles and the first complete, i = 0 picks index 1; with all
    // three complete, i = 2 picks min(3, 2) = 2, so the last one stays current.
    int current = castles.empty() ? -1 : castles.front().second->PutItemID();
    for (size_t i = 0; i < castles.size(); ++i)
        if ((castles.begin() + long(i))->second->IsAllItemPut())
            current = (castles.begin() + long(std::min(i + 1, castles.size() - 1)))->second->PutItemID();
    return current;
}

// Ongoing lasts until the worker is done, longer than in GetCurrentCastleItemId, which moves on
// once the last building is put.
std::vector<int> CastleAndMineHelper::GetOngoingCastleItemIds(bool isCheckItemDiscovery) const {
    std::vector<int> found;
    for (const auto& [id, castle] : castles) {
        // Discovery is judged by level 0 of the chain, and asked about only when the caller wants
        // it.
        const bool isKnown = !isCheckItemDiscovery || Ask(&DiscoveryManager::IsItemDiscovered, castle->PutItemID(), 0);
        if (!castle->IsFirstTimeConstructed() && isKnown) found.push_back(castle->PutItemID());
    }
    return found;
}

std::vector<int> CastleAndMineHelper::GetBuildedCastleItemIds() const {
    std::vector<int> found;
    for (const auto& [id, castle] : castles)
        if (castle->IsFirstTimeConstructed()) found.push_back(castle->PutItemID());
    return found;
}

int CastleAndMineHelper::GetCurrentCastleChestID() const {
    return castleChestMapping.Get(GetCurrentCastleItemId(), -1);
}

// --- What gives their pieces ---

bool CastleAndMineHelper::IsPlanter(int itemId) const {
    return std::ranges::any_of(castlePlanterMapping, [=](auto& entry) { return entry.second == itemId; });
}

int CastleAndMineHelper::GetCurrentCastlePlanterID() const {
    return castlePlanterMapping.Get(GetCurrentCastleItemId(), -1);
}

// Castles whose chain has no planter are skipped, so the result can be shorter than the list of
// chains.
std::vector<int> CastleAndMineHelper::GetOngoingCastlePlanterIds(bool isCheckItemDiscovery) const {
    std::vector<int> found;
    for (const int itemId : GetOngoingCastleItemIds(isCheckItemDiscovery))
        if (const int* planter = castlePlanterMapping.Find(itemId)) found.push_back(*planter);
    return found;
}

}  // namespace com::brenk::merge_game
