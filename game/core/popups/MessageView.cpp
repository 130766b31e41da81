/*
 * Shows a question with the buttons its caller asked for and runs the action of the one pressed.
 * Show packs the whole request into a fill callback, which PatientView runs or queues; the fill
 * sets asked and hideAction, and presses, closing and Withdraw go by those.
 */
#include "game/core/popups/MessageView.h"

#include "game/core/save/DataManager.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(MessageView)

void MessageView::Show(std::string titleTerm, std::string messageTerm, bool useTerm, MessageButtons buttons,
                       Callback onHide) {
    // Captures copies, since the fill may run long after this call, when the view is free; until
    // then the open message keeps its own buttons and actions.
    const auto fill = [=, this] {
        asked = buttons;
        hideAction = onHide;
        titleText->text = useTerm ? MergeLocalization::GetTranslate(titleTerm) : titleTerm;
        messageText->text = useTerm ? MergeLocalization::GetTranslate(messageTerm) : messageTerm;
        ShowButtons();
    };
    Show({this, fill});
}

void MessageView::Withdraw(const Callback& answer) {
    // Compares with the actions of the message now shown, so a late withdrawal can't close
    // somebody else's question.
    if (IsActive() && std::ranges::count(asked, answer, &MessageButton::action)) Hide();
}

void MessageView::ShowButtons() {
    for (auto& [type, own] : buttonConfig) own.buttonImage->object.SetActive(false);
    for (const MessageButton& button : asked) {
        auto* own = buttonConfig.Find(button.type);
        if (!own) continue;
        own->buttonText->text = MergeLocalization::GetTranslate(button.text);
        own->buttonImage->object.SetActive(true);
        // Moving each button behind the earlier ones gives them the order of the list, whatever
        // their order in buttonConfig.
        own->buttonImage->object.SetAsLastSibling();
    }
}

void MessageView::Press(ButtonType type) {
    const auto pressed = std::ranges::find(asked, type, &MessageButton::type);
    // A click on a button that the message didn't ask for just closes the view.
    if (pressed == asked.end()) return Hide();
    const auto go = [this, action = pressed->action] {
        action();
        Hide();
    };
    if (pressed->gemsCount == 0)
        go();
    else
        DataManager::Gems().Add(-pressed->gemsCount, {this, go});
}

void MessageView::OnCloseButtonClick() {
    hideAction();
    Hide();
}

}  // namespace com::brenk::merge_game
