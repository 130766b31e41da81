/*
 * Answers whether a lesson step is behind the player, which holds on every island but the main
 * one, and turns an action away with a toast while a lesson runs.
 */
#include "game/core/views/Lessons.h"

#include "game/core/popups/PopupTexts.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

bool IsPast(Lesson lesson, int step) {
    return Realm::Here().Island() != GameType::MainGame || !isLessonAhead(lesson, step);
}

bool IsHeldByLesson() {
    if (!isLessonRunning()) return false;
    ToastMessageView::Tell(ToastMessageConstant::CompleteTutorial);
    return true;
}

}  // namespace com::brenk::merge_game
