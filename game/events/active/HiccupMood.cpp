#include "game/events/active/HiccupMood.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/ActiveEventManager.h"

namespace com::brenk::merge_game {

REGISTER(HiccupMood)

void HiccupMood::OnStarted() {
    deeds.Listen({this, &HiccupMood::OnDeed});
    Start(Live());
}

// The volcano hiccups at whoever comes. The further the player is on the road, the longer the pauses. Shortly before
// its end he yawns instead.
Routine HiccupMood::Live() {
    constexpr float kAwake = 12, kDrowsy = 30;          // seconds between two hiccups, at first and near the end
    constexpr float kDrowsySong = 0.6f, kYawns = 0.8f;  // of the road
    co_await NextFrame();                               // its event has begun
    if (Ask(&ActiveEventManager::PartOfRoad) >= 1) co_return Sleep();
    co_await Until([] { return !LoadingView::CoversAll(); });
    float until = 0;
    for (float come; (come = Ask(&ActiveEventManager::PartOfRoad)) < 1; until -= 1) {
        song->Change(come < kDrowsySong ? "VolcanoIsleMusic" : "VolcanoIsleDrowsy");
        Take(come < kYawns ? "Idle" : "Yawn");
        if (until <= 0 && come < kYawns) {
            co_await Hic();
            until = std::lerp(kAwake, kDrowsy, come) * Random::Range(0.8f, 1.3f);
        }
        co_await Seconds(1);
    }
    co_await FallAsleep();
}

// The camera goes to him, and windows that are to open wait.
Routine HiccupMood::FallAsleep() {
    constexpr float kBreath = 2;
    const float yawn = figure->LengthOf("Yawn");
    isBusy = true;
    GameplayUIManager::LetSee(yawn + kBreath);
    CameraMovement::Instance->SetCameraPosition(object.Position());
    Sounds::Play("Yawn");
    figure->Play("Yawn");  // a whole one, even if he is yawning already
    co_await Seconds(yawn);
    Sounds::Play("Snore");
    Sleep();
}

void HiccupMood::Sleep() {
    isBusy = true;
    song->Change("VolcanoIsleAsleep");
    figure->Play("Sleep");
    stars->SetActive(true);
}

void HiccupMood::Take(const std::string& newPose) {
    if (std::exchange(pose, newPose) != newPose) figure->Play(pose);
}

Routine HiccupMood::Hic() {
    constexpr float kUntilJump = 0.3f;  // of the clip
    const float seconds = figure->LengthOf("Hiccup");
    isBusy = true;
    Take("Hiccup");
    co_await Seconds(seconds * kUntilJump);
    Shake();
    co_await Seconds(seconds * (1 - kUntilJump));
    isBusy = false;
}

// The nearest things hop first. Nothing moves under a finger.
void HiccupMood::Shake() const {
    constexpr float kFar = 12, kSpeed = 14, kHop = 0.35f;
    const auto hop = [](float part, vec3 home) { return ItemMover::Pose{home + vec3(0, part * (1 - part), 0)}; };
    const vec2 seen(Camera::Main()->WorldToViewport(object.Position()));
    if (seen == glm::clamp(seen, vec2(0), vec2(1))) Sounds::Play("Hiccup");
    if (Touches::Count() > 0) return;
    ShakePosition(Camera::Main(), 0.5f, 0.05f);
    for (auto& area : AreaManager::Instance->GetAreas())
        for (BaseItem* item : area->GetAllItems()) {
            const float way = glm::distance(object.Position(), item->object.Position());
            if (way < kFar && item->CanMoveItem() && !item->MyCell().IsBlock())
                item->Mover().Perform(way / kSpeed, kHop, hop, {});
        }
}

void HiccupMood::OnDeed(const Deed& deed) {
    constexpr float kLean = 5;  // degrees
    if (deed.what != Doing::Merge || isBusy) return;
    const float side = glm::dot(deed.where - object.Position(), Camera::Main()->object.Right());
    PunchRotation(body, {0, 0, side > 0 ? -kLean : kLean}, 1.4f, 1, 0.3f);
}

}  // namespace com::brenk::merge_game
