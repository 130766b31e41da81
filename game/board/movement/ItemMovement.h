#pragma once

#include "game/board/cells/BaseCell.h"
#include "game/board/movement/BaseItemMovement.h"
#include "game/board/movement/DropPlace.h"

namespace com::brenk::merge_game {

// The hand on the board's items: a finger that stays taps, or reads what can become of the item when it stays for long;
// any other drags it from cell to cell.
class ItemMovement : public BaseItemMovement {
public:
    bool ItemPick(vec3 position) override;
    vec3 ItemDrag(vec3 position) override;
    void ItemPut(vec3 position) override;
    void OnTouchCancel() override;
    bool IsStaticItem() const override;

    BaseCell* CellToPick(vec3 position) const;  // that a finger there means
    BaseCell* PickedCell() const { return pickedCell.Get(); }
    void PickSetPickItem(int itemType, int itemLevel);  // the only one that may be picked; -1 means any

    using PutEvent = CallbackWith<BaseCell*, BaseItem*>;  // the cell under the finger, perhaps none, and the item
    void RegisterOnItemPut(PutEvent callback) { onItemPut.Add(std::move(callback)); }
    void DeregisterOnItemPut(const PutEvent& callback) { onItemPut.Remove(callback); }
    void SendHome() { isSentHome = true; }  // for listeners of `onItemPut`: this drop doesn't count

    FIELDS_OF(BaseItemMovement, cellLayerMask, signLayerMask, dropPlace)

private:
    void OnTapWindowOver();
    void ShowPromise() const;
    void CheckHold();
    bool LetsPick(const BaseItem& item) const;
    BaseCell* CellAt(vec3 position, Hit& hit) const;
    BaseCell* CellBehind(vec3 position) const;
    void PickBehind();
    void ShowHidden(vec3 position) const;
    BaseCell* CellUnder(vec3 position, Hit& hit) const;
    bool IsFingerStill() const;
    bool IsReading(vec3 position) const;
    vec3 Grip() const;
    void ShowAside(bool isThere);
    void DropAside();
    void Forget();

    LayerMask cellLayerMask{"Cell"};
    LayerMask signLayerMask{"Sign"};  // what hangs over an item
    Ref<DropPlace> dropPlace;         // beside the board; there may be none
    Ref<BaseCell> pickedCell;
    Ref<BaseCell> behind;  // over which the touched sign hangs; none once it is clear which item is meant
    DelayedCall singleTapWaitTween;
    bool holdCall = false;  // the strip tells what can become of the item
    bool isMoved = false;
    bool isTaken = true;   // the item would be, if it were dropped where it hovers
    bool isAside = false;  // over the drop place
    bool isSentHome = false;
    DateTime lastTime;
    vec2 pickedAt{0};  // on the screen
    vec3 itemPos{0};
    int itemType = -1;
    int level = 0;
    Listeners<BaseCell*, BaseItem*> onItemPut;
};

}  // namespace com::brenk::merge_game
