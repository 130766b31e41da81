#include "game/board/effects/VFXManager.h"

namespace com::brenk::merge_game {

void VFXManager::PlaySpwanParticle(BaseCell&, Callback, float) { NotBuiltYet("VFXManager::PlaySpwanParticle"); }

void VFXManager::PlayPreSpwanParticle(BaseCell&, Callback, float) { NotBuiltYet("VFXManager::PlayPreSpwanParticle"); }

void VFXManager::PlayPixirewardParticle(BaseCell&) { NotBuiltYet("VFXManager::PlayPixirewardParticle"); }

}  // namespace com::brenk::merge_game
