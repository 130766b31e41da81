#include "game/services/login/LoginManager.h"

namespace com::brenk::merge_game {

bool LoginManager::IsLoggedIn(LoginType) const { return NotBuiltYet("LoginManager::IsLoggedIn"), false; }
bool LoginManager::IsSignInOffered(int) const { return NotBuiltYet("LoginManager::IsSignInOffered"), false; }

}  // namespace com::brenk::merge_game
