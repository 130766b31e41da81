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

// Turns about the world's upright axis and stands against all other turning.
class Rotate : public Component {
public:
    void OnStarted() override { angle = object.Rotation(); }
    void OnFrame() override;

    FIELDS_OF(Component)

private:
    vec3 angle{0};
};

// These two turn by so many degrees a second about one axis of the world.

class YRotationAnimation : public Component {
public:
    void OnFrame() override { object.SetRotation(object.Rotation() + vec3(0, yRotation * Clock::FrameTime(), 0)); }

    FIELDS_OF(Component, yRotation)

private:
    float yRotation = 0;
};

class ZRotationAnimation : public Component {
public:
    void OnFrame() override { object.SetRotation(object.Rotation() + vec3(0, 0, zRotation * Clock::FrameTime())); }

    FIELDS_OF(Component, zRotation)

private:
    float zRotation = 0;
};

}  // namespace com::brenk::merge_game
