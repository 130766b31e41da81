#include "game/board/bubbles/RewardBubbleHelper.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/board/input/InputManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/realm/Realm.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/BubbleFxView.h"

namespace com::brenk::merge_game {

REGISTER(RewardBubbleHelper)

// --- The start ---

void RewardBubbleHelper::OnStarted() {
    const auto& shared = ResourceManager::Instance->PrefabHolder();
    if (shared && shared->bubblePrefab) bubblePrefab = shared->bubblePrefab;
    for (const FieldMap& saved : Realm::Here().GetAllBubbleData()) {
        auto* bubble = bubblePrefab.CopyInactive(&object).Get<RewardBubble>();
        bubbles.PlaceOf(*bubble);
        bubble->Init(saved);
        bubble->Appear();
    }
    Start(BringFromOtherIsland());
}

// What was won elsewhere for this island flies in, once the player can see it.
Routine RewardBubbleHelper::BringFromOtherIsland() {
    co_await Until([] { return !LoadingView::CoversAll(); });
    const auto island = Realm::Here().Island();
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

// Above the point of the ground that is in the middle of the view, towards the player.
RewardBubble& RewardBubbleHelper::GetEmptyBubble() {
    const Camera& camera = *InputManager::EventCamera();
    if (const Hit hit = Picking::Nearest({camera.object.Position(), camera.object.Forward()}, worldLayerMask))
        pos = hit.point;
    GameObject& made = bubblePrefab.CopyInactive(&object);
    made.SetPosition(BesideOthers(pos + vec3(3, 3, -3), camera.object));
    return made.Need<RewardBubble>();
}

// The nearest place to the right or left where it covers no other bubble.
vec3 RewardBubbleHelper::BesideOthers(vec3 middle, const GameObject& viewer) const {
    constexpr float kBreadth = 1.7f;
    const vec3 forward = viewer.Forward();
    const auto isCovered = [&](vec3 place) {
        return std::ranges::any_of(bubbles, [&](auto& other) {
            const vec3 way = other->object.Position() - place;
            return !other->IsForNewerGame() && glm::length(way - glm::dot(way, forward) * forward) < 0.9f * kBreadth;
        });
    };
    vec3 place = middle;
    for (int i = 1; isCovered(place); ++i)
        place = middle + viewer.Right() * kBreadth * float(i % 2 == 1 ? (i + 1) / 2 : -i / 2);
    return place;
}

void RewardBubbleHelper::AddNewBubble(const Rewards& rewards) {
    RewardBubble& bubble = GetEmptyBubble();
    bubble.InitWithReward(rewards);
    CoroutineRunner::instance().Wait(0.4f, {&bubble, &RewardBubble::Appear});
}

// --- The saved list ---

void RewardBubbleHelper::SaveBubbleData(RewardBubble& bubble) {
    Realm::Here().SaveBubbleData(bubbles.PlaceOf(bubble), *bubble.GetSaveData());
}

void RewardBubbleHelper::Rewrite(const std::function<RewardConfig(const RewardConfig&)>& anew) {
    for (auto& bubble : bubbles) bubble->Rewrite(anew);
}

void RewardBubbleHelper::RemoveFromList(RewardBubble& bubble) {
    if (const auto place = bubbles.Remove(bubble)) Realm::Here().RemoveBubbleData(*place);
}

}  // namespace com::brenk::merge_game
