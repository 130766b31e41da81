/*
 * Fills the profile window and carries out its buttons. Each opening reads name, picture, login
 * state and settings anew from their managers and puts the picture choice away. Handlers that
 * change something store it in a manager or in the settings first and redraw from there, so the
 * window shows what was really kept. The red marks for language and community go out once the
 * player has looked there.
 */
#include "game/services/profile/PlayerProfileView.h"

#include "game/core/popups/MessageView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/GamePlaySettingManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/Constant.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/gates/MaintenanceManager.h"
#include "game/services/language/LanguageSelectionView.h"
#include "game/services/login/LoginManager.h"
#include "game/services/login/LoginView.h"
#include "game/services/profile/CreditView.h"
#include "game/services/profile/PlayerProfileManager.h"
#include "game/services/profile/ProfilePictureSelectionPopup.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/services/review/ReviewAndHelpManager.h"
#include "outside/Links.h"

namespace com::brenk::merge_game {

REGISTER(PlayerProfileView)

namespace {
constexpr const char* IS_COMMUNITY_VIEW_OPEN = "isCommunityViewOpen";
constexpr int kFirstCommunityLevel = 6;

void Note(const std::string& setting) { Tell(&AnalyticsEventManager::LogEvent_SettingButton_Data, setting); }
}  // namespace

void PlayerProfileView::Init() {
    BaseView::Init();
    // Added in Init and not in OnShowStart, where each opening would add one more listener and a
    // name would be handled several times.
    nameInput->onWritten.Add({this, &PlayerProfileView::OnNameWritten});
}

void PlayerProfileView::OnShowStart() {
    BaseView::OnShowStart();
    profileImage->picture = PlayerProfileManager::Instance->GetPictureRender(-1);
    ShowName();
    // Without a login there is no id to show or copy, so the label gets "NONE" and the button is
    // hidden.
    userIdText->SetParameter(0, PlayfabManager::IsLoggedIn() ? PlayfabManager::PlayfabId() : "NONE");
    copyButton->SetActive(PlayfabManager::IsLoggedIn());
    // Only a Google login turns this into "Sign out"; a player logged in some other way still
    // reads the offer.
    accountText->SetTerm(Ask(&LoginManager::IsLoggedIn, LoginType::Google) ? "Sign out" : "Keep it safe");
    versionText->text = Text("v", Ask(&MaintenanceManager::GameVersion));
    helpButton->SetActive(Ask(&ReviewAndHelpManager::CanHelp));
    rateUsButton->SetActive(Ask(&ReviewAndHelpManager::CanReview));
    languageRedNotification->SetActive(!Ask(&LanguageSelectionHelper::IsShowLanguageSelectionView));
    ActiveOrDeactiveRedNotification();
    ShowSwitches();
    // Brings the profile part back if the window was last closed while the pictures were open.
    pictureSelectionPopup->HidePopup();
}

// --- Who the player is ---

void PlayerProfileView::OnPictureButtonClick() { pictureSelectionPopup->ShowPopup(); }

// The lock isn't checked here: PictureItem does that before it calls. The index is saved first,
// because UpdateTickStatus reads the saved one.
void PlayerProfileView::UpdatePlayerProfilePicture(int index) {
    PlayerProfileManager::Instance->SetCurrentPictureConfig(index);
    profileImage->picture = PlayerProfileManager::Instance->GetPictureRender(index);
    pictureSelectionPopup->UpdateTickStatus();
}

// Also ends editing, as the label takes the place of the input field again.
void PlayerProfileView::ShowName() {
    nameText->text = PlayerProfileManager::Instance->NameForOneself();
    nameText->object.SetActive(true);
    nameInput->object.SetActive(false);
}

void PlayerProfileView::OnEditNameButtonClick() {
    // ChosenName is empty for a default name, so the player starts with an empty field and not
    // with "user_" and a row of digits.
    nameInput->Write(PlayerProfileManager::Instance->ChosenName());
    nameText->object.SetActive(false);
    nameInput->object.SetActive(true);
    EventSystem::Select(&nameInput->object);
}

// Who leaves the field empty keeps the old name.
void PlayerProfileView::OnNameWritten(std::string name) {
    // Blanks alone count as empty. Any other name is saved just as it was typed, with blanks at
    // its ends.
    if (name.find_first_not_of(' ') != name.npos) PlayerProfileManager::Instance->SetUsername(name);
    ShowName();
}

void PlayerProfileView::OnCopyIdButtonClick() {
    outside::Links::Get().Copy(PlayfabManager::PlayfabId());
    ToastMessageView::Tell("Copy successfully");
}

void PlayerProfileView::OnLoginButtonClick() {
    // The refusals have an order: sign-in isn't offered, a lesson holds the player, which is
    // passed over without a message, or the level is too low. If sign-in begins at level 5, a
    // player at level 4 is told of level 5 and one at 5 gets the login window.
    if (!Ask(&LoginManager::IsSignInOffered)) return ToastMessageView::Tell(ToastMessageConstant::ComingSoon);
    if (IsHeldByLesson()) return;
    if (const int from = LoginManager::Instance->SignInLevel(); DataManager::Level().Value() < from)
        return ToastMessageView::Tell(MergeLocalization::UnlockAtLevel(from), false);
    if (auto* login = GameplayUIManager::Find<LoginView>()) login->Show(false);
}

// --- How they like to play ---

void PlayerProfileView::ShowSwitches() {
    // All four are set from the stored settings, so a handler needn't know how its own switch
    // looked before.
    sound->Turn(SoundManager::Instance->IsSoundOn());
    music->Turn(SoundManager::Instance->IsMusicOn());
    notification->Turn(GamePlaySettingManager::Instance->IsNotificationOn());
    currencyCollect->Turn(GamePlaySettingManager::Instance->IsCurrencyCollectOn());
}

void PlayerProfileView::OnSoundButtonClick() {
    SoundManager::Instance->SetSFXVolume(!SoundManager::Instance->IsSoundOn());
    // Read back after the change, so the event names the new state.
    Note(SoundManager::Instance->IsSoundOn() ? "SoundOn" : "SoundOff");
    ShowSwitches();
}

void PlayerProfileView::OnMusicButtonClick() {
    SoundManager::Instance->SetMusicVolume(!SoundManager::Instance->IsMusicOn());
    Note(SoundManager::Instance->IsMusicOn() ? "MusicOn" : "MusicOff");
    ShowSwitches();
}

void PlayerProfileView::OnNotificationButtonClick() {
    auto& settings = *GamePlaySettingManager::Instance;
    // Local reminders ask for this setting when they are scheduled, so a change counts from the
    // next pause on.
    settings.SetIsNotificationOn(!settings.IsNotificationOn());
    Note(settings.IsNotificationOn() ? "NotificationOn" : "IsNotificationOff");
    ShowSwitches();
}

// Who wants to collect without a question is asked once more.
void PlayerProfileView::OnCurrencyCollectButtonClick() {
    const bool isOn = GamePlaySettingManager::Instance->IsCurrencyCollectOn();
    Note(isOn ? "CurrencyCollectOn" : "CurrencyCollectOff");
    const auto turn = [this](bool toOn) {
        GamePlaySettingManager::Instance->SetIsCurrencyCollectOn(toOn);
        ShowSwitches();
    };
    // Turning on happens at once; only turning off has to be confirmed.
    if (!isOn) return turn(true);
    // Nothing is stored yet, so the switch is drawn as on while the question is open. No has no
    // callback and leaves the setting alone; Yes stores the change and draws the switches again.
    ShowSwitches();
    if (auto* question = GameplayUIManager::Find<MessageView>())
        question->Show("Collection Confirmation", "Item Collcetion Message", true,
                       {{ButtonType::RedButton, LocalizationKeyConstant::No},
                        {ButtonType::GreenButton, LocalizationKeyConstant::Yes, {this, [=] { turn(false); }}}});
}

void PlayerProfileView::OnLanguageButtonClick() {
    // With the flag off the red mark stays, since the player hasn't seen the languages yet.
    if (!FirebaseRemoteConfig::IsFeatureEnable("localizationEnable"))
        return ToastMessageView::Tell(ToastMessageConstant::ComingSoon);
    GlobalUIManager::Instance->ShowView<LanguageSelectionView>();
    Tell(&LanguageSelectionHelper::SetIsShowLanguageSelectionView, true);
    languageRedNotification->SetActive(false);
}

// --- Where else to look ---

bool PlayerProfileView::IsCommunityViewOpan() const { return Settings::GetText(IS_COMMUNITY_VIEW_OPEN) == "true"; }

void PlayerProfileView::ActiveOrDeactiveRedNotification() {
    if (DataManager::Level().Value() >= kFirstCommunityLevel) redNotification->SetActive(!IsCommunityViewOpan());
}

void PlayerProfileView::OnCommunityButtonClick() {
    GameplayUIManager::Instance->OpenView("CommunityView");
    // The view opens at any level, but a visit is recorded only from level 6 on. Someone who
    // looked at level 3 still gets the red mark at 6.
    if (DataManager::Level().Value() < kFirstCommunityLevel) return;
    Settings::SetText(IS_COMMUNITY_VIEW_OPEN, "true");
    ActiveOrDeactiveRedNotification();
    // Comes after the visit is saved, so that listeners who ask IsCommunityViewOpan get the new
    // answer.
    Tell(&PlayerProfileManager::TellChange);
}

void PlayerProfileView::OnHelpButtonClick() { Tell(&ReviewAndHelpManager::OpenHelp); }
void PlayerProfileView::OnRateUsButtonClick() { Tell(&ReviewAndHelpManager::StartReview); }

void PlayerProfileView::OnCreditsButtonClick() { GameplayUIManager::Instance->ShowView<CreditView>(); }
void PlayerProfileView::OnMoreGamesButtonClick() { ToastMessageView::Tell(ToastMessageConstant::ComingSoon); }

void PlayerProfileView::OnPrivacyPolicyButtonClick() {
    // The link itself is a term, so each language can lead to a page of its own.
    outside::Links::Get().Open(MergeLocalization::GetTranslate(Constant::PrivacyPolicyLink));
}

}  // namespace com::brenk::merge_game
