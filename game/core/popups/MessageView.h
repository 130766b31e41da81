#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

enum class ButtonType { RedButton, GreenButton, BlueButton };

// A button that a message asks for. The view's own buttons are of this class too; they hold the label and the picture.
struct MessageViewBaseButtonConfig {
    ButtonType buttonType = ButtonType::RedButton;
    Ref<Label> buttonText;
    Ref<Image> buttonImage;
    int gemsCount = 0;  // what it costs to press it

    MessageViewBaseButtonConfig() = default;
    explicit MessageViewBaseButtonConfig(ButtonType type) : buttonType(type) {}
    virtual ~MessageViewBaseButtonConfig() = default;
    virtual std::string GetButtonName() const { return ""; }
    virtual Callback GetButtonAction() const { return {}; }
    FIELDS(buttonText, buttonImage)
};

struct MessageViewRedButtonConfig : MessageViewBaseButtonConfig {
    std::string redButtonText;
    Callback redButtonAction;

    MessageViewRedButtonConfig() : MessageViewBaseButtonConfig(ButtonType::RedButton) {}
    std::string GetButtonName() const override { return redButtonText; }
    Callback GetButtonAction() const override { return redButtonAction; }
};

struct MessageViewGreenButtonConfig : MessageViewBaseButtonConfig {
    std::string greenButtonText;
    Callback greenButtonAction;

    MessageViewGreenButtonConfig() : MessageViewBaseButtonConfig(ButtonType::GreenButton) {}
    std::string GetButtonName() const override { return greenButtonText; }
    Callback GetButtonAction() const override { return greenButtonAction; }
};

struct MessageViewBlueButtonConfig : MessageViewBaseButtonConfig {
    std::string blueButtonText;
    Callback blueButtonAction;

    MessageViewBlueButtonConfig() : MessageViewBaseButtonConfig(ButtonType::BlueButton) {}
    std::string GetButtonName() const override { return blueButtonText; }
    Callback GetButtonAction() const override { return blueButtonAction; }
};

using MessageButtons = std::vector<std::shared_ptr<MessageViewBaseButtonConfig>>;

// A message with up to three coloured buttons, each with an action and perhaps a price of its own.
class MessageView : public BaseView {
public:
    using BaseView::Show;
    // The buttons appear in the order of the list; their labels are shown as they are.
    void Show(std::string titleTerm, std::string messageTerm, bool useTerm, MessageButtons buttons,
              Callback hideAction = {});

    void OnRedButtonClick() { Press(ButtonType::RedButton); }
    void OnGreenButtonClick() { Press(ButtonType::GreenButton); }
    void OnBlueButtonClick() { Press(ButtonType::BlueButton); }
    void OnCloseButtonClick();

    FIELDS_OF(BaseView, titleText, messageText, buttonConfig)
    OPERATIONS(OnRedButtonClick, OnGreenButtonClick, OnBlueButtonClick, OnCloseButtonClick)

private:
    void ShowButtons();
    void Press(ButtonType type);

    Ref<Label> titleText;
    Ref<Label> messageText;
    OrderedMap<ButtonType, MessageViewBaseButtonConfig> buttonConfig;
    MessageButtons messageViewButtonConfig;  // what the current caller asked for
    Callback hideAction;
};

}  // namespace com::brenk::merge_game
