/*
 * Puts a translated question on the view and keeps the callback for yes before the inherited Show
 * opens it.
 */
#include "game/core/popups/QuitView.h"

#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(QuitView)

void QuitView::Show(const std::string& title, const std::string& infoMessage, Callback onYes) {
    titleText->text = MergeLocalization::GetTranslate(title);
    infoMessageText->text = MergeLocalization::GetTranslate(infoMessage);
    yesAction = std::move(onYes);
    Show();
}

void QuitView::OnYesButtonClick() {
    // Without a stored callback a yes only writes an error to the log, and the view stays as it
    // is.
    if (yesAction)
        yesAction();
    else
        LogError("Pass valid ok action");
}

}  // namespace com::brenk::merge_game
