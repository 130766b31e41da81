#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A panel inside a view, which finds it by its class.
class SubView : public Component {
public:
    virtual void InitSubView() {}
    virtual void Show() { object.SetActive(true); }
    virtual void Hide() { object.SetActive(false); }
    bool IsActive() const { return object.IsActive(); }

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
