/*
 * Registers the component that restarts and stops a particle system.
 */
#include "game/presentation/spare/ParticleAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ParticleAnimation)

}  // namespace com::brenk::merge_game
