#include "game/board/land/CloudCover.h"

#include <map>

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/board/land/AreaGround.h"
#include "game/board/land/Scatter.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

REGISTER(CloudCover)

namespace {

// Known before the board has loaded its areas.
bool IsOpen(const Area& area) { return area.isUnlocked || Realm::Here().IsAreaUnlock(area.AreaId()); }

// What a thing covers of the view, as an ellipse in units of the world.
struct Patch {
    vec2 middle, radius;

    bool Overlaps(const Patch& other) const {
        const vec2 apart = (middle - other.middle) / (radius + other.radius);
        return glm::dot(apart, apart) < 1;
    }
};

// The view as a cloud faces it.
struct View {
    explicit View(const GameObject& facing) : right(facing.Right()), up(facing.Up()), away(facing.Forward()) {}
    vec2 operator()(vec3 place) const { return {glm::dot(right, place), glm::dot(up, place)}; }
    bool IsInFront(vec3 one, vec3 other) const { return glm::dot(away, one - other) < 0; }

    vec3 right, up, away;
};

}  // namespace

void CloudCover::OnStarted() {
    auto* area = object.GetAbove<Area>();
    auto* board = AreaManager::Instance.Get();
    if (!area || !board || IsOpen(*area) || clouds.empty()) return;
    LayClouds(*area);
    for (const Area* other : Scenes::All<Area>())
        if (IsOpen(*other)) MakeWayFor(*other, 0);
    board->RegisterAreaUnlockEvent({this, &CloudCover::OnAreaUnlock});
}

void CloudCover::LayClouds(const Area& area) {
    constexpr float kReflected = 0.16f;  // of the ground's colour, on their lower side
    const auto* below = area.object.Get<AreaGround>();
    const Color shade = below && below->ground ? Blend(Color::White, below->ground->top, kReflected) : Color::White;
    std::map<int, CloudConfig> diagonals;  // they part one after another
    for (auto& cell : area.Cells()) {
        // On every fifth cell, a knight's move apart: so they lie evenly, but in no rows.
        const vec3 at = cell->Position();
        const auto [x, z] = PlaceOnBoard(at);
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
        picture.shade = shade;
        laid.push_back({cloud, picture, size});
        auto& bunch = diagonals[x - z].listSpriteCloudBunch;
        for (auto* part : parts) bunch.push_back(part);
    }
    auto* parting = object.Get<CloudAnimation>();
    for (auto& [diagonal, bunch] : diagonals)
        if (parting) parting->listCloudConfig.push_back(std::move(bunch));
}

// --- Making way for open land ---

void CloudCover::OnAreaUnlock(int areaId) {
    const Area* open = AreaManager::Instance->GetArea(areaId);
    if (open != object.GetAbove<Area>()) MakeWayFor(*open, 1.5f);  // its own clouds part all together
}

void CloudCover::MakeWayFor(const Area& open, float seconds) {
    for (Cloud& cloud : laid) {
        const float size = SizeBeside(cloud, open);
        if (size == std::exchange(cloud.size, size)) continue;
        if (seconds > 0)
            ScaleTo(cloud.object, size, seconds).With(Ease::OutQuad);
        else
            cloud.object->SetLocalScale(vec3(size));
    }
}

// The largest size up to its own at which it hides neither a cell there nor what may stand on one; 0 if there is none.
float CloudCover::SizeBeside(const Cloud& cloud, const Area& open) {
    constexpr Patch kTile{{0, 0}, {0.68f, 0.39f}}, kItem{{0, 0.5f}, {0.5f, 0.6f}};
    constexpr float kSmallest = 0.4f, kStep = 0.9f;
    const View view(cloud.picture->object);
    const vec3 place = cloud.object->Position();
    const vec2 foot = view(place);
    const vec2 whole = cloud.picture->Size();
    for (float size = cloud.size; size >= kSmallest; size *= kStep) {
        const Patch body{foot + whole * (vec2(0.5f) - cloud.picture->pivot) * size, whole * size / 2.f};
        const auto isHidden = [&](const Ref<BaseCell>& cell) {
            const vec2 at = view(cell->Position());
            const Patch item{at + kItem.middle, kItem.radius};
            return body.Overlaps({at, kTile.radius}) ||
                   (view.IsInFront(place, cell->Position()) && body.Overlaps(item));
        };
        if (std::ranges::none_of(open.Cells(), isHidden)) return size;
    }
    return 0;
}

}  // namespace com::brenk::merge_game
