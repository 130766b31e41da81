/*
 * Tells how far a point lies from the edge of a layer's shape, negative inside, and which box the
 * shape fills. Points and results are in units of the layer's own space, with its middle at 0.
 * DistanceTo and SpanOf choose by shape, and must agree on how far a shape reaches. MakePolygon
 * turns a curve into a polygon in place and has to run before SpanOf is asked about it.
 */
#include "engine/pictures/making/Shapes.h"

#include <algorithm>

namespace engine {

using glm::vec2;
using glm::vec3;

namespace {

// With no corner and half sides of 50 and 20, point (53, 24) is 3 and 4 beyond, so 5 away; (45, 0)
// gives -5. A corner shrinks the box first and is taken off the distance at the end.
float ToBox(vec2 point, vec2 half, float corner) {
    corner = std::min(corner, std::min(half.x, half.y));
    const vec2 beyond = glm::abs(point) - half + corner;
    return glm::length(glm::max(beyond, vec2(0))) + std::min(std::max(beyond.x, beyond.y), 0.f) - corner;
}

// Exact for a circle, and near enough close to the edge of any other ellipse.
float ToEllipse(vec2 point, vec2 half) {
    // On a circle of radius 10, the point (12, 0) gives 1.2 * 0.2 / 0.12 = 2. In the very middle
    // the slope is 0, and the shorter half answers.
    const float part = glm::length(point / half);
    const float slope = glm::length(point / (half * half));
    return slope > 0 ? part * (part - 1) / slope : -std::min(half.x, half.y);
}

float ToPolygon(vec2 point, const std::vector<vec2>& corners) {
    float nearest = 1e18f;  // squared
    bool isInside = false;
    vec2 a = corners.empty() ? vec2(0) : corners.back();
    for (const vec2& b : corners) {
        const vec2 edge = b - a, way = point - a;
        // The lower bound keeps two equal corners from dividing by 0.
        const float along = std::clamp(glm::dot(way, edge) / std::max(glm::dot(edge, edge), 1e-6f), 0.f, 1.f);
        const vec2 rest = way - edge * along;
        nearest = std::min(nearest, glm::dot(rest, rest));
        // Counts the edges to the right of the point; an odd number means inside. An edge that
        // runs level fails the first test, so edge.y isn't 0 in the division.
        if ((a.y > point.y) != (b.y > point.y) && point.x < a.x + edge.x * (point.y - a.y) / edge.y)
            isInside = !isInside;
        a = b;
    }
    return isInside ? -std::sqrt(nearest) : std::sqrt(nearest);
}

// Where two bubbles meet, the edge runs from one into the other in a small curve.
float ToBubbles(vec2 point, const std::vector<vec3>& bubbles) {
    constexpr float kMelt = 3;
    float nearest = 1e9f;
    for (const vec3& bubble : bubbles) {
        const float next = glm::length(point - vec2(bubble)) - bubble.z;
        // Two bubbles equally far away melt most and gain 0.75; from a difference of 3 on, nothing
        // is added.
        const float melt = std::max(kMelt - std::abs(nearest - next), 0.f) / kMelt;
        nearest = std::min(nearest, next) - melt * melt * kMelt / 4;
    }
    return nearest;
}

}  // namespace

void MakePolygon(Layer& curve) {
    constexpr int kSteps = 8;  // from one point to the next
    const std::vector<vec2> through = std::move(curve.points);
    const size_t count = through.size();
    const auto at = [&](size_t i) { return through[i % count]; };
    // Runs from the point before to the point after. Where a point is given twice, its two copies
    // get different ways, which makes the corner sharp.
    const auto way = [&](size_t i) {  // of the curve where it passes a point
        const vec2 along = at(i + 1) - at(i + count - 1);
        return along == vec2(0) ? along : glm::normalize(along);
    };
    curve.shape = Shape::Polygon;
    curve.points.clear();
    for (size_t i = 0; i < count; ++i) {
        const vec2 from = at(i), to = at(i + 1);
        if (from == to) continue;
        const float reach = glm::length(to - from) / 3;
        const vec2 leaving = from + way(i) * reach, coming = to - way(i + 1) * reach;
        // Stops short of `to`, which the next stretch adds as its first point.
        for (int step = 0; step < kSteps; ++step) {
            const float t = float(step) / kSteps, s = 1 - t;
            curve.points.push_back(s * s * s * from + 3 * s * s * t * leaving + 3 * s * t * t * coming + t * t * t * to);
        }
    }
}

float DistanceTo(const Layer& layer, vec2 half, vec2 point) {
    switch (*layer.shape) {
        case Shape::Box:
            return ToBox(point, half, layer.corner);
        case Shape::Ellipse:
            return ToEllipse(point, half);
        case Shape::Polygon:
        case Shape::Curve:
            // Taking the corner off moves the edge outwards and rounds the outer corners.
            return ToPolygon(point, layer.points) - layer.corner;
        case Shape::Bubbles:
            return ToBubbles(point, layer.bubbles);
    }
    return 0;
}

// Polygons and bubbles lie where their points say, so `half` doesn't count for them.
Span SpanOf(const Layer& layer, vec2 half) {
    Span span{vec2(1e9f), vec2(-1e9f)};
    const auto add = [&](vec2 point, float reach) {
        span.min = glm::min(span.min, point - reach);
        span.max = glm::max(span.max, point + reach);
    };
    if (layer.shape == Shape::Polygon)
        for (vec2 point : layer.points) add(point, layer.corner);
    else if (layer.shape == Shape::Bubbles)
        for (const vec3& bubble : layer.bubbles) add(vec2(bubble), bubble.z);
    else
        span = {-half, half};
    return span;
}

}  // namespace engine
