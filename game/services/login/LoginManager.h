#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Ways to sign in.
enum class LoginType { DeviceId = 0, Google = 1, Apple = 2 };

enum class LoginState { LoggedIn, LoggedOut };

// One way to sign in.
class BaseLogin : public Component {
public:
    LoginState loginState = LoginState::LoggedOut;

    virtual void Init(CallbackWith<bool> onInitDone);
    virtual void Login(CallbackWith<bool> onLogin) = 0;
    virtual void ExpressLogin(CallbackWith<bool> onExpressLogin) = 0;  // as remembered, without a question
    virtual void Logout() { loginState = LoginState::LoggedOut; }
    virtual std::string GetAccessToken() const { return {}; }  // opens the player's account: a secret

    FIELDS_OF(Component)
};

// Who the player is, for the cloud: knows all ways to sign in, and which of them was used before.
class LoginManager : public Manager<LoginManager> {
public:
    void Login(LoginType type, CallbackWith<bool> onLoginDone);
    void LogOut(LoginType type);
    bool IsLoggedIn(LoginType type) const;
    std::string GetAccessToken(LoginType type) const;
    bool IsSignInOffered() const;
    int SignInLevel() const;  // from this level on the player may sign in; earlier only to get an island back

    void RegisterOnLogin(Callback callback) { onLogin.Add(std::move(callback)); }  // somebody has signed in

    template <class T> T* GetLogin(LoginType type) const { return dynamic_cast<T*>(logins.Get(type).Get()); }

    void OnCreated() override;

    FIELDS_OF(Manager<LoginManager>, logins)

private:
    void InitializeAllLogins(size_t index);
    void StartExpressLogin(size_t index);

    OrderedMap<LoginType, Ref<BaseLogin>> logins;
    Listeners<> onLogin;
};

}  // namespace com::brenk::merge_game
