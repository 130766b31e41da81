/*
 * Makes the bubbles of the board, finds free places for them and keeps their saved list. At the
 * start it restores the saved bubbles, moves those the player couldn't reach, and then brings in
 * what was won elsewhere. New bubbles come hidden from GetEmptyBubble and enter `bubbles` when
 * they are first saved, which InitWithReward does. A bubble's place in `bubbles` is also its place
 * in the Realm's data, so both have to change together.
 */
#include "game/board/bubbles/RewardBubbleHelper.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/board/camera/CameraMovement.h"
#include "game/board/input/InputManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/realm/Realm.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/BubbleFxView.h"

namespace com::brenk::merge_game {

REGISTER(RewardBubbleHelper)

namespace {

constexpr float kBreadth = 1.7f;

float ToAndFro(int step) { return float(step % 2 == 1 ? (step + 1) / 2 : -step / 2); }  // 0, 1, -1, 2, -2 ...

// Whether the view can be moved until its middle is within `rest` of that place.
bool IsInReach(vec3 place, vec2 rest) {
    const GameObject& viewer = InputManager::EventCamera()->object;
    const vec3 forward = viewer.Forward();
    // Slides the place along the line of sight down to height 0. At height 3 with forward.y -0.6
    // the factor is -5, so it moves 5 along `forward` and sinks by 3. The view must not be level,
    // or this divides by zero.
    const vec3 ground = place - forward * (place.y / forward.y);
    const vec3 missing = ground - CameraMovement::Instance->OverLand(ground);
    // What the camera can't make up for is measured across the screen, to the side and upwards,
    // and not along the ground.
    return std::abs(glm::dot(missing, viewer.Right())) < rest.x && std::abs(glm::dot(missing, viewer.Up())) < rest.y;
}

}  // namespace

// --- The start ---

void RewardBubbleHelper::OnStarted() {
    const auto& shared = ResourceManager::Instance->PrefabHolder();
    if (shared && shared->bubblePrefab) bubblePrefab = shared->bubblePrefab;
    for (const FieldMap& saved : Realm::Here().GetAllBubbleData()) {
        auto* bubble = bubblePrefab.CopyInactive(&object).Get<RewardBubble>();
        // Listed in the order in which they were saved, before anything can save them, so that
        // each keeps its own entry.
        bubbles.PlaceOf(*bubble);
        bubble->Init(saved);
        bubble->Appear();
    }
    // A second pass, because FreePlace must know where all the restored bubbles are before it can
    // avoid them.
    for (auto& bubble : bubbles) {
        if (IsInReach(bubble->object.Position(), InputManager::EventCamera()->Reach())) continue;
        bubble->object.SetPosition(FreePlace());
        bubble->SaveData();
    }
    Start(BringFromOtherIsland());
}

// What was won elsewhere for this island flies in, once the player can see it.
Routine RewardBubbleHelper::BringFromOtherIsland() {
    co_await Until([] { return !LoadingView::CoversAll(); });
    const auto island = Realm::Here().Island();
    // LoadData has removed these rewards from the store. Nothing is awaited until InitWithReward
    // has saved them in the bubble, so leaving the game during the flight doesn't lose them.
    const Rewards rewards = island ? ItemRewardseparateHelper::Instance->LoadData(*island) : Rewards();
    if (rewards.empty()) co_return;
    RewardBubble& bubble = GetEmptyBubble();
    bubble.InitWithReward(rewards);
    const Callback show{&bubble, &RewardBubble::Appear};
    if (auto* flight = GameplayUIManager::Find<BubbleFxView>())
        flight->ShowTravelToGameAnimation(nullptr, &rewards, show);
    else
        show();
}

// --- New bubbles ---

RewardBubble& RewardBubbleHelper::GetEmptyBubble() {
    GameObject& made = bubblePrefab.CopyInactive(&object);
    made.SetPosition(FreePlace());
    return made.Need<RewardBubble>();
}

// Above the point of the ground that is in the middle of the view, towards the player.
vec3 RewardBubbleHelper::FreePlace() {
    const GameObject& viewer = InputManager::EventCamera()->object;
    // If the ray misses the ground, the point that was hit last is used again.
    if (const Hit hit = Picking::Nearest({viewer.Position(), viewer.Forward()}, worldLayerMask)) pos = hit.point;
    return BesideOthers(pos + vec3(3, 3, -3), viewer);
}

// The nearest place to the right or left where it covers no other bubble, as far as the view can follow; then in the
// rows behind and in front.
vec3 RewardBubbleHelper::BesideOthers(vec3 middle, const GameObject& viewer) const {
    constexpr int kRows = 20, kInRow = 60;
    const vec3 forward = viewer.Forward(), back = viewer.Up() * vec3(1, 0, 1);
    // A step of `behind` along the ground looks one breadth high on the screen, however flat the
    // view is. If `back` is 0.5 long, the step is 3.4, of which the viewer sees half, 1.7.
    const vec3 right = viewer.Right() * kBreadth, behind = back / glm::dot(back, back) * kBreadth;
    const auto isCovered = [&](vec3 place) {
        return std::ranges::any_of(bubbles, [&](auto& other) {
            const vec3 way = other->object.Position() - place;
            // The part of the distance along the line of sight is taken out, since bubbles at
            // different depths can still cover each other. The limit is 1.53, so neighbours a full
            // step of 1.7 apart don't count as covered. Bubbles for a newer game are unseen and
            // take no room.
            return !other->IsForNewerGame() && glm::length(way - glm::dot(way, forward) * forward) < 0.9f * kBreadth;
        });
    };
    // A row is searched to both sides before the next one is tried, 1200 places at most.
    for (int row = 0; row < kRows; ++row)
        for (int i = 0; i < kInRow; ++i) {
            const vec3 place = middle + right * ToAndFro(i) + behind * ToAndFro(row);
            if (IsInReach(place, vec2(kBreadth)) && !isCovered(place)) return place;
        }
    // With no free place left, bubbles may overlap.
    return middle;
}

void RewardBubbleHelper::AddNewBubble(const Rewards& rewards) {
    RewardBubble& bubble = GetEmptyBubble();
    bubble.InitWithReward(rewards);
    CoroutineRunner::instance().Wait(0.4f, {&bubble, &RewardBubble::Appear});
}

// --- The saved list ---

void RewardBubbleHelper::SaveBubbleData(RewardBubble& bubble) {
    // PlaceOf also gives a place to a bubble that isn't listed yet. GetSaveData of a RewardBubble
    // never comes back empty, so it can be dereferenced.
    Realm::Here().SaveBubbleData(bubbles.PlaceOf(bubble), *bubble.GetSaveData());
}

void RewardBubbleHelper::Rewrite(const std::function<RewardConfig(const RewardConfig&)>& anew) {
    for (auto& bubble : bubbles) bubble->Rewrite(anew);
}

void RewardBubbleHelper::RemoveFromList(RewardBubble& bubble) {
    // A bubble that was never saved has no place, and then there is no entry to remove either.
    if (const auto place = bubbles.Remove(bubble)) Realm::Here().RemoveBubbleData(*place);
}

}  // namespace com::brenk::merge_game
