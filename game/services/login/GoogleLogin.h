#pragma once

#include "game/services/login/LoginManager.h"
#include "outside/SignIn.h"

namespace com::brenk::merge_game {

// Whether players may sign in, and from which level on: once they have something to keep.
struct GoogleSignInConfig {
    bool isActive = true;
    int unlockLevel = 1;
    FIELDS(isActive, unlockLevel)
};

// Signs in by the account that the player has on all his devices.
class GoogleLogin : public BaseLogin {
public:
    bool IsGoogleSignInActive() const { return googleSignInConfig.isActive; }
    int UnlockLevel() const { return googleSignInConfig.unlockLevel; }
    std::string GoogleID() const;  // the name that he has there

    void Init(CallbackWith<bool> onInitDone) override;
    void Login(CallbackWith<bool> onLogin) override { SignIn(std::move(onLogin)); }
    void ExpressLogin(CallbackWith<bool> onExpressLogin) override;
    void Logout() override;
    std::string GetAccessToken() const override;

    void ForgetAtNextStart();  // that start doesn't ask the service who plays

    FIELDS_OF(BaseLogin, googleSignInConfig)

private:
    static constexpr const char* GOOGLE_ID = "GOOGLE_ID";
    static constexpr const char* GOOGLE_AccessToken = "GOOGLEAccessToken";
    static constexpr const char* kSignsInAtStart = "firstTimeGoogleSignIn";

    bool IsRemembered() const;
    void SignIn(CallbackWith<bool> onLogin);
    void OnPerson(const outside::Outcome& outcome, const outside::Person& person, const CallbackWith<bool>& onLogin);

    GoogleSignInConfig googleSignInConfig;
};

}  // namespace com::brenk::merge_game
