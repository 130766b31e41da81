#pragma once

#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

// The lessons of the second island: Ada shows how its sleepers are woken, fed and brought home.
class MetaTutorialManager : public TutorialManager {
public:
    void SayInMarket(const std::string& term);  // Ada does, before her stall

    void OnStarted() override;

    FIELDS_OF(TutorialManager)
    OPERATIONS(SayInMarket)

protected:
    std::string Place() const override { return "Meta"; }
    void TellOfStep(int tutorialId, int step) override;
    void OnPlayed() override { OnTutorialOver(); }
};

}  // namespace com::brenk::merge_game
