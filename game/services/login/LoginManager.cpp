/*
 * Makes all logins ready at the start and later passes requests on to the one of the wanted type.
 * The start takes two passes over logins, Init for each and then ExpressLogin for each, where the
 * callback of one step begins the next. OnLoadingDone follows the second pass.
 */
#include "game/services/login/LoginManager.h"

#include "game/services/login/GoogleLogin.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(LoginManager)

void BaseLogin::Init(CallbackWith<bool> onInitDone) {
    loginState = LoginState::LoggedOut;
    onInitDone(true);
}

// --- The start: all are made ready in turns, then each says whether somebody is remembered ---

void LoginManager::OnCreated() {
    Manager::OnCreated();
    InitializeAllLogins(0);
}

// The index is a position in logins, not a LoginType. With two logins it runs 0, 1, 2, and 2
// begins the second pass. The result is ignored, so a failed login doesn't break the chain, but
// one that never called back would hold up the loading.
void LoginManager::InitializeAllLogins(size_t index) {
    if (index >= logins.size()) return StartExpressLogin(0);
    (logins.begin() + long(index))->second->Init({this, [=, this](bool) { InitializeAllLogins(index + 1); }});
}

void LoginManager::StartExpressLogin(size_t index) {
    if (index >= logins.size()) return OnLoadingDone();
    (logins.begin() + long(index))->second->ExpressLogin({this, [=, this](bool) { StartExpressLogin(index + 1); }});
}

// --- Signing in and out ---

void LoginManager::Login(LoginType type, CallbackWith<bool> onLoginDone) {
    const auto login = logins.Get(type);
    if (!login) return onLoginDone(false);
    // The caller hears true, but the onLogin listeners aren't told again.
    if (login->loginState == LoginState::LoggedIn) return onLoginDone(true);
    const auto tell = [=, this](bool isLoggedIn) {
        onLoginDone(isLoggedIn);
        if (isLoggedIn) onLogin();
    };
    login->Login({this, tell});
}

void LoginManager::LogOut(LoginType type) {
    if (const auto login = logins.Get(type)) login->Logout();
}

bool LoginManager::IsLoggedIn(LoginType type) const {
    const auto login = logins.Get(type);
    return login && login->loginState == LoginState::LoggedIn;
}

std::string LoginManager::GetAccessToken(LoginType type) const {
    const auto login = logins.Get(type);
    return login ? login->GetAccessToken() : "";
}

// The login must be in the list, active in its own config and allowed by the LoginEnable feature.
bool LoginManager::IsSignInOffered() const {
    const auto* google = GetLogin<GoogleLogin>(LoginType::Google);
    return google && google->IsGoogleSignInActive() && FirebaseRemoteConfig::IsFeatureEnable("LoginEnable");
}

int LoginManager::SignInLevel() const {
    const auto* google = GetLogin<GoogleLogin>(LoginType::Google);
    return google ? google->UnlockLevel() : 0;
}

}  // namespace com::brenk::merge_game
