/*
 * Ties the lessons to a live event's isle and decides which steps a returning player skips. Two
 * keys matter: `Place` gives the run's save key, while the flag for known lessons belongs to the
 * isle as a whole. `OnPlayed` sets that flag, and `SkipWhatIsKnown` reads it in later runs.
 */
#include "game/events/active/ActiveEventTutorialManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/events/active/ActiveEventPopUps.h"
#include "game/events/active/EventDataManager.h"
#include "game/goals/story/StoryManager.h"
#include "game/goals/tutorial/TutorialMono.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventTutorialManager)

namespace {

// Runs and chapters come and go, the isle stays.
std::string KnownKey() {
    // `PlaceOf` turns each chapter's scene into the first chapter's, so lessons learnt in one
    // chapter count in the others.
    return ActiveEventHelper::Instance->Destinations().PlaceOf(SceneManager::CurrentScene()) + "LessonsKnown";
}

}  // namespace

std::string ActiveEventTutorialManager::Place() const { return EventDataManager::Instance->DataSaveKey(); }
bool ActiveEventTutorialManager::HasLessons() const { return EventDataManager::Instance->startTutorial; }

void ActiveEventTutorialManager::OnStarted() {
    if (!isTutorialPlayed) InitAllTutorials();
}

void ActiveEventTutorialManager::TellArrival() { Tell(&StoryManager::StartStory, arrival); }

void ActiveEventTutorialManager::SkipWhatIsKnown(int step) {
    // On a first visit this goes on by one step; once the flag is set, it jumps straight to
    // `step`.
    GetFlag(KnownKey()) ? CurrentTutorial()->MoveToStep(step) : CurrentTutorial()->MoveToNextStep();
}

void ActiveEventTutorialManager::OnPlayed() {
    SetFlag(KnownKey(), true);
    OnTutorialOver();
}

void ActiveEventTutorialManager::ShowEventTutorialCard() {
    GameplayUIManager::Instance->ShowView<ActiveEventInformationCard>();
}

void ActiveEventTutorialManager::TellOfStep(int tutorialId, int step) {
    // Only the very first step of the first lesson reports the start.
    if (tutorialId == 0 && step == 0)
        Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_StartEnd, Ask(&ActiveEventManager::GetEventName), "Start");
}

}  // namespace com::brenk::merge_game
