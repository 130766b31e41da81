#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Signs the player in, to keep the island in the cloud or to get it back from there.
class LoginView : public BaseView {
public:
    bool isRestoreProgress = false;

    void SetGoogleButton();

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game
