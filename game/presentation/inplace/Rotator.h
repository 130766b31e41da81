#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Turns steadily, in its own space.
class Rotator : public Component {
public:
    void OnFrame() override { object.Turn(direction * speed * Clock::FrameTime() * 100.f); }

    FIELDS_OF(Component, direction, speed)

private:
    vec3 direction{0, 0, 1};
    float speed = 1;
};

// Turns by so many degrees a second about the world's z axis.
class ZRotationAnimation : public Component {
public:
    void OnFrame() override { object.SetRotation(object.Rotation() + vec3(0, 0, zRotation * Clock::FrameTime())); }

    FIELDS_OF(Component, zRotation)

private:
    float zRotation = 0;
};

}  // namespace com::brenk::merge_game
