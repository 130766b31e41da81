#pragma once

#include "game/board/movement/ItemMovement.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Offers each touch to the ways of moving things, in their order, and leads it to the one that took it.
class ItemMovementHelper : public Manager<ItemMovementHelper> {
public:
    merge_game::ItemMovement* ItemMovement() const { return cellItemMovement.Get(); }
    bool IsAnyItemPicked() const { return isAnyThingPick; }  // something owns the touch: an item, a bubble, the shovel
    bool IsItemPicked() const { return cellItemMovement && cellItemMovement->PickedCell(); }
    bool IsItemStatic() const { return itemMovement && itemMovement->IsStaticItem(); }
    vec3 ItemCurrentPosition{0};

    void CancelPickItem();
    static void HideChain();  // the strip that tells what can become of an item

    // Item id, level and the cell that the item was picked from.
    using ItemEvent = CallbackWith<int, int, BaseCell*>;
    void RegisterOnItemPick(ItemEvent callback) { onItemPick.Add(std::move(callback)); }
    void DeRegisterOnItemPick(const ItemEvent& callback) { onItemPick.Remove(callback); }
    void OnItemPick(int itemId, int level, BaseCell& cell) { onItemPick.Raise(itemId, level, &cell); }
    void RegisterOnItemDrag(ItemEvent callback) { onItemDrag.Add(std::move(callback)); }
    void DeRegisterOnItemDrag(const ItemEvent& callback) { onItemDrag.Remove(callback); }
    void OnItemDrag(int itemId, int level, BaseCell& cell) { onItemDrag.Raise(itemId, level, &cell); }
    void RegisterOnItemPut(ItemEvent callback) { onItemPut.Add(std::move(callback)); }
    void DeRegisterOnItemPut(const ItemEvent& callback) { onItemPut.Remove(callback); }
    void OnItemPut(int itemId, int level, BaseCell& cell) { onItemPut.Raise(itemId, level, &cell); }
    void RegisterOnItemLetGo(Callback callback) { onItemLetGo.Add(std::move(callback)); }  // whatever becomes of it
    void OnItemLetGo() { onItemLetGo.Raise(); }

    void OnStarted() override;
    void OnFrame() override;

    FIELDS_OF(Manager<ItemMovementHelper>, listOfMovement, cellItemMovement)

private:
    void OnMouseDown(vec3 position);
    void OnMouseMove(vec3 position);
    void OnMouseUp(vec3 position);
    void OnUIClick(vec3 position);
    void OnUIPointerUp(vec3 position);
    void Put(vec3 position);
    void Forget();

    std::vector<Ref<BaseItemMovement>> listOfMovement;
    Ref<merge_game::ItemMovement> cellItemMovement;
    Ref<BaseItemMovement> itemMovement;  // whose touch it is
    bool isAnyThingPick = false;
    bool isUIClickEnable = false;
    Ref<BaseCell> lastPickCell;
    Listeners<int, int, BaseCell*> onItemPick, onItemDrag, onItemPut;
    Listeners<> onItemLetGo;
};

}  // namespace com::brenk::merge_game
