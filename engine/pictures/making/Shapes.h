#pragma once

#include "engine/pictures/making/Recipe.h"

namespace engine {

// How far a point is from the edge of a layer's shape, in units: negative inside. `half` is half the size of a box or
// an ellipse.
float DistanceTo(const Layer& layer, glm::vec2 half, glm::vec2 point);

// The corners of the smallest box around the shape.
struct Span {
    glm::vec2 min, max;
};
Span SpanOf(const Layer& layer, glm::vec2 half);

// Turns a soft line through a few points into a polygon with many.
void MakePolygon(Layer& curve);

}  // namespace engine
