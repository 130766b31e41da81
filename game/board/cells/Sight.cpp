#include "game/board/cells/Sight.h"

#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

namespace {

// Figures have no picture of their own, but the box in which they stand.
template <class Counts> BaseItem* Foremost(const Ray& ray, const LayerMask& layers, float length, Counts counts) {
    for (const Hit& hit : Picking::All(ray, layers, length)) {
        const auto* picture = hit.Get<SpriteRenderer>();
        auto* item = hit.object->GetAbove<BaseItem>();
        if (item && counts(*item) && (!picture || picture->IsPaintedAt(hit.point))) return item;
    }
    return nullptr;
}

}  // namespace

BaseItem* ItemSeenAt(vec3 viewPoint, const BaseItem* except) {
    const Camera* camera = Camera::Main();
    const auto counts = [except](const BaseItem& item) { return &item != except && !item.IsSeenThrough(); };
    return camera ? Foremost({viewPoint, camera->object.Forward()}, "Item", Picking::kUnlimited, counts) : nullptr;
}

BaseItem* CoverOf(const BaseCell& cell, const LayerMask& layers) {
    constexpr float kMiddle = 0.35f;  // of what lies there, over the ground
    constexpr float kBefore = 30;     // farther than anything reaches
    const Camera* camera = Camera::Main();
    if (!camera) return nullptr;
    const vec3 forward = camera->object.Forward(), middle = cell.Position() + camera->object.Up() * kMiddle;
    const auto counts = [&](const BaseItem& item) { return &item != cell.Item(); };
    return Foremost({middle - forward * kBefore, forward}, layers, kBefore, counts);
}

}  // namespace com::brenk::merge_game
