#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class BaseCell;

// The board's effects that belong to no single item.
class VFXManager : public SerializedManager<VFXManager> {
public:
    void PlaySpwanParticle(BaseCell& cell, Callback onAnimationComplete, float delay);
    void PlayPreSpwanParticle(BaseCell& cell, Callback onAnimationComplete, float delay);
    void PlayPixirewardParticle(BaseCell& cell);

    FIELDS_OF(SerializedManager<VFXManager>)
};

}  // namespace com::brenk::merge_game
