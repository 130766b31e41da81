#pragma once

#include "game/core/views/BaseView.h"
#include "game/services/language/LanguageSelectionHelper.h"

namespace com::brenk::merge_game {

// One language, by the name that it gives itself.
class LanguageSelectionButton : public Component {
public:
    const std::string& SetLanguage() const { return setLanguage; }
    void SetButtonImage(const Picture& picture, bool isEnabled);
    void OnButtonClick();

    FIELDS_OF(Component, setLanguage, isEnable)
    OPERATIONS(OnButtonClick)

private:
    std::string setLanguage;  // as its file of texts is called
    bool isEnable = false;
};

// In which language the island speaks.
class LanguageSelectionView : public BaseView {
public:
    void SetButtons();

    void OnShowStart() override;

    FIELDS_OF(BaseView, blueButtonImage, redButtonImage, grayButtonImage, languageSelectionButtonConfig)

private:
    Picture blueButtonImage, redButtonImage, grayButtonImage;  // ready, spoken now, still to be learnt
    LanguageSelectionHelper::Languages languageSelectionButtonConfig;
};

}  // namespace com::brenk::merge_game
