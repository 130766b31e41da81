#include "game/services/login/LoginView.h"

namespace com::brenk::merge_game {

void LoginView::SetGoogleButton() { NotBuiltYet("LoginView::SetGoogleButton"); }

}  // namespace com::brenk::merge_game
