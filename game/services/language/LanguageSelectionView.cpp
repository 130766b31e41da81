/*
 * Paints the language buttons and switches the language when one is pressed. When the window
 * starts to show, it fetches the map of known languages and gives each button below it a picture
 * and whether it may be pressed. A press goes back up to the window, to close it and repaint the
 * buttons.
 */
#include "game/services/language/LanguageSelectionView.h"

#include "game/core/popups/InfoView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GlobalUIManager.h"

namespace com::brenk::merge_game {

REGISTER(LanguageSelectionButton)
REGISTER(LanguageSelectionView)

void LanguageSelectionView::OnShowStart() {
    BaseView::OnShowStart();
    // The present map goes in as the fallback, so it stays if there is no remote one.
    languageSelectionButtonConfig = LanguageSelectionHelper::Known(languageSelectionButtonConfig);
    SetButtons();
}

void LanguageSelectionView::SetButtons() {
    for (auto* button : object.GetAllBelow<LanguageSelectionButton>()) {
        const bool* isReady = languageSelectionButtonConfig.Find(button->SetLanguage());
        // A language that isn't in the map keeps the picture and state it had.
        if (!isReady) continue;
        const bool isSpoken = button->SetLanguage() == MergeLocalization::CurrentLanguage();
        const Picture& ready = isSpoken ? redButtonImage : blueButtonImage;
        // The spoken language stays enabled even if its entry says false.
        button->SetButtonImage(isSpoken || *isReady ? ready : grayButtonImage, isSpoken || *isReady);
    }
}

void LanguageSelectionButton::SetButtonImage(const Picture& picture, bool isEnabled) {
    object.Need<Image>().picture = picture;
    isEnable = isEnabled;
}

void LanguageSelectionButton::OnButtonClick() {
    if (!isEnable) return ToastMessageView::Tell("Language Comming Soon");
    auto& view = object.NeedAbove<LanguageSelectionView>();
    view.Hide();
    if (setLanguage == MergeLocalization::CurrentLanguage()) return;
    MergeLocalization::Choose(setLanguage);
    view.SetButtons();
    if (auto* info = GlobalUIManager::Find<InfoView>())
        info->Show("Language", "Language changed SuccesFully..!!", true);
}

}  // namespace com::brenk::merge_game
