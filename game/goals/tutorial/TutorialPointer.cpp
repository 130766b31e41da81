/*
 * Show and Hide each hand only their own name to NotBuiltYet; no argument, Hide's callback
 * included, is used.
 */
#include "game/goals/tutorial/TutorialPointer.h"

namespace com::brenk::merge_game {

void TutorialPointer::Show(vec3, float, const std::string&) { NotBuiltYet("TutorialPointer::Show"); }

void TutorialPointer::Hide(Callback) { NotBuiltYet("TutorialPointer::Hide"); }

}  // namespace com::brenk::merge_game
