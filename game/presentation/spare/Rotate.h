#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Turns about the world's upright axis and stands against all other turning.
class Rotate : public Component {
public:
    void OnStarted() override { angle = object.Rotation(); }
    void OnFrame() override;

    FIELDS_OF(Component)

private:
    vec3 angle{0};
};

// Turns by so many degrees a second about the world's upright axis.
class YRotationAnimation : public Component {
public:
    void OnFrame() override { object.SetRotation(object.Rotation() + vec3(0, yRotation * Clock::FrameTime(), 0)); }

    FIELDS_OF(Component, yRotation)

private:
    float yRotation = 0;
};

}  // namespace com::brenk::merge_game
