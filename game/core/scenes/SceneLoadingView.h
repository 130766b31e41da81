#pragma once

#include "game/core/views/OverlayView.h"

namespace com::brenk::merge_game {

// Lies over everything while a scene goes.
class SceneLoadingView : public OverlayView {
public:
    FIELDS_OF(OverlayView)
};

// Lies over everything while something is done, and says what.
class InGameLoadingView : public OverlayView {
public:
    using OverlayView::Show;
    void Show(const std::string& message);

    // For work that no touch may disturb: a term says what it is.
    static void Cover(const std::string& term);
    static void Uncover();

    FIELDS_OF(OverlayView, loadingText)

private:
    Ref<Label> loadingText;
};

}  // namespace com::brenk::merge_game
