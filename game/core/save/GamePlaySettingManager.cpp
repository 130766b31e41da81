/*
 * Only registers the manager; its own methods are inline in its header.
 */
#include "game/core/save/GamePlaySettingManager.h"

namespace com::brenk::merge_game {

REGISTER(GamePlaySettingManager)

}  // namespace com::brenk::merge_game
