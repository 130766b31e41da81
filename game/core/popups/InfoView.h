/*
 * A message with a title, a text and an OK action, which come in together through the longer Show;
 * PatientView's own Show stays callable beside it.
 */
#pragma once

#include "game/core/popups/PatientView.h"

namespace com::brenk::merge_game {

// Tells something; who presses OK sets off an action.
class InfoView : public PatientView {
public:
    using PatientView::Show;
    void Show(const std::string& title, const std::string& infoMessage, bool isLocalize, Callback okAction = {});

    void OnOKButtonClick();
    // Closing only hides the view; okAction isn't called here.
    void OnCloseButtonClick() { Hide(); }

    FIELDS_OF(PatientView, titleText, infoMessageText)
    OPERATIONS(OnOKButtonClick, OnCloseButtonClick)

private:
    Ref<Label> titleText;
    Ref<Label> infoMessageText;
    Callback okAction;
};

}  // namespace com::brenk::merge_game
