#pragma once

#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// Stands over an area that is ready to be opened, with the button that opens it.
class RemoveCloudPopupView : public Component {
public:
    void Show() { growth.Grow(object, vec3(1), kSeconds); }
    void Hide() { growth.Shrink(object, kSeconds); }
    void KillAllTween() { growth.Stop(); }
    bool IsShown() const { return object.IsActive(); }

    FIELDS_OF(Component)
    OPERATIONS(Show, Hide)

private:
    static constexpr float kSeconds = 0.3f;
    Growth growth;
};

}  // namespace com::brenk::merge_game
