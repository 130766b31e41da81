#include "game/core/ui/UISafeArea.h"

namespace com::brenk::merge_game {

REGISTER(UISafeArea)

namespace {

vec2 SafeArea() {
    const vec2 covered = Device::cutOuts / Screen::Size().x;
    return {covered.x, 1 - covered.y};
}

}  // namespace

void UISafeArea::OnFrame() {
    if (lastSafeArea != SafeArea()) Apply();
}

void UISafeArea::Apply() {
    lastSafeArea = SafeArea();
    for (auto& fitted : safeAreaTransform)
        if (fitted) fitted->SetAnchors({lastSafeArea.x, 0}, {lastSafeArea.y, 1});
}

}  // namespace com::brenk::merge_game
