#pragma once

#include "game/board/cells/ItemPlacer.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

class BaseCell;
class CastleBeauty;
class MineFactory;

// Places the castles and mines on the board, and knows what each is made of. The first that still lacks buildings is
// the one that the player works on.
class CastleAndMineHelper : public PlacingManager<CastleAndMineHelper> {
public:
    void InitAllCastles();
    void InitAllMines();
    CastleBeauty* GetCastle(int id) const;
    CastleBeauty* GetCastleWithItemId(int itemId) const;  // the one that takes it
    void ActivateCastle(int castleId);                    // a building for it is ready
    bool IsFirstCastleConstructed() const;

    MineFactory* GetMine(int id) const;
    bool IsFirstMineUnlock() const;

    // What castles are made of, by chains; the level doesn't matter.
    bool IsCastleItem(int itemId) const { return castleChestMapping.Has(itemId); }
    int GetCurrentCastleItemId() const;  // of the castle that is being built, else of the last one; -1: none
    std::vector<int> GetOngoingCastleItemIds(bool isCheckItemDiscovery) const;
    std::vector<int> GetBuildedCastleItemIds() const;
    int GetCurrentCastleChestID() const;

    // Planters: they give the pieces that castles are made of.
    bool IsPlanter(int itemId) const;
    int GetCurrentCastlePlanterID() const;
    std::vector<int> GetOngoingCastlePlanterIds(bool isCheckItemDiscovery) const;

    bool Places(int itemId) const override {
        return itemId == ItemIDConstant::Castle || itemId == ItemIDConstant::Mine;
    }
    void PlaceItems() override;
    void OnStarted() override;

    FIELDS_OF(PlacingManager<CastleAndMineHelper>, createMine, castleChestMapping, castlePlanterMapping)

private:
    void OnItemPick(int itemId, int level, BaseCell* cell);
    void OnItemLetGo();

    bool createMine = false;                     // whether this board has any
    OrderedMap<int, Ref<MineFactory>> mines;     // by level
    OrderedMap<int, Ref<CastleBeauty>> castles;  // by level
    OrderedMap<int, int> castleChestMapping;     // from the chain that a castle takes to its chest
    OrderedMap<int, int> castlePlanterMapping;   // and to what gives its pieces
    Ref<CastleBeauty> wishing;                   // for what the player holds
};

}  // namespace com::brenk::merge_game
