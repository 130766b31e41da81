#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "outside/Door.h"

namespace com::brenk::merge_game {

// Signs the player in, to keep the island in the cloud or to get it back from there.
class LoginView : public BaseView {
public:
    using BaseView::Show;
    void Show(bool isRestoreProgress);

    void LoginWithGoogle();  // or out, for who is signed in

    void OnShowStart() override;

    FIELDS_OF(BaseView, googleLoginText, userIDTextParam, saveBottomTitleText)
    OPERATIONS(LoginWithGoogle)

private:
    void SetGoogleButton();
    void SignIn();
    void GoogleLoginDone(bool success);
    void GoogleLoginRetry();
    void PlayfabGoogleLoginDone(bool success);
    void OnRestoreAnswer(const outside::Outcome& outcome);
    void OnLogoutButtonClick();

    Ref<LocalizedLabel> googleLoginText, userIDTextParam;
    Ref<GameObject> saveBottomTitleText;  // why it is worth it
    bool isRestoreProgress = false;
};

// Says that the player has signed in, and his island is safe.
class LoginSuccessView : public BaseView {
public:
    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game
