#include "game/presentation/spare/Follower.h"

namespace com::brenk::merge_game {

REGISTER(Follower)

// The way has six legs. A particle takes as long for each; from the middle of one to the middle of the next it turns.
void Follower::Trail() {
    std::array<vec2, 6> legs;
    vec2 from(0);
    for (size_t i = 0; const auto* target : {&target1, &target2, &target3, &target4, &target5, &target6}) {
        const vec2 to(object.ToLocal((*target)->Position()));
        legs[i++] = to - from;
        from = to;
    }
    for (Particle& particle : object.Need<ParticleSystem>().particles) {
        const float at = std::clamp(particle.Progress() * 6 - 0.5f, 0.f, 5.f);
        const size_t leg = std::min(size_t(at), size_t(4));
        particle.velocity = Blend(legs[leg], legs[leg + 1], at - float(leg)) * (6 / particle.startLifetime);
    }
}

}  // namespace com::brenk::merge_game
