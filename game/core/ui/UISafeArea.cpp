/*
 * Squeezes the anchors of the listed rects into the part of the screen's width that cut-outs leave
 * free, and does so again when that part changes. It works from the anchors first read, so
 * repeated changes don't add up.
 */
#include "game/core/ui/UISafeArea.h"

namespace com::brenk::merge_game {

REGISTER(UISafeArea)

namespace {

vec2 SafeArea() {
    // Cut-outs of 100 at the left and 50 at the right of a width of 2000 give 0.05 and 0.975.
    const vec2 covered = Device::cutOuts / Screen::Size().x;
    return {covered.x, 1 - covered.y};
}

}  // namespace

void UISafeArea::OnCreated() {
    for (auto& fitted : safeAreaTransform) {
        if (fitted) Rect::PlaceOf(fitted->object);  // those below come to life later
        // An empty entry gets anchors too, so that both lists keep the same indices.
        authored.push_back(fitted ? Anchors{fitted->AnchorMin(), fitted->AnchorMax()} : Anchors{});
    }
    Apply();
}

void UISafeArea::OnFrame() {
    if (lastSafeArea != SafeArea()) Apply();
}

void UISafeArea::Apply() {
    lastSafeArea = SafeArea();
    const auto inside = [this](vec2 anchor) { return vec2(Blend(lastSafeArea.x, lastSafeArea.y, anchor.x), anchor.y); };
    for (size_t i = 0; i < authored.size(); ++i)
        if (auto* fitted = safeAreaTransform[i].Get())
            fitted->SetAnchors(inside(authored[i].min), inside(authored[i].max));
}

}  // namespace com::brenk::merge_game
