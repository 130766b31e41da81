#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What of the UI lies under the pointer, the front one first.
struct UIRayUtility {
    using Hits = std::vector<GameObject*>;

    static Hits GetEventSystemRaycastResults() { return EventSystem::ObjectsUnderPointer(); }
    static bool IsPointerOverUIElement(std::string_view name) {
        return IsPointerOverUIElement(GetEventSystemRaycastResults(), name);
    }
    static bool IsPointerOverUIElement(const Hits& hits, std::string_view name) {
        return std::ranges::any_of(hits, [=](const GameObject* hit) { return hit->name == name; });
    }
};

}  // namespace com::brenk::merge_game
