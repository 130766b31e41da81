#include "game/board/land/CloudCover.h"

#include <map>

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/board/land/AreaGround.h"
#include "game/board/land/FarLand.h"
#include "game/board/land/Scatter.h"
#include "game/board/land/Wobble.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

REGISTER(CloudCover)

namespace {

// Known before the board has loaded its areas.
bool IsBare(const Area& area) {
    return area.isUnlocked || Realm::Here().IsAreaUnlock(area.AreaId()) || area.Unlocker().IsBare();
}

// The view as all clouds face it.
vec2 InView(const GameObject& facing, vec3 place) {
    return {glm::dot(facing.Right(), place), glm::dot(facing.Up(), place)};
}

}  // namespace

// What a thing covers of the view, as an ellipse in units of the world.
struct CloudCover::Patch {
    vec2 middle, radius;

    bool Overlaps(const Patch& other) const {
        const vec2 apart = (middle - other.middle) / (radius + other.radius);
        return glm::dot(apart, apart) < 1;
    }
};

// Something that no cloud may hide.
struct CloudCover::Sight {
    vec3 place;
    Patch patch;
    bool isFlat;  // on the ground: clouds behind it hide it as well
};

void CloudCover::OnStarted() {
    auto* area = object.GetAbove<Area>();
    auto* board = AreaManager::Instance.Get();
    if (!area || !board || IsBare(*area) || clouds.empty()) return;
    LayClouds(*area);
    Tint();
    if (laid.empty()) return;
    MakeWayFor(Landmarks(), 0);
    MakeWayForBareLand(0);
    RegisterOnOutlook({this, &CloudCover::OnOutlook});
}

void CloudCover::LayClouds(const Area& area) {
    std::map<int, CloudConfig> diagonals;  // they part one after another
    for (auto& cell : area.Cells()) {
        // On every fifth cell, a knight's move apart: so they lie evenly, but in no rows.
        const vec3 at = cell->Position();
        const auto [x, z] = PlaceOnBoard(at);
        auto& bunch = diagonals[x - z].listSpriteCloudBunch;
        if (haze) bunch.push_back(haze.CopyAt(at, &object).GetBelow<SpriteRenderer>());
        if ((x + 2 * z) % 5 != 0) continue;
        const vec3 aside(Scatter(at, 4) - 0.5f, 0, Scatter(at, 5) - 0.5f);
        const size_t kind = size_t(Scatter(at, 6) * 0.999f * float(clouds.size()));
        GameObject& cloud = clouds[kind].CopyAt(at + aside * 0.6f, &object);
        const float size = 1.15f + 0.4f * Scatter(at, 7);
        cloud.SetLocalScale(vec3(size));
        const auto parts = cloud.GetAllBelow<SpriteRenderer>();
        if (parts.empty()) continue;
        SpriteRenderer& picture = *parts.back();  // in front of its shadow and its mist
        picture.flipX = Scatter(at, 8) > 0.5f;
        laid.push_back({cloud, picture, size});
        for (auto* part : parts) bunch.push_back(part);
    }
    auto* parting = object.Get<CloudAnimation>();
    for (auto& [diagonal, bunch] : diagonals)
        if (parting) parting->listCloudConfig.push_back(std::move(bunch));
}

// On their shaded side clouds reflect the ground below. Those over land that is far off are paler.
void CloudCover::Tint() {
    constexpr float kReflected = 0.16f, kPale = 0.86f;
    constexpr Color kNear{0.9f, 0.92f, 1, 1};
    const Area& area = object.NeedAbove<Area>();
    const auto* below = area.object.Get<AreaGround>();
    Color shade = below && below->ground ? Blend(Color::White, below->ground->top, kReflected) : Color::White;
    const bool isFar = IsFarOff(area);
    if (!isFar) shade = shade * kNear;
    for (Cloud& cloud : laid) cloud.picture->shade = shade, cloud.picture->color.a = isFar ? kPale : 1;
}

// --- Making way ---

void CloudCover::OnOutlook(int) {
    Tint();
    MakeWayForBareLand(1.5f);
}

// Once the area under these clouds is open, all of them part anyway.
void CloudCover::MakeWayForBareLand(float seconds) {
    const Area* own = object.GetAbove<Area>();
    if (IsBare(*own)) return;
    for (auto& area : AreaManager::Instance->GetAreas()) {
        if (area == own || !IsBare(*area) || Contains(bareLand, area)) continue;
        bareLand.push_back(area);
        MakeWayFor(CellsOf(*area), seconds);
    }
}

// The tiles, and whatever may stand on them.
std::vector<CloudCover::Sight> CloudCover::CellsOf(const Area& area) const {
    constexpr Patch kTile{{0, 0}, {0.68f, 0.39f}}, kItem{{0, 0.5f}, {0.5f, 0.6f}};
    const GameObject& facing = laid.front().picture->object;
    std::vector<Sight> sights;
    for (auto& cell : area.Cells()) {
        const vec3 place = cell->Position();
        const vec2 at = InView(facing, place);
        sights.push_back({place, {at, kTile.radius}, true});
        sights.push_back({place, {at + kItem.middle, kItem.radius}, false});
    }
    return sights;
}

// Landmarks peep out: clouds may cover only their feet.
std::vector<CloudCover::Sight> CloudCover::Landmarks() const {
    constexpr float kSeen = 0.36f;  // of their size, around the middle
    const GameObject& facing = laid.front().picture->object;
    std::vector<Sight> sights;
    for (const Mound* mound : Mound::All()) {
        const auto* touched = mound->object.GetBelow<Wobble>();  // not its shadow
        const auto* picture = touched ? touched->object.Get<SpriteRenderer>() : nullptr;
        if (!picture) continue;
        const vec2 size = picture->Size() * vec2(mound->object.LocalScale());
        const vec2 middle = InView(facing, picture->object.Position()) + size * (vec2(0.5f) - picture->pivot);
        sights.push_back({mound->object.Position(), {middle, size * kSeen}, false});
    }
    return sights;
}

void CloudCover::MakeWayFor(const std::vector<Sight>& sights, float seconds) {
    for (Cloud& cloud : laid) {
        const float size = SizeBeside(cloud, sights);
        if (size == std::exchange(cloud.size, size)) continue;
        if (seconds > 0)
            ScaleTo(cloud.object, size, seconds).With(Ease::OutQuad);
        else
            cloud.object->SetLocalScale(vec3(size));
    }
}

// The largest size up to its present one at which the cloud hides none of `sights`; 0 if there is none.
float CloudCover::SizeBeside(const Cloud& cloud, const std::vector<Sight>& sights) {
    constexpr float kSmallest = 0.4f, kStep = 0.9f;
    const GameObject& facing = cloud.picture->object;
    const vec3 place = cloud.object->Position();
    const vec2 foot = InView(facing, place), whole = cloud.picture->Size();
    for (float size = cloud.size; size >= kSmallest; size *= kStep) {
        const Patch body{foot + whole * (vec2(0.5f) - cloud.picture->pivot) * size, whole * size / 2.f};
        const auto isHidden = [&](const Sight& sight) {
            const bool isInFront = glm::dot(facing.Forward(), place - sight.place) < 0;
            return (sight.isFlat || isInFront) && body.Overlaps(sight.patch);
        };
        if (std::ranges::none_of(sights, isHidden)) return size;
    }
    return 0;
}

}  // namespace com::brenk::merge_game
