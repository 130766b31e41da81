/*
 * Numbers the things on the board by their distance from a point, so that the nearest gets order
 * 0. The handler collects the appliers of the board's items and the listed decorations anew at
 * each call, and each applier passes its number to a sorting group, which it finds or adds when
 * first needed.
 */
#include "game/board/effects/RuntimeSortHandler.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

REGISTER(RuntimeSortApplier)
REGISTER(RuntimeSortHandler)

void RuntimeSortApplier::SetRenderOrder(int renderOrder) {
    if (!sortingGroup) ScanForSG();
    sortingGroup->order = renderOrder;
}

void RuntimeSortApplier::ScanForSG() {
    auto* group = object.Get<SortingGroup>();
    sortingGroup = group ? group : &object.Add<SortingGroup>();
    sortingGroup->layer = SortingLayer::ItemLayer;
}

// The nearest comes first.
void RuntimeSortHandler::Arrange(vec3) {
    allItems.clear();
    FillItemList();
    // The distance below reads through each entry, so empty ones have to go first.
    std::erase_if(allItems, [](auto& one) { return !one; });
    const vec3 origin = originPointZ ? originPointZ->Position() : vec3(0);
    const auto distance = [origin](auto& one) {
        const vec3 way = one->object.Position() - origin;
        // The squared distance gives the same order without a root.
        return glm::dot(way, way);
    };
    // Things equally far away keep the order they were collected in, items before decorations, so
    // they don't swap from call to call.
    std::ranges::stable_sort(allItems, [&](auto& a, auto& b) { return distance(a) < distance(b); });
    for (size_t i = 0; i < allItems.size(); ++i) allItems[i]->SetRenderOrder(int(i));
}

void RuntimeSortHandler::FillItemList() {
    if (const auto* board = AreaManager::Instance.Get())
        for (BaseItem* item : board->GetAllItems()) AddOnce(allItems, item->SortApplier());
    Append(allItems, cellDecorations);
}

void RuntimeSortHandler::GetAllDecorations() {
    cellDecorations.clear();
    for (RuntimeSortApplier* one : Scenes::All<RuntimeSortApplier>()) cellDecorations.push_back(one);
}

}  // namespace com::brenk::merge_game
