#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

bool FirebaseRemoteConfig::IsFeatureEnable(const std::string& key) {
    return Content::Read("assets/FeatureFlags")[key].Bool();
}

}  // namespace com::brenk::merge_game
