#pragma once

#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// A place in the bag. Whoever sleeps there is pulled out of it; a finger that goes to the side moves the list.
class MetaStorageItemButtonSlot : public Component, public PressHandler {
public:
    void Show(int itemId, int level);
    void ShowEmpty();

    void OnPointerDown(const Pointer& pointer) override;
    void OnPointerUp(const Pointer&) override { watching.Stop(); }

    FIELDS_OF(Component, iconImage)

private:
    Routine WaitForPull(vec2 pressedAt);
    bool HasLeft(vec2 pressedAt) const;

    Ref<Image> iconImage;
    int itemId = -1;  // nobody
    int level = 0;
    RoutineRun watching;
};

// Beside the bag's button: how many of an animal are in there. One of them can be pulled out.
class MetaItemCountInfoButton : public Component {
public:
    void Show(int itemId, int level, Component& asker);  // as long as `asker` is there

    void OnFrame() override;

    FIELDS_OF(Component, slot, itemCount)

private:
    Ref<MetaStorageItemButtonSlot> slot;
    Ref<Label> itemCount;
    int itemId = -1;
    int level = 0;
    Ref<Component> asker;
    Growth growth;
};

}  // namespace com::brenk::merge_game
