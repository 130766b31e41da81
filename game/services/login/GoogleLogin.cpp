/*
 * Signs in with a Google account and remembers it between starts. The code in Secrets, the name in
 * the prefs and the flag for asking again at the start are written together in OnPerson, which
 * both Init and Login reach through SignIn. ExpressLogin asks nobody and judges by what is stored.
 */
#include "game/services/login/GoogleLogin.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "outside/Secrets.h"

namespace com::brenk::merge_game {

using outside::Outcome;
using outside::Person;
using outside::Secrets;

REGISTER(GoogleLogin)

std::string GoogleLogin::GoogleID() const { return PlayerPrefbsHelper::GetString(GOOGLE_ID, ""); }
std::string GoogleLogin::GetAccessToken() const { return Secrets::Get().Read(GOOGLE_AccessToken); }

void GoogleLogin::Init(CallbackWith<bool> onInitDone) {
    loginState = LoginState::LoggedOut;
    googleSignInConfig = FirebaseRemoteConfig::GetRemoteData("GoogleSignInConfig", googleSignInConfig);
    // With nobody to ask about, Init is done at once; true means ready here, not signed in.
    if (!IsRemembered() || !GetFlag(kSignsInAtStart)) return onInitDone(true);
    // Who has signed in before is known anyway: a slow line doesn't hold the start.
    constexpr float kLongest = 1;
    // Shared by both callbacks, since either the answer or the delay may come first, and only the
    // first may call onInitDone. The request itself goes on: an answer after 1 second still stores
    // the new code and sets loginState.
    const auto isTold = std::make_shared<bool>(false);
    const auto tell = [=](bool isSignedIn) {
        if (!std::exchange(*isTold, true)) onInitDone(isSignedIn);
    };
    SignIn({this, tell});
    Delay(kLongest, {this, [=] { tell(false); }});
}

void GoogleLogin::SignIn(CallbackWith<bool> onLogin) {
    if (!googleSignInConfig.isActive) return onLogin(false);
    outside::SignIn::Get().Ask(
        {this, [=, this](const Outcome& outcome, const Person& person) { OnPerson(outcome, person, onLogin); }});
}

void GoogleLogin::OnPerson(const Outcome& outcome, const Person& person, const CallbackWith<bool>& onLogin) {
    // A failure leaves the stored code and name alone, so ExpressLogin can still recognise the
    // player.
    if (!outcome) return Log("Google Failed to Authorize your login"), onLogin(false);
    Log("Google Signed In");
    Secrets::Get().Write(GOOGLE_AccessToken, person.code);
    PlayerPrefbsHelper::SetString(GOOGLE_ID, person.name);
    SetFlag(kSignsInAtStart, true);
    loginState = LoginState::LoggedIn;
    onLogin(true);
}

// Works without a network, too. Who signed in before the game had the address of a server has yet to sign in there.
bool GoogleLogin::IsRemembered() const {
    return googleSignInConfig.isActive && outside::SignIn::Get().KnowsPlayer() && !GetAccessToken().empty();
}

void GoogleLogin::ExpressLogin(CallbackWith<bool> onExpressLogin) {
    const bool isKnown = IsRemembered();
    loginState = isKnown ? LoginState::LoggedIn : LoginState::LoggedOut;
    onExpressLogin(isKnown);
}

void GoogleLogin::Logout() {
    BaseLogin::Logout();
    if (GetAccessToken().empty()) return;
    outside::SignIn::Get().SignOut();
    Log("Sign Out");
    Secrets::Get().Delete(GOOGLE_AccessToken);
    PlayerPrefbsHelper::DeleteKey(GOOGLE_ID);
}

// Clears only the flag; the code and name stay until Logout. The next successful sign-in sets it
// again.
void GoogleLogin::ForgetAtNextStart() { SetFlag(kSignsInAtStart, false); }

}  // namespace com::brenk::merge_game
