#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(VFXView)

}  // namespace com::brenk::merge_game
