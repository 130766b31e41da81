#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Gives a thing on the board its turn in being drawn.
class RuntimeSortApplier : public Component {
public:
    void SetRenderOrder(int renderOrder);
    void ScanForSG();

    FIELDS_OF(Component, sortingGroup)

private:
    Ref<SortingGroup> sortingGroup;
};

// Draws the things on the board in the order of their distance from a point, in scenes where their place on the ground
// alone wouldn't do.
class RuntimeSortHandler : public Manager<RuntimeSortHandler> {
public:
    void OnStarted() override { Arrange(vec3(0)); }
    void Arrange(vec3 position);
    void FillItemList();
    void GetAllDecorations();  // takes all that there are in the scene

    FIELDS_OF(Manager<RuntimeSortHandler>, originPointZ, cellDecorations)

private:
    Ref<GameObject> originPointZ;
    std::vector<Ref<RuntimeSortApplier>> cellDecorations;
    std::vector<Ref<RuntimeSortApplier>> allItems;
};

}  // namespace com::brenk::merge_game
