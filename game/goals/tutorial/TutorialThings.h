#pragma once

#include "game/board/cells/AreaManager.h"

namespace com::brenk::merge_game {

// One of the things that a step of a tutorial does: it begins with the step and ends with it. Many wait for something
// to happen; then they do what content tells them, which as a rule is to go on: "then": "MoveToNextStep"
class TutorialThings : public Referable {
public:
    virtual void Init(int tutotialId) { tutorialId = tutotialId; }
    virtual void Active() = 0;
    virtual void Deactive() = 0;

    FIELDS()

protected:
    static BaseCell* GetCell(int areaId, int cellId) { return Ask(&AreaManager::FindCell, areaId, cellId); }

    int tutorialId = 0;
};

}  // namespace com::brenk::merge_game
