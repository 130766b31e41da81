#pragma once

#include "engine/objects/Component.h"
#include "engine/pictures/Color.h"
#include "engine/pictures/Painter.h"

namespace engine {

struct Ray;

// Shows the world along its object's forward direction, without perspective. Screen points are window pixels, origin
// bottom left.
class Camera : public Component {
public:
    // Half the height of what it sees, in units of the world; a narrow window shows more above and below.
    float size = 5;
    Color background{0.3f, 0.7f, 0.85f, 1};
    Picture backdrop;  // fills the window behind everything

    static Camera* Main();  // the first active one, or none

    vec3 ScreenToWorld(vec3 screenPoint) const;  // z: how far in front of the camera's plane
    vec3 WorldToScreen(vec3 worldPoint) const;
    vec3 WorldToViewport(vec3 worldPoint) const;  // from (0, 0) to (1, 1)
    Ray RayThrough(vec2 screenPoint) const;
    vec2 Reach() const;  // from the middle of what it sees to its edges, in units of the world
    bool Sees(vec3 worldPoint, float around) const;  // or something within so many units of it

    glm::mat4 WorldToWindow() const;  // from the world to window pixels; z is the distance

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, size, background, backdrop)
};

}  // namespace engine
