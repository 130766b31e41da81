#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Ways to sign in.
enum class LoginType { DeviceId = 0, Google = 1, Apple = 2 };

// Who the player is, for the cloud.
class LoginManager : public Manager<LoginManager> {
public:
    bool IsLoggedIn(LoginType type) const;
    bool IsSignInOffered(int playerLevel) const;  // to who has that level

    FIELDS_OF(Manager<LoginManager>)
};

}  // namespace com::brenk::merge_game
