/*
 * Makes closed lines of few points from the loose pieces that the survey finds at one distance
 * from the land. The pieces are chained end to start; on the way each point gets its direction
 * outwards and its reach. Each finished loop is then thinned and kept for laying strips.
 */
#include "game/board/land/Outline.h"

namespace com::brenk::merge_game {

namespace {

// How far one can go straight out from a point, up to `width`, until another shore is nearer.
float ReachOf(const Survey& survey, const Survey::Point& point, float width) {
    constexpr float kStep = 0.05f, kUneven = 0.5f;
    float reach = 0;
    while (reach < width && glm::dot(survey.SlopeAt(point.at + point.outwards * reach), point.outwards) > kUneven)
        reach += kStep;
    // The last step may overshoot: a width of 0.12 is passed at 0.15 and cut back.
    return std::min(reach, width);
}

float DistanceToLine(vec2 point, vec2 from, vec2 to) {
    const vec2 way = to - from;
    // The lower bound matters when both ends are the same point, as they can be in a closed line;
    // the result is then the distance to that point.
    const float part = Clamp01(glm::dot(point - from, way) / std::max(glm::dot(way, way), 1e-6f));
    return glm::distance(point, from + way * part);
}

}  // namespace

Outline::Outline(const Survey& survey, float radius, float width, float tolerance) {
    std::map<std::pair<float, float>, Survey::Piece> pieces;  // by where they begin
    for (const Survey::Piece& piece : survey.LineAt(radius)) pieces[{piece.from.at.x, piece.from.at.y}] = piece;
    while (!pieces.empty()) {
        Line line;
        for (auto next = pieces.begin(); next != pieces.end();) {
            auto [from, to] = next->second;
            pieces.erase(next);
            if (const vec2 slope = survey.SlopeAt(from.at); glm::length(slope) > 0.01f)
                from.outwards = glm::normalize(slope);
            line.push_back({from, ReachOf(survey, from, width)});
            // Coordinates are compared exactly, so a piece is followed only by one that begins at
            // the very same floats. The loop ends when none is left there, since used pieces are
            // erased.
            next = pieces.find({to.at.x, to.at.y});
        }
        line.push_back(line.front());
        lines.push_back(Thinned(line, tolerance));
    }
}

// Leaves out points that the line doesn't need, but none beside a place where the ground changes.
Outline::Line Outline::Thinned(const Line& line, float tolerance) {
    const auto isOff = [&](const Point& point, const Point& from, const Point& to) {
        return DistanceToLine(point.at, from.at, to.at) > tolerance ||
               DistanceToLine(point.Out(point.reach), from.Out(from.reach), to.Out(to.reach)) > 2 * tolerance;
    };
    Line thinned{line.front()};
    size_t last = 0;
    for (size_t i = 1; i + 1 < line.size(); ++i) {
        bool isNeeded = line[i].ground != line[i - 1].ground || line[i].ground != line[i + 1].ground;
        // All points since the last one kept are tested against the new straight line, not just
        // this one. Otherwise many small bends could add up to more than the tolerance.
        for (size_t between = last + 1; between <= i && !isNeeded; ++between)
            isNeeded = isOff(line[between], line[last], line[i + 1]);
        if (!isNeeded) continue;
        thinned.push_back(line[i]);
        last = i;
    }
    thinned.push_back(line.back());
    return thinned;
}

}  // namespace com::brenk::merge_game
