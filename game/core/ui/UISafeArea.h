#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Keeps parts of the UI clear of what a phone's camera or round corners cover at its left and right: they hold to the
// edges of what is left between.
class UISafeArea : public Component {
public:
    void OnCreated() override;
    void OnFrame() override;

    FIELDS_OF(Component, safeAreaTransform)

private:
    void Apply();

    struct Anchors {
        vec2 min, max;
    };

    std::vector<Ref<Rect>> safeAreaTransform;
    std::vector<Anchors> authored;
    vec2 lastSafeArea{0};  // from the left to the right, in parts of the screen's width
};

}  // namespace com::brenk::merge_game
