#include "game/producers/items/ChestOpening.h"

#include <glm/gtc/constants.hpp>

namespace com::brenk::merge_game {

REGISTER(ChestOpening)

namespace {

constexpr float kLifting = 0.45f, kCalmingDown = 1.5f;  // in seconds

const Color kLight(1, 0.94f, 0.62f, 1), kLit(0.98f, 0.72f, 0.3f, 1), kDark(0.36f, 0.22f, 0.14f, 1);  // inside

struct Span {
    float from, to;
    float Length() const { return to - from; }
};

// All chests are built alike, whatever their size. In parts of the height:
constexpr Span kFront{0, 0.575f}, kLid{0.575f, 0.94f}, kPlank{0.1f, 0.42f};
constexpr float kWidth = 1.2f;
constexpr float kDepth = 0.42f;      // of the lid, from its edge to the hinges
constexpr float kFromAbove = 0.32f;  // how much of a length that points at the viewer he sees

}  // namespace

// How the chest looks at a moment.
struct ChestOpening::Pose {
    float stretch = 0;  // how much taller it is
    float tremble = 0;  // to the side
    float lid = 0;      // from 0, closed, to 1
    float light = 0;
};

// --- What happens ---

void ChestOpening::Open(int level) {
    constexpr float kQuestion = 0.12f;  // the window that asked still covers it
    shine = 1 + 0.12f * float(level);
    gathering = kQuestion + 0.22f + 0.06f * float(std::min(level, 5));
    TakeOver(Clock::GameTime() + gathering);
    DelayInGameTime(gathering, {this, &ChestOpening::Burst});
}

void ChestOpening::StayOpen() { TakeOver(Clock::GameTime() - kLifting - kCalmingDown); }

void ChestOpening::TakeOver(double whenItLifts) {
    liftsAt = whenItLifts;
    closed = object.Need<SpriteRenderer>();
    closed->isBlank = true;
    isBlank = false;
}

float ChestOpening::SecondsToLid() const { return std::max(0.f, float(liftsAt - Clock::GameTime())); }

void ChestOpening::Burst() {
    if (!sparks) return;
    sparks->burst = int(float(sparks->burst) * shine);
    sparks->object.SetActive(true);
}

// --- How it looks ---

ChestOpening::Pose ChestOpening::Now() const {
    constexpr float kGlimmer = 0.5f, kCalm = 0.5f;  // of the light, before and long after
    const float since = float(Clock::GameTime() - liftsAt);
    if (since < 0) {
        const float gathered = 1 + since / gathering;
        const float down = Curve(Ease::InOutExpo)(gathered);
        return {leap(0) * down, 0.035f * gathered * std::sin(70 * since), 0, kGlimmer * gathered};
    }
    const float lifted = Clamp01(since / kLifting), calm = Clamp01((since - kLifting) / kCalmingDown);
    const float light = std::min(1.f, kGlimmer + 4 * lifted);
    return {leap(lifted), 0, lift(lifted), Blend(light, kCalm, calm)};
}

void ChestOpening::Draw(Painter& painter, const Flat& toWindow) {
    const Pose pose = Now();
    const vec2 size = closed->Size();
    const Box whole{-closed->pivot * size, (vec2(1) - closed->pivot) * size};
    Flat on = toWindow;
    on.origin += on.right * pose.tremble;
    on.right *= 1 - 0.5f * pose.stretch;
    on.up *= 1 + pose.stretch;
    painter.SetShade(closed->shade, whole, toWindow);
    if (height > 0 && pose.lid > 0) {
        DrawOpen(painter, on, pose);
    } else {  // a present shines from behind, and a chest through its seam
        if (height <= 0) DrawLight(painter, on, whole.min.y + 0.3f * size.y, 0.3f * size.x, pose.light);
        painter.Draw(closed->picture, whole, on, closed->color, closed->material.get());
        if (height > 0) DrawLight(painter, on, whole.min.y + kFront.to * height, 0.3f * size.x, pose.light);
    }
    painter.SetShade(Color::White);
}

// The lid turns about its back edge: first one sees its front, ever flatter, and then from below what it is like
// inside.
void ChestOpening::DrawOpen(Painter& painter, const Flat& on, const Pose& pose) const {
    const vec2 size = closed->Size();
    const float bottom = -closed->pivot.y * size.y;
    // A piece of the picture, stretched to lie elsewhere.
    const auto draw = [&](Span piece, Span there, float narrower, Color color, const Material* material) {
        if (there.Length() <= 0) return;
        const float stretch = there.Length() / piece.Length(), from = height * (there.from - piece.from * stretch);
        const float left = -closed->pivot.x * size.x, half = 0.5f * kWidth * height / size.x;
        const Box whole{{left * narrower, bottom + from},
                        {(left + size.x) * narrower, bottom + from + size.y * stretch}};
        color.a *= closed->color.a;
        painter.Draw(closed->picture, whole, on, color, material,
                     {{0.5f - half, piece.from * height / size.y}, {0.5f + half, piece.to * height / size.y}});
    };
    static const Material shape{.isShapeOnly = true};
    const Material* material = closed->material.get();
    const float angle = 0.58f * glm::pi<float>() * pose.lid;
    const float hinges = kFront.to + kFromAbove * kDepth;
    const float edge = hinges + kDepth * (std::sin(angle) - kFromAbove * std::cos(angle));
    const float front = kLid.Length() * (std::cos(angle) + kFromAbove * std::sin(angle));

    draw(kPlank, {hinges, edge}, 1, {0.8f, 0.78f, 0.8f, 1}, material);
    draw(kPlank, {hinges, edge - 0.05f}, 0.86f, Blend(kDark, kLit, 0.8f * pose.light), &shape);
    draw(kPlank, {kFront.to - 0.02f, std::min(hinges, edge)}, 0.97f, Blend(kDark, kLight, 0.9f * pose.light), &shape);
    draw(kLid, {edge, edge + front}, 1, Color::White, material);
    DrawLight(painter, on, bottom + kFront.to * height, 0.5f * kWidth * height, pose.light);
    draw(kFront, kFront, 1, Color::White, material);
}

// Beams that sway a little. Each is brightest in its middle, and fades as it rises.
void ChestOpening::DrawLight(Painter& painter, const Flat& on, float mouth, float width, float light) const {
    constexpr int kBeams = 5;
    const Color bright = kLight.WithAlpha(0.6f * light * closed->color.a), clear = kLight.WithAlpha(0);
    for (int i = 0; i < kBeams; ++i) {
        const float side = 2.f * float(i) / (kBeams - 1) - 1;  // from -1 at the left to 1
        const float angle = 0.6f * side + 0.08f * std::sin(3 * float(Clock::GameTime()) + 2 * float(i));
        const float length = shine * light * (1.1f - 0.25f * std::abs(side) + 0.12f * float(i % 2));
        const vec2 from(0.7f * width * side, mouth), way = length * vec2(std::sin(angle), std::cos(angle));
        for (const float edge : {-0.22f * width, 0.22f * width})
            painter.Fill({{on(from), bright},
                          {on(from + vec2(edge, 0)), clear},
                          {on(from + way + vec2(2.4f * edge, 0)), clear},
                          {on(from + way), clear}});
    }
}

}  // namespace com::brenk::merge_game
