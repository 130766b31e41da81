#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Stands over an area that is ready to be opened, with the button that opens it.
class RemoveCloudPopupView : public Component {
public:
    void Show();
    void Hide();
    void KillAllTween();
    bool IsShown() const { return object.IsActive(); }

    FIELDS_OF(Component)
    OPERATIONS(Show, Hide)

private:
    Tween showTween;
    Tween hideTween;
};

}  // namespace com::brenk::merge_game
