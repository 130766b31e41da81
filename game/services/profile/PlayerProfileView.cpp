#include "game/services/profile/PlayerProfileView.h"

#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

bool PlayerProfileView::IsCommunityViewOpan() const {
    return PlayerPrefbsHelper::GetString("isCommunityViewOpen", "") == "true";
}

}  // namespace com::brenk::merge_game
