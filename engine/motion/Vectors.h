#pragma once

#include <algorithm>
#include <glm/glm.hpp>

#include "engine/app/Clock.h"

namespace engine {

// What numbers and points (float, vec2, vec3, vec4) are moved with.

inline float Clamp01(float part) { return std::clamp(part, 0.f, 1.f); }

// The value that lies `part` of the way from one to the other; a part below 0 or above 1 goes on past the ends.
template <class T> T Blend(T from, T to, float part) { return from * (1 - part) + to * part; }
template <class T> T BlendClamped(T from, T to, float part) { return Blend(from, to, Clamp01(part)); }

template <class T> float Distance(T a, T b) { return glm::distance(a, b); }

// The curved way from one to the other, drawn towards one or two points between them.
template <class T> T Bezier(T from, T pull, T to, float part) {
    return Blend(Blend(from, pull, part), Blend(pull, to, part), part);
}
template <class T> T Bezier(T from, T pull, T secondPull, T to, float part) {
    return Blend(Bezier(from, pull, secondPull, part), Bezier(pull, secondPull, to, part), part);
}

// Nearer to the target by at most `largestStep`, and never past it.
template <class T> T MoveToward(T from, T target, float largestStep) {
    const float distance = Distance(from, target);
    return distance <= largestStep ? target : Blend(from, target, largestStep / distance);
}

// One frame's step of something that follows a target, the quicker the farther away: 28 clings, 10 trails behind.
template <class T> T Follow(T from, T target, float quickness) {
    return Blend(from, target, Clamp01(Clock::FrameTime() * quickness));
}

}  // namespace engine
