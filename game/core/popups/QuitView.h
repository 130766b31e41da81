#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Asks a question that ends in yes or no: whether to leave the game.
class QuitView : public BaseView {
public:
    using BaseView::Show;
    void Show(const std::string& title, const std::string& infoMessage, Callback yesAction);

    void OnYesButtonClick();  // the view stays open
    void OnNoButtonClick() { Hide(); }
    void OnCloseButtonClick() { Hide(); }

    FIELDS_OF(BaseView, titleText, infoMessageText)
    OPERATIONS(OnYesButtonClick, OnNoButtonClick, OnCloseButtonClick)

private:
    Ref<Label> titleText;
    Ref<Label> infoMessageText;
    Callback yesAction;
};

}  // namespace com::brenk::merge_game
