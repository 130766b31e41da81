#include "game/goals/story/Keepsake.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"

namespace com::brenk::merge_game {

REGISTER(Keepsake)

void Keepsake::OnStarted() {
    object.SetActive(Ask(&DiscoveryManager::IsItemDiscovered, itemId, level));
    Tell(&DiscoveryManager::RegisterOnAddToDiscovery, {this, &Keepsake::OnNewInBook});
}

// The story in which the thing is found is told first.
void Keepsake::OnNewInBook(int newItemId, int newLevel) {
    if (newItemId == itemId && newLevel == level) Tell(&Greetings::Add, {this, &Keepsake::Appear});
}

// The view flies to the keepsake. Windows and the next keepsake wait until the player has seen this one.
void Keepsake::Appear() {
    constexpr float kFlight = 0.5f, kSecondsToSeeIt = 2;
    const auto& picture = object.Need<SpriteRenderer>();
    const vec3 middle = object.ToWorld(vec3(picture.Size() * (0.5f - picture.pivot), 0));
    const vec3 view = Camera::Main()->object.Forward();
    const vec3 behind = middle - view * (middle.y / view.y);  // on the ground, as some hang high in the air
    GameplayUIManager::LetSee(kSecondsToSeeIt);
    CameraMovement::Instance->SetMinZoom();
    CameraMovement::Instance->SetCameraPosition(behind);
    CoroutineRunner::instance().Wait(kFlight, {this, [this] { object.SetActive(true); }});
}

}  // namespace com::brenk::merge_game
