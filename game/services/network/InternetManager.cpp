#include "game/services/network/InternetManager.h"

namespace com::brenk::merge_game {

void InternetManager::StartInternetCheckingInRepeat() { NotBuiltYet("InternetManager::StartInternetCheckingInRepeat"); }

}  // namespace com::brenk::merge_game
