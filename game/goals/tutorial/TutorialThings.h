#pragma once

#include "engine/waits/Ear.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

// One of the things that a step of a tutorial does: it begins with the step and ends with it. Many wait for something
// to happen; then they do what content tells them, which as a rule is to go on: "then": "MoveToNextStep"
class TutorialThings : public Referable {
public:
    virtual void Init(int tutotialId) { tutorialId = tutotialId; }
    virtual void Active() = 0;
    virtual void Deactive() {}
    virtual bool IsPointless() const { return false; }  // what it asks for is done already, or can't be done

    Ear ear;  // open until its step ends

    FIELDS()

protected:
    static BaseCell* GetCell(int areaId, int cellId) { return Ask(&AreaManager::FindCell, areaId, cellId); }
    static bool Holds(const BaseCell* cell, int itemId, int level) {
        const BaseItem* item = cell ? cell->Item() : nullptr;
        return item && item->MyItemID() == itemId && item->Level() == level;
    }

    int tutorialId = 0;
};

// Waits for something to become of an item of some kind.
template <auto listen, class... More> class KindThing : public TutorialThings {
public:
    int itemId = 0;
    int itemLevel = 0;
    AuthoredEvent then;

    void Active() override { Tell(listen, ear.For(this, &KindThing::OnEvent)); }
    void OnEvent(int item, int level, More...) {
        if (item == itemId && level == itemLevel) then();
    }

    FIELDS_OF(TutorialThings, itemId, itemLevel, then)
};

}  // namespace com::brenk::merge_game
