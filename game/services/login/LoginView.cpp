/*
 * Leads the player through signing in with Google and then to the cloud, or out again. After
 * Google's answer the way splits: restoring only checks whether an account exists, while an
 * ordinary sign-in logs in to PlayFab and hands over ForceSaveLocalDataToServer as well. Both meet
 * again in PlayfabGoogleLoginDone, unless restoring finds no account. The loading cover goes up
 * before the requests, so each way to an end has to take it off.
 */
#include "game/services/login/LoginView.h"

#include "game/core/popups/MessageView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/scenes/SceneLoadingView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/login/GoogleLogin.h"
#include "game/services/profile/PlayerProfileView.h"

namespace com::brenk::merge_game {

REGISTER(LoginView)
REGISTER(LoginSuccessView)

namespace {

GoogleLogin* Google() { return Ask(&LoginManager::GetLogin<GoogleLogin>, LoginType::Google); }

// The name stands there as the player wrote it, though the game may have a thing of that name. Only guests have another
// one in each language.
std::string SignedInAs(const std::string& name) {
    std::string words = MergeLocalization::GetTranslate("Signed in as");
    const std::string place = "{0}";
    // "Signed in as {0}" with the name Mia becomes "Signed in as Mia". A translation without {0}
    // is shown unchanged, without the name.
    if (const size_t at = words.find(place); at != words.npos)
        words.replace(at, place.size(), name == "Guest" ? MergeLocalization::GetTranslate(name) : name);
    return words;
}

void Say(const std::string& title, const std::string& message, const MessageButton& button) {
    if (auto* view = GameplayUIManager::Find<MessageView>()) view->Show(title, message, true, {button});
}

}  // namespace

void LoginView::Show(bool isRestore) {
    // Kept for later: GoogleLoginDone reads it once Google has answered, on a retry too.
    isRestoreProgress = isRestore;
    Show();
}

void LoginView::OnShowStart() {
    BaseView::OnShowStart();
    SetGoogleButton();
}

void LoginView::SetGoogleButton() {
    const bool isSignedIn = Ask(&LoginManager::IsLoggedIn, LoginType::Google);
    // Just one of the two shows: the name, or the text for who isn't signed in.
    userIDTextParam->object.SetActive(isSignedIn);
    saveBottomTitleText->SetActive(!isSignedIn);
    googleLoginText->SetTerm(isSignedIn ? "Sign out" : "Sign-in With Google");
    if (isSignedIn) userIDTextParam->object.Need<Label>().text = SignedInAs(Google()->GoogleID());
}

void LoginView::LoginWithGoogle() {
    if (!Ask(&LoginManager::IsSignInOffered)) return ToastMessageView::Tell("Coming Soon!");
    if (!Ask(&LoginManager::IsLoggedIn, LoginType::Google)) return SignIn();
    auto* question = GameplayUIManager::Find<MessageView>();
    if (!question) return;
    question->Show(
        "Confirm", "Are you sure?", true,
        {{ButtonType::RedButton, "Ok", {this, &LoginView::OnLogoutButtonClick}}, {ButtonType::GreenButton, "No"}});
}

void LoginView::SignIn() {
    InGameLoadingView::Cover("Connecting Google");
    LoginManager::Instance->Login(LoginType::Google, {this, &LoginView::GoogleLoginDone});
}

void LoginView::GoogleLoginDone(bool success) {
    if (!success) {
        InGameLoadingView::Uncover();
        return Say("Google", "Google login Fail", {ButtonType::GreenButton, "Retry", {this, &LoginView::SignIn}});
    }
    PlayfabManager& cloud = *PlayfabManager::Instance;
    if (isRestoreProgress) return cloud.CheckAccountExistsInPlayfab({this, &LoginView::OnRestoreAnswer});
    cloud.LoginWithGooglePlayFab({this, &LoginView::PlayfabGoogleLoginDone},
                                 {&cloud, &PlayfabManager::ForceSaveLocalDataToServer});
}

// Offered when the cloud failed, not Google. If Google is still signed in, only the cloud half is
// repeated; otherwise all begins anew with SignIn.
void LoginView::GoogleLoginRetry() {
    if (!Ask(&LoginManager::IsLoggedIn, LoginType::Google)) return SignIn();
    InGameLoadingView::Cover("Connecting Google");
    GoogleLoginDone(true);
}

void LoginView::OnRestoreAnswer(const outside::Outcome& outcome) {
    // Only a missing account is treated apart. Any other outcome goes the ordinary way, so a
    // failed connection offers a retry and doesn't sign the player out.
    if (outcome.code != outside::Cloud::kNoSuchAccount) return PlayfabGoogleLoginDone(bool(outcome));
    InGameLoadingView::Uncover();
    // Undoes the Google sign-in that came just before: the next start won't ask the service, and
    // LogOut deletes the stored code and name. SetGoogleButton has to follow, as it reads the
    // login state.
    Google()->ForgetAtNextStart();
    LoginManager::Instance->LogOut(LoginType::Google);
    SetGoogleButton();
    Say("Login Failed", "Could not find your account. Please verify your login ID and try again.",
        {ButtonType::GreenButton, "Ok", {this, [this] { Hide(); }}});
}

void LoginView::PlayfabGoogleLoginDone(bool success) {
    InGameLoadingView::Uncover();
    // Needed after a failure too: Google may be signed in although the cloud didn't answer, and
    // the button then has to offer signing out.
    SetGoogleButton();
    if (!success)
        return Say("Google", "Server Connection Fail",
                   {ButtonType::GreenButton, "Retry", {this, &LoginView::GoogleLoginRetry}});
    Hide();
    GameplayUIManager::Instance->HideView<PlayerProfileView>();
    if (Ask(&PlayfabManager::DataSyncNeed)) return;  // nothing is safe before he has chosen
    GameplayUIManager::Instance->ShowView<LoginSuccessView>();
}

void LoginView::OnLogoutButtonClick() { Tell(&PlayfabManager::OnLogout); }

}  // namespace com::brenk::merge_game
