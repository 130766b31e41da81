#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialMono.h"
#include "tests/diary/Islander.h"

// Newcomers touch whatever they like, and get through their lessons all the same.

using namespace com::brenk::merge_game;

namespace {

// Where the lessons stand; none while nobody teaches.
std::string Lesson() {
    const TutorialMono* lesson = Ask(&TutorialManager::CurrentTutorial);
    return lesson ? Text(lesson->TutorialId(), ".", lesson->CurrentStep()) : "";
}

// Does what is asked for until the lesson goes on.
void FollowLesson(const Json&) {
    constexpr float kLook = 0.5f, kLongest = 180;
    player::LiftAll();
    const std::string before = Lesson();
    Islander newcomer;
    for (const double latest = Clock::GameTime() + kLongest; Clock::GameTime() < latest; player::Play(kLook)) {
        if (before.empty() || Lesson() != before) return;
        newcomer.FollowTutorial();
    }
    Complain(Text("lesson ", before, " doesn't go on; one can read ", player::TextsInSight().Write()));
}

Json FollowLessonNow(Dice&) { return Lesson().empty() ? Json() : Step("follow lesson", true); }

void EndLessons() {
    for (const char* lessons : {"TutorialPlayed", "MetaTutorialPlayed", "IsPlayMetaViewTutorialInMainGame"})
        Settings::SetInt(lessons, 1);
}

const AddWords kLessons({
    .taught = {EndLessons},
    .steps = {{"follow lesson", FollowLesson}},
    .ideas = {{4, FollowLessonNow}},
});

}  // namespace
