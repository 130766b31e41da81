/*
 * Shows which thing opens a clouded land and listens for discoveries, each of which calls
 * `Redirect`. Readiness isn't stored but asked of `DiscoveryManager` each time.
 */
#include "game/events/active/EventAreaUnlocker.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(EventAreaUnlocker, BaseAreaUnlocker)

void EventAreaUnlocker::Init(merge_game::Area& of) {
    CloudedAreaUnlocker::Init(of);
    // Without a thing, as with the default -1, there is no picture to show and no discovery to
    // wait for.
    if (itemId < 0) return;
    characterSpriteRenderer->picture = ResourceManager::Instance->GetIconRender(itemId, level);
    ShowUnlockPopup();
    Tell(&DiscoveryManager::RegisterOnAddToDiscovery, {this, &EventAreaUnlocker::OnDiscovery});
}

void EventAreaUnlocker::OnDestroyed() {
    CloudedAreaUnlocker::OnDestroyed();
    Tell(&DiscoveryManager::RemoveOnAddToDiscovery, {this, &EventAreaUnlocker::OnDiscovery});
}

bool EventAreaUnlocker::IsReady() const { return Ask(&DiscoveryManager::IsItemDiscovered, itemId, level); }

}  // namespace com::brenk::merge_game
