#pragma once

#include "game/board/cells/AreaManager.h"
#include "tests/runner/Words.h"

// How somebody at a phone gets things done on the board: looks where they lie, drags them, and answers what opens.
namespace hands {

using namespace com::brenk::merge_game;

constexpr int kLeastRoom = 3;  // free cells without which nothing can be dug, opened or built any more
int FreeCells();               // on open land

bool IsClear(vec2 point);  // in view, and neither a counter nor a button lies over it

// Pulls the land until the place can be touched; false when it can't.
bool LookAt(vec3 place);
void StepBack();                                      // until enough of the land is in view to bring things together
bool Tap(vec3 place);                                 // the ground there, or what stands on it
bool Drag(const BaseCell& from, const BaseCell& to);  // from any screen to any other

// A part of a window or of the screen. False when another window has opened over it meanwhile.
bool TapOn(const Component& part);

// By its name, wherever it is seen; false when it isn't.
bool PressButton(std::string_view name, const GameObject* below = nullptr);

// The button of what stands over the land, which is looked at first.
bool Press(const Component& offer);

// Presses what ends the window that is open, or goes back from what would cost something. False: none is open.
bool AnswerWindow();

// Says yes to a question, which is to be open in a moment.
bool Agree();

// Drags the shovel onto what lies there, and says yes. False where there is no shovel.
bool DigAway(const BaseCell& cell);

// Taps an item, and says yes to what it asks. False when nothing came of it.
bool Use(const BaseItem& item);

}  // namespace hands
