#pragma once

#include "game/core/popups/PatientView.h"

namespace com::brenk::merge_game {

enum class ButtonType { RedButton, GreenButton, BlueButton };  // refuses or destroys; goes on; costs something

// A button that a message asks for.
struct MessageButton {
    ButtonType type = ButtonType::GreenButton;
    std::string text;  // a term, or a price
    Callback action = {};
    int gemsCount = 0;  // what it costs to press it
};
using MessageButtons = std::vector<MessageButton>;

// A message with up to three coloured buttons, each with an action and perhaps a price of its own.
class MessageView : public PatientView {
public:
    using PatientView::Show;
    // The buttons appear in the order of the list:
    //   question->Show("Quit?", "Quit help", true, {{ButtonType::RedButton, "Yes", {this, &Game::Quit}}});
    void Show(std::string titleTerm, std::string messageTerm, bool useTerm, MessageButtons buttons,
              Callback hideAction = {});
    // Closes the question to which this is an answer: it is out of date.
    void Withdraw(const Callback& answer);

    void OnRedButtonClick() { Press(ButtonType::RedButton); }
    void OnGreenButtonClick() { Press(ButtonType::GreenButton); }
    void OnBlueButtonClick() { Press(ButtonType::BlueButton); }
    void OnCloseButtonClick();

    FIELDS_OF(PatientView, titleText, messageText, buttonConfig)
    OPERATIONS(OnRedButtonClick, OnGreenButtonClick, OnBlueButtonClick, OnCloseButtonClick)

private:
    // One of the view's own buttons.
    struct OwnButton {
        Ref<Label> buttonText;
        Ref<Image> buttonImage;
        FIELDS(buttonText, buttonImage)
    };

    void ShowButtons();
    void Press(ButtonType type);

    Ref<Label> titleText;
    Ref<Label> messageText;
    OrderedMap<ButtonType, OwnButton> buttonConfig;
    MessageButtons asked;  // by the current caller
    Callback hideAction;
};

}  // namespace com::brenk::merge_game
