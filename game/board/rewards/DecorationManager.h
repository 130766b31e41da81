#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class BaseCell;

// The decorations that are made one after the other. Pieces of one that is complete turn into coins, and what gives
// pieces goes on to the next; draconite turns into water.
class DecorationManager : public Manager<DecorationManager> {
public:
    int UnlockLevel = 0;  // from which level on their pieces are given
    int draconiteUnlockLevel = 0;

    static int GetCurrentDecorationItemId();  // -1 when there is none
    bool IsDecorationItem(int itemId) const;
    bool IsComplete(int itemId) const;  // a decoration that was made: its pieces are good for nothing any more
    // The reward as it is, or, for a piece of a complete decoration, one of the next, or coins that are worth as much.
    static RewardConfig OfUse(const RewardConfig& reward);
    int DraconiteMaxLevel() const;

    // Called when one is complete.
    void RegisterOnDecorationItemAdd(Callback callback) { onDecorationItemAdd.Add(std::move(callback)); }
    void DergisterOnDecorationItemAdd(const Callback& callback) { onDecorationItemAdd.Remove(callback); }
    void OnDecorationItemAdd() { onDecorationItemAdd.Raise(); }

    // Told of each thing that comes to the board. If it completes a decoration, all other pieces of that become coins,
    // and in bubbles what `OfUse` says.
    void OnGrassAnimalDiscover(int itemId, int level, BaseCell* cell);

    void OnStarted() override;

    FIELDS_OF(Manager<DecorationManager>, decorationItems, UnlockLevel, draconiteUnlockLevel)

private:
    void OnDraconitePieceUnlock(int itemId, int level);

    std::vector<int> decorationItems;  // their chains, in the order in which they are made
    Listeners<> onDecorationItemAdd;
};

}  // namespace com::brenk::merge_game
