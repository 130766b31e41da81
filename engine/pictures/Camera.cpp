/*
 * Converts between world units and window pixels for a camera without perspective, and keeps the
 * active cameras in order of activation, the first being the main one. One scale, from
 * PixelsPerWorldUnit, serves both directions, so WorldToWindow and ScreenToWorld undo each other.
 */
#include "engine/pictures/Camera.h"

#include "engine/pictures/Screen.h"
#include "engine/touch/Picking.h"

namespace engine {

REGISTER(Camera)

namespace {

std::vector<Camera*> cameras;

// The world grows and shrinks with the UI.
float PixelsPerWorldUnit(const Camera& camera) {
    // At size 5 the laid-out height covers 10 units of the world. The lower bound keeps a size of
    // 0 from dividing by zero.
    return Screen::PixelsPerUnit() * Screen::kLaidOutOn.y / (2 * std::max(camera.size, 1e-4f));
}

}  // namespace

void Camera::OnActivated() { cameras.push_back(this); }
void Camera::OnDeactivated() { std::erase(cameras, this); }
Camera* Camera::Main() { return cameras.empty() ? nullptr : cameras.front(); }

glm::mat4 Camera::WorldToWindow() const {
    const float scale = PixelsPerWorldUnit(*this);
    const vec3 x = object.Right() * scale, y = object.Up() * scale, z = object.Forward(), at = object.Position();
    const vec2 middle = Screen::Size() / 2.f;
    // glm takes columns, so the camera's axes lie across them as rows. The last column moves the
    // camera's position to the middle of the window; z isn't scaled and stays a distance.
    return {vec4(x.x, y.x, z.x, 0), vec4(x.y, y.y, z.y, 0), vec4(x.z, y.z, z.z, 0),
            vec4(middle.x - glm::dot(x, at), middle.y - glm::dot(y, at), -glm::dot(z, at), 1)};
}

vec3 Camera::WorldToScreen(vec3 worldPoint) const { return vec3(WorldToWindow() * vec4(worldPoint, 1)); }

vec3 Camera::WorldToViewport(vec3 worldPoint) const { return WorldToScreen(worldPoint) / vec3(Screen::Size(), 1); }

vec3 Camera::ScreenToWorld(vec3 screenPoint) const {
    const vec2 way = (vec2(screenPoint) - Screen::Size() / 2.f) / PixelsPerWorldUnit(*this);
    return object.Position() + object.Right() * way.x + object.Up() * way.y + object.Forward() * screenPoint.z;
}

vec2 Camera::Reach() const { return Screen::Size() / 2.f / PixelsPerWorldUnit(*this); }

bool Camera::Sees(vec3 worldPoint, float around) const {
    // Negative inside the view. With a reach of 8, a point 9 to the side lies 1 beyond the edge
    // and is seen only if `around` is more than 1.
    const vec2 beyondEdge = glm::abs(vec2(object.ToLocal(worldPoint))) - Reach();
    return std::max(beyondEdge.x, beyondEdge.y) < around;
}

Ray Camera::RayThrough(vec2 screenPoint) const { return {ScreenToWorld(vec3(screenPoint, 0)), object.Forward()}; }

}  // namespace engine
