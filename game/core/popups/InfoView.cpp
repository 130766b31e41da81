/*
 * Fills a popup with a title and a message, translated on request, and runs a callback on OK.
 */
#include "game/core/popups/InfoView.h"

#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(InfoView)

void InfoView::Show(const std::string& title, const std::string& infoMessage, bool isLocalize, Callback onOk) {
    const auto fill = [=, this] {
        titleText->text = isLocalize ? MergeLocalization::GetTranslate(title) : title;
        infoMessageText->text = isLocalize ? MergeLocalization::GetTranslate(infoMessage) : infoMessage;
        okAction = onOk;
    };
    Show({this, fill});
}

void InfoView::OnOKButtonClick() {
    Hide();
    // Emptied before the call, so the callback may show this view again with a new action.
    std::exchange(okAction, {})();
}

}  // namespace com::brenk::merge_game
