#pragma once

#include "game/board/effects/clovers/MagicCloverAnimation.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class BaseCell;

// The board's effects that belong to no single item: short bursts, taken from pools and given back after a while.
class VFXManager : public Manager<VFXManager> {
public:
    using Particles = std::vector<Ref<GameObject>>;

    // A callback comes 3 s after its burst.
    void PlaySpwanParticle(BaseCell& cell, Callback onAnimationComplete, float delay);
    void PlaySpwanParticle(const std::vector<BaseCell*>& cells);
    void PlayPreSpwanParticle(BaseCell& cell, Callback onAnimationComplete, float delay);  // above the cell
    void PlaySourceClickParticle(BaseCell& cell, Callback onAnimationComplete = {});
    void PlayChopReadyParticle(BaseCell& cell, Callback onAnimationComplete = {});
    void PlayPixirewardParticle(BaseCell& cell);
    void PlayHealingParticles(vec3 position);
    void PlayHeartFeedBackParticles(vec3 position);
    void DestryParticleObjects(Particles particles, Callback onAnimationComplete);  // after the same 3 s
    static void DestroyHealingParticles(GameObject& particles);

    // Things that fly over the board. The callback comes when the last one has landed.
    void MagicCloverAniamtion(vec3 start, vec3 end, int count, Callback callback);
    void SeasonalEventCloverAnimation(vec3 start, vec3 end, Callback callback);
    void MetaKeyAnimation(GameObject& start, const std::vector<BaseCell*>& cells, Callback callback);  // heals them

    // Shared by animations elsewhere.
    Curve animationCurve;
    Curve easeInCurve;
    Curve easeOutCurve;

    FIELDS_OF(Manager<VFXManager>, spwanParticle, preSpwanParticle, healingEffect, heartFeedbackEffect,
              pixiRwardparticle, sourceClickParticle, chopReadyParticle, magicClover, magicCloverAnimationHendler,
              animationCurve, easeInCurve, easeOutCurve)

private:
    void PlayOn(BaseCell& cell, const Template& particle, Callback onAnimationComplete = {});
    Routine LaunchClovers(vec3 start, vec3 end, int count, Callback callback);
    Routine Recycle(Particles particles, Callback onAnimationComplete);
    void PlayAt(vec3 position, const Template& particle, vec3 rotation);

    Template spwanParticle;
    Template preSpwanParticle;
    Template healingEffect;
    Template heartFeedbackEffect;
    Template pixiRwardparticle;
    Template sourceClickParticle;
    Template chopReadyParticle;  // may be absent
    Template magicClover;
    Ref<MagicCloverAnimationHendler> magicCloverAnimationHendler;
};

}  // namespace com::brenk::merge_game
