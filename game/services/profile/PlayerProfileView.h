#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Who the player is, and how they like to play.
class PlayerProfileView : public BaseView {
public:
    bool IsCommunityViewOpan() const;  // whether the player has ever looked at the community

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game
