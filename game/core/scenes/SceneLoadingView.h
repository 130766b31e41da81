#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Lies over everything while a scene goes.
class SceneLoadingView : public BaseView {
public:
    FIELDS_OF(BaseView)
};

// Lies over everything while something is done, and says what.
class InGameLoadingView : public BaseView {
public:
    using BaseView::Show;
    void Show(const std::string& message);

    FIELDS_OF(BaseView, loadingText)

private:
    Ref<Label> loadingText;
};

}  // namespace com::brenk::merge_game
