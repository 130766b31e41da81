#include "game/core/popups/MessageView.h"

#include "game/core/save/DataManager.h"
#include "game/services/localization/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(MessageView)

void MessageView::Show(std::string titleTerm, std::string messageTerm, bool useTerm, MessageButtons buttons,
                       Callback onHide) {
    const auto fill = [=, this] {
        messageViewButtonConfig = buttons;
        hideAction = onHide;
        titleText->text = useTerm ? MergeLocalization::GetTranslate(titleTerm) : titleTerm;
        messageText->text = useTerm ? MergeLocalization::GetTranslate(messageTerm) : messageTerm;
        ShowButtons();
    };
    Show({this, fill});
}

void MessageView::ShowButtons() {
    for (auto& entry : buttonConfig) entry.second.buttonImage->object.SetActive(false);
    for (auto& asked : messageViewButtonConfig) {
        auto* own = buttonConfig.Find(asked->buttonType);
        if (!own) continue;
        own->buttonText->text = asked->GetButtonName();
        own->buttonImage->object.SetActive(true);
        own->buttonImage->object.SetAsLastSibling();
    }
}

void MessageView::Press(ButtonType type) {
    Callback action;
    int price = 0;
    for (auto& asked : messageViewButtonConfig) {
        if (asked->buttonType != type) continue;
        action = asked->GetButtonAction();
        price = asked->gemsCount;
        break;
    }
    const auto go = [this, action] {
        action();
        Hide();
    };
    if (price == 0)
        go();
    else
        DataManager::Gems().Add(-price, {this, go});
}

void MessageView::OnCloseButtonClick() {
    hideAction();
    Hide();
}

}  // namespace com::brenk::merge_game
