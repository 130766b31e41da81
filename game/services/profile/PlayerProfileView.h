/*
 * Brings together the player's identity, the switches for play and the ways to other windows.
 * Name, switches and community mark each have a private method that redraws them from stored
 * values, which both the opening and the handlers use. The picture popup works in the other
 * direction and calls UpdatePlayerProfilePicture on this window. A new part or button handler goes
 * into the lists below as well as into the class.
 */
#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/Switch.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The bare name is enough for the Ref below; the .cpp includes the whole type.
class ProfilePictureSelectionPopup;

// Who the player is, and how they like to play.
class PlayerProfileView : public BaseView, public Speaker {
public:
    // Saved as text: anything but "true", including a setting that was never written, means no.
    bool IsCommunityViewOpan() const;  // whether the player has ever looked at the community
    void UpdatePlayerProfilePicture(int index);

    void OnPictureButtonClick();
    void OnEditNameButtonClick();
    void OnCopyIdButtonClick();
    void OnLoginButtonClick();
    void OnSoundButtonClick();
    void OnMusicButtonClick();
    void OnNotificationButtonClick();
    // Unlike the other switches, this one may open a question before it changes anything.
    void OnCurrencyCollectButtonClick();
    void OnLanguageButtonClick();
    void OnCommunityButtonClick();
    void OnHelpButtonClick();
    void OnRateUsButtonClick();
    void OnPrivacyPolicyButtonClick();
    void OnCreditsButtonClick();
    void OnMoreGamesButtonClick();

    void Init() override;
    void OnShowStart() override;
    void SayAnew() override { ShowName(); }  // the language is chosen over this window

    FIELDS_OF(BaseView, profileImage, nameText, nameInput, userIdText, copyButton, accountText, versionText, sound,
              music, notification, currencyCollect, redNotification, languageRedNotification, helpButton, rateUsButton,
              pictureSelectionPopup)
    OPERATIONS(OnPictureButtonClick, OnEditNameButtonClick, OnCopyIdButtonClick, OnLoginButtonClick, OnSoundButtonClick,
               OnMusicButtonClick, OnNotificationButtonClick, OnCurrencyCollectButtonClick, OnLanguageButtonClick,
               OnCommunityButtonClick, OnHelpButtonClick, OnRateUsButtonClick, OnPrivacyPolicyButtonClick,
               OnCreditsButtonClick, OnMoreGamesButtonClick)

private:
    // Must run again when the language changes, because "You" is put into a plain label as
    // translated text.
    void ShowName();
    void OnNameWritten(std::string name);
    void ShowSwitches();
    void ActiveOrDeactiveRedNotification();

    Ref<Image> profileImage;
    Ref<Label> nameText;
    Ref<TextField> nameInput;  // in place of the name while it is written
    // The id is filled in as parameter 0, so the words around it can be translated.
    Ref<LocalizedLabel> userIdText;
    Ref<GameObject> copyButton;
    Ref<LocalizedLabel> accountText;
    Ref<Label> versionText;
    Ref<Switch> sound, music, notification, currencyCollect;
    Ref<GameObject> redNotification, languageRedNotification;
    // Shown only while ReviewAndHelpManager says that help or a review can be had.
    Ref<GameObject> helpButton, rateUsButton;
    // Its items look for this window among the objects above them, so the popup has to stay below
    // it.
    Ref<ProfilePictureSelectionPopup> pictureSelectionPopup;
};

}  // namespace com::brenk::merge_game
