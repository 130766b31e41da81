/*
 * Switches its object on or off at each step the tutorial manager announces, and once at the start
 * for the remembered step, which may have begun before it listened.
 */
#include "game/goals/tutorial/TutorialObjectActivator.h"

#include "game/core/views/Lessons.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

REGISTER(TutorialObjectActivator)

void TutorialObjectActivator::OnStarted() {
    auto* lessons = TutorialManager::Instance.Get();
    if (!lessons) return;
    lessons->RegisterOnTutorialStepStart({this, &TutorialObjectActivator::OnTutorialStepChange});
    OnTutorialStepChange(lessons->tutorialServerData.tutorialId, lessons->tutorialServerData.tutorialStep);
}

void TutorialObjectActivator::OnTutorialStepChange(int tutorialId, int tutorialStep) {
    if (!isInLesson()) return;
    const int64_t now = TutorialManager::OrderOf(tutorialId, tutorialStep);
    const bool isBetween = now >= TutorialManager::OrderOf(startTutorialId, startTutorialStep) &&
                           now <= TutorialManager::OrderOf(endTutorialId, endTutorialStep);
    // Both ends belong to the range: from 102 to 200, step 105 is inside. With `active` false the
    // object is then hidden.
    object.SetActive(isBetween == active);
}

}  // namespace com::brenk::merge_game
