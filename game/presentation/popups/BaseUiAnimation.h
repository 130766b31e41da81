#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Animates a view in and out. It must call each callback exactly once: when the view may take input, and when it may be
// switched off.
class BaseUiAnimation : public Component {
public:
    virtual void ShowAnimation(Callback onShowAnimationComplete) = 0;  // the view is active already
    virtual void HideAnimation(Callback onHideAnimationComplete) = 0;

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
