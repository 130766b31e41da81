#pragma once

#include "game/goals/story/DialogueConfig.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

// The lessons of a live event's isle. Each run tells its story and brings its quests; what lies between is taught once.
class ActiveEventTutorialManager : public TutorialManager {
public:
    std::shared_ptr<DialogueConfig> arrival;  // the story with which this chapter begins

    void TellArrival();
    void SkipWhatIsKnown(int step);  // to `step`, if another run has taught what lies before it
    void ShowEventTutorialCard();

    void OnStarted() override;

    FIELDS_OF(TutorialManager, arrival)
    OPERATIONS(TellArrival, SkipWhatIsKnown, ShowEventTutorialCard)

protected:
    std::string Place() const override;
    bool HasLessons() const override;
    void TellOfStep(int tutorialId, int step) override;
    void OnPlayed() override;
};

}  // namespace com::brenk::merge_game
