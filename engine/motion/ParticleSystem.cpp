/*
 * Lets small pictures be born, fly, age and vanish. At its creation the system sees to a component
 * beside it that calls its Draw, one kind below a Canvas and another in the world. Restart begins
 * a round with a burst, and Step moves the living before it bears new ones. After Stop the steps
 * go on until the last particle is gone. Code that fills or empties the list must call TellWorld,
 * which keeps the world's drawing component blank while there is nothing to show.
 */
#include "engine/motion/ParticleSystem.h"

#include <glm/gtc/constants.hpp>

#include "engine/app/Random.h"
#include "engine/pictures/Drawable.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"

namespace engine {

REGISTER(ParticleSystem)

namespace {

// One of these two draws a particle system, depending on where it stands.

class ParticlesInWorld : public Drawable {
public:
    void OnCreated() override { system = object.Get<ParticleSystem>(); }
    void Draw(Painter& painter, const Flat& on) override { system->Draw(painter, on, 1); }
    FIELDS_OF(Drawable)

private:
    const ParticleSystem* system = nullptr;  // stands beside it
};
REGISTER(ParticlesInWorld)

class ParticlesInUi : public Graphic {
public:
    ParticlesInUi() { catchesTouches = false; }
    void Draw(Painter& painter, const Flat& on, float alpha) override {
        object.Get<ParticleSystem>()->Draw(painter, on, alpha);
    }
    FIELDS_OF(Graphic)
};
REGISTER(ParticlesInUi)

float Between(vec2 range) { return Random::Range(range.x, range.y); }

}  // namespace

// --- When it plays ---

void ParticleSystem::OnCreated() {
    if (object.GetAbove<Canvas>())
        object.Add<ParticlesInUi>();
    else if (!object.Get<Drawable>())  // content may say its layer and order
        object.Add<ParticlesInWorld>();
    // Null if no ParticlesInWorld stands here; TellWorld then does nothing.
    inWorld = object.Get<ParticlesInWorld>();
    TellWorld();
}

void ParticleSystem::OnActivated() {
    if (isPlayedAtOnce) Restart();
    // Also catches up on a Play made while the object was off, which set isPlaying but woke
    // nothing.
    if (isPlaying) Wake();
}

void ParticleSystem::OnDeactivated() {
    Animated::OnDeactivated();
    Stop();
    particles.clear();
    TellWorld();
}

void ParticleSystem::Play() {
    if (!isPlaying) Restart();
}

void ParticleSystem::Restart() {
    isPlaying = true;
    time = due = 0;
    Bear(burst);
    if (IsActive()) Wake();
}

// --- The life of its particles ---

void ParticleSystem::Step(float seconds) {
    for (Particle& one : particles) {
        one.remainingLifetime -= seconds;
        one.velocity.y -= gravity * seconds;
        one.position += one.velocity * seconds;
        one.angle += one.spin * seconds;
    }
    std::erase_if(particles, [](const Particle& one) { return one.remainingLifetime <= 0; });
    if (particles.empty()) TellWorld();
    // Stopped, but the living still need their steps; it rests only when none are left.
    if (!isPlaying) return particles.empty() ? Rest() : void();

    time += seconds;
    // The fraction is carried over: at a rate of 50, steps of 0.03 seconds add 1.5 each, so one is
    // born, then two.
    due += rate * seconds;
    const int born = int(due);
    due -= float(born);
    Bear(born);
    if (time < duration) return;
    Stop();
    // Begins again at time 0 with a new burst; time beyond the duration isn't carried over.
    if (isLooping) Restart();
}

void ParticleSystem::Bear(int count) {
    // Without pictures none are born, as Pick needs something to choose from.
    while (count-- > 0 && !pictures.empty()) {
        Particle one;
        one.position = area * vec2(Random::Range(-0.5f, 0.5f), Random::Range(-0.5f, 0.5f));
        const float way = glm::radians(Between(angle));
        one.velocity = Between(speed) * vec2(std::cos(way), std::sin(way));
        one.spin = Between(spin);
        one.scale = Between(scale);
        // Kept above 0 because Progress divides by it.
        one.startLifetime = one.remainingLifetime = std::max(Between(lifetime), 0.01f);
        one.picture = Random::Pick(pictures);
        particles.push_back(one);
    }
    TellWorld();
}

void ParticleSystem::TellWorld() {
    if (inWorld) inWorld->isBlank = particles.empty();
}

void ParticleSystem::Draw(Painter& painter, const Flat& on, float alpha) const {
    for (const Particle& one : particles) {
        const float turn = glm::radians(one.angle);
        Flat turned = on;
        turned.origin = on(one.position);
        // Turns both axes by the same angle: at 90 degrees right becomes the old up, and up the
        // old left.
        turned.right = on.right * std::cos(turn) + on.up * std::sin(turn);
        turned.up = on.up * std::cos(turn) - on.right * std::sin(turn);
        // Half the size, as the picture reaches from -half to half and so turns about its middle.
        const vec2 half = one.picture.Size() * on.unit * one.scale * scaleOverLife(one.Progress()) * 0.5f;
        const Color tint = color(one.Progress());
        painter.Draw(one.picture, {-half, half}, turned, tint.WithAlpha(tint.a * alpha));
    }
}

}  // namespace engine
