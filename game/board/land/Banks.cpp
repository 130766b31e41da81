#include "game/board/land/Banks.h"

#include "game/board/cells/BaseCell.h"
#include "game/board/land/AreaGround.h"
#include "game/board/land/GroundView.h"

namespace com::brenk::merge_game {

REGISTER(Banks)

namespace {

constexpr float kSeen = 0.3f;  // of a side: more of it looks like a bank

// Towards the sea a bank gets lower until it is gone: 0 at the last cell, 1 further inland.
float Inland(const Land& land, vec2 at) {
    constexpr float kGone = 0.75f, kWhole = 1.7f;
    float toSea = kWhole;
    const auto [x, z] = PlaceOnBoard({at.x, 0, at.y});
    for (int right = -2; right <= 2; ++right)
        for (int up = -2; up <= 2; ++up)
            if (!land.contains({x + right, z + up}))
                toSea = std::min(toSea, glm::distance(at, vec2(x + right, z + up)));
    return glm::smoothstep(kGone, kWhole, toSea);
}

// How much one sees of a side that looks this way: 1 of the nearest, less than 0 of those behind.
float SeenOf(vec2 outwards) { return glm::dot(outwards, vec2(0.7071f, -0.7071f)); }

// The points of an edge at which no bank is seen. A bank slopes down towards them.
class Ends {
public:
    void Add(vec2 at) { ends.emplace(PlaceOnBoard({at.x, 0, at.y}), at); }

    // 0 at an end, 1 further along.
    float Slope(vec2 at) const {
        constexpr float kLong = 1.1f;
        float toEnd = kLong;
        const auto [x, z] = PlaceOnBoard({at.x, 0, at.y});
        for (int right = -1; right <= 1; ++right)
            for (int up = -1; up <= 1; ++up) {
                const auto [begin, end] = ends.equal_range({x + right, z + up});
                for (auto one = begin; one != end; ++one) toEnd = std::min(toEnd, glm::distance(at, one->second));
            }
        return glm::smoothstep(0.f, kLong, toEnd);
    }

private:
    std::multimap<std::pair<int, int>, vec2> ends;  // by their places
};

}  // namespace

void Banks::LayOut() {
    constexpr float kRadius = 0.53f, kReach = 1.5f, kUneven = 0.1f, kStep = 0.45f;  // along the sides of the cells
    const Land land = LandOfBoard();
    int highest = 0;
    for (const auto& [place, ground] : land) highest = std::max(highest, ground ? ground->rise : 0);
    for (int rise = 1; rise <= highest; ++rise) {
        Land upper;
        for (const auto& [place, ground] : land)
            if (ground && ground->rise >= rise) upper[place] = ground;
        const auto line = Survey(upper, kUneven, kReach, kStep).LineAt(kRadius);
        const auto lowerBeside = [&](const Survey::Point& point) -> const Ground* {
            const vec2 beyond = point.at + point.outwards * 0.3f;
            const auto beside = land.find(PlaceOnBoard({beyond.x, 0, beyond.y}));
            const bool isLower = beside != land.end() && beside->second && beside->second->rise < point.ground->rise;
            return isLower ? beside->second : nullptr;
        };
        Ends ends;
        for (const auto& [from, _] : line)
            if (SeenOf(from.outwards) < kSeen || !lowerBeside(from)) ends.Add(from.at);
        for (const auto& [from, to] : line) {
            const Ground* lower = lowerBeside(from);
            if (from.ground->rise != rise || !lower) continue;
            const auto ridge = [&, height = step * float(rise - lower->rise)](const Survey::Point& point) {
                return RidgeAt(point, height * Inland(land, point.at), ends.Slope(point.at), lower->top);
            };
            banks.push_back({ridge(from), ridge(to)});
        }
    }
    std::ranges::stable_sort(banks, std::greater(), [](const Bank& bank) { return bank.from.at.y - bank.from.at.x; });
}

Banks::Ridge Banks::RidgeAt(const Survey::Point& point, float height, float slope, const Color& lower) const {
    constexpr vec2 kToSun{-0.7071f, -0.7071f};
    constexpr Color kShadow{0.1f, 0.18f, 0.26f, 0.26f};
    constexpr float kRim = 0.09f;
    const float light = glm::dot(point.outwards, kToSun) * 0.5f + 0.5f;
    // Of the sides of cells one sees half. Where lands meet in steps, from the side, a line would look like a crack.
    const float turn = SeenOf(point.outwards);
    const auto clearly = [](float how) { return glm::smoothstep(kSeen, 0.65f, how); };
    const float facing = clearly(turn) * slope;
    const float part = std::min(height / step, 1.f);  // where it ends, it fades
    const Ground& upper = *point.ground;
    return {.at = point.at,
            .rimEnd = point.at - point.outwards * kRim,
            .fall = height * facing,
            .rim = Blend(upper.top, Color::White, 0.3f + 0.4f * light)
                       .WithAlpha(part * (0.4f * clearly(std::abs(turn)) + 0.5f * facing)),
            .side = Blend(upper.side, upper.top, 0.2f + 0.4f * light).WithAlpha(part * facing),
            .foot = Blend(lower, kShadow, kShadow.a).WithAlpha(part * facing),
            .shadow = kShadow.WithAlpha(kShadow.a * part * facing)};
}

void Banks::Draw(Painter& painter, const Flat&) {
    const Camera* camera = Camera::Main();
    if (!camera) return;
    if (!std::exchange(isLaidOut, true)) LayOut();
    const GroundView view(camera->WorldToWindow());
    // Between two lines along the edge, each so far above the ground.
    const auto strip = [&](const Bank& bank, vec2 upper, Color Ridge::*above, float aboveAlpha, vec2 lower,
                           Color Ridge::*below, float belowAlpha) {
        const auto corner = [&](const Ridge& ridge, vec2 line, Color Ridge::*color, float alpha) {
            const Color& full = ridge.*color;
            return Painter::Corner{view(ridge.at, line.x * ridge.fall + line.y), full.WithAlpha(full.a * alpha)};
        };
        painter.Fill({corner(bank.from, upper, above, aboveAlpha), corner(bank.to, upper, above, aboveAlpha),
                      corner(bank.to, lower, below, belowAlpha), corner(bank.from, lower, below, belowAlpha)});
    };
    constexpr float kShadow = 0.12f;
    const float soft = 1.2f * view.pixel;
    for (const Bank& bank : banks) {
        const auto& [from, to] = bank;
        if (!view.Sees(from.at)) continue;
        if (from.fall > 0 || to.fall > 0) {
            strip(bank, {-1, 0}, &Ridge::shadow, 1, {-1, -kShadow}, &Ridge::shadow, 0);
            strip(bank, {0, soft}, &Ridge::side, 0, {0, 0}, &Ridge::side, 1);
            strip(bank, {0, 0}, &Ridge::side, 1, {-1, 0}, &Ridge::foot, 1);
        }
        painter.Fill({{view(from.at, 0), from.rim},
                      {view(to.at, 0), to.rim},
                      {view(to.rimEnd, 0), to.rim.WithAlpha(0)},
                      {view(from.rimEnd, 0), from.rim.WithAlpha(0)}});
    }
}

}  // namespace com::brenk::merge_game
