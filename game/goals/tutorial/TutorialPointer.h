#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A hand that points at something on the board.
class TutorialPointer : public Component {
public:
    void Show(vec3 offset, float rotation, const std::string& label);
    void Hide(Callback onHideComplete);

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
