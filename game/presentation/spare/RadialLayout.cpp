/*
 * Registers a component that only holds settings for slots.
 */
#include "game/presentation/spare/RadialLayout.h"

namespace com::brenk::merge_game {

REGISTER(RadialLayout)

}  // namespace com::brenk::merge_game
