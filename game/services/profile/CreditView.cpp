/*
 * Moves a block of credits a little each frame and puts it back at its start after a full pass.
 */
#include "game/services/profile/CreditView.h"

namespace com::brenk::merge_game {

REGISTER(CreditView)

void CreditView::OnShowStart() {
    BaseView::OnShowStart();
    // Taken at the first opening only; later ones go back to it.
    if (!start) start = transformContent->Position();
    transformContent->SetPosition(*start);
}

// Once all lines have gone by, they come again.
void CreditView::OnFrame() {
    if (!canMove || !start || Touches::IsAnyHeld()) return;
    const vec2 place = transformContent->Position() + moveDirection * moveSpeed * Clock::FrameTime();
    // Content 1500 high in a parent of 800 starts over after 2300.
    const float way = transformContent->Size().y + Rect::Of(*transformContent->object.Parent())->Size().y;
    transformContent->SetPosition(glm::length(place - *start) < way ? place : *start);
}

}  // namespace com::brenk::merge_game
