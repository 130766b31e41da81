/*
 * Sends the player to the main gameplay scene through ActiveEventHelper, with no event given.
 */
#include "game/travel/HomeButton.h"

#include "game/core/scenes/SceneManager.h"
#include "game/events/active/ActiveEventHelper.h"

namespace com::brenk::merge_game {

REGISTER(HomeButton)

void HomeButton::GoHome() { Tell(&ActiveEventHelper::Travel, BuildInSceneName::GAMEPLAY_SCENE, nullptr); }

}  // namespace com::brenk::merge_game
