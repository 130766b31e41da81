#pragma once

#include "engine/motion/Animated.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Gradient.h"
#include "engine/pictures/Painter.h"

namespace engine {

class Drawable;

struct Particle {
    vec2 position{0};  // in the x/y plane of its object, as its velocity
    vec2 velocity{0};
    float angle = 0;
    float spin = 0;
    float scale = 1;
    float startLifetime = 1;
    float remainingLifetime = 1;
    Picture picture;

    float Progress() const { return 1 - remainingLifetime / startLifetime; }
};

// Many small pictures that fly about and vanish: sparks, stars, leaves. In the world or in the UI, wherever it stands.
// Of each pair of numbers, every particle gets one between the two.
class ParticleSystem : public Animated {
public:
    std::vector<Picture> pictures;
    int burst = 0;               // how many are born at the start
    float rate = 0;              // and a second after it,
    float duration = 1;          // for so long
    bool isLooping = false;      // or for ever, with a burst each time
    bool isPlayedAtOnce = true;  // whenever the object is switched on
    vec2 lifetime{1, 1};
    vec2 speed{1, 1};
    vec2 angle{0, 360};  // where they fly; 0 is right, 90 up
    vec2 spin{0, 0};     // degrees a second
    vec2 scale{1, 1};    // of the picture's own size
    float gravity = 0;
    vec2 area{0};  // they are born in a box of this size
    Curve scaleOverLife = Curve({{0, 1}});
    Gradient color;

    std::vector<Particle> particles;  // those alive

    void Play();                        // goes on if it plays already
    void Stop() { isPlaying = false; }  // those alive live on
    void Restart();

    void Draw(Painter& painter, const Flat& on, float alpha) const;
    void Step(float seconds) override;
    void OnCreated() override;
    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Animated, pictures, burst, rate, duration, isLooping, isPlayedAtOnce, lifetime, speed, angle, spin, scale,
              gravity, area, scaleOverLife, color)
    OPERATIONS(Play, Stop, Restart)

private:
    void Bear(int count);
    void TellWorld();

    bool isPlaying = false;
    float time = 0;               // since the last burst
    float due = 0;                // the part of a particle that is born already
    Drawable* inWorld = nullptr;  // what shows it there, if it isn't part of the UI
};

}  // namespace engine
