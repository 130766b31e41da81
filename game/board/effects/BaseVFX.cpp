#include "game/board/effects/BaseVFX.h"

#include "game/board/cells/BaseCell.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/presentation/effects/BonusAnimationView.h"
#include "game/presentation/effects/PointsAnimationView.h"
#include "game/presentation/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(BaseVFX)

namespace {
constexpr float kFlightTime = 0.45f;
}

void BaseVFX::Init(GameObject* itemRender) {
    if (!itemRender) return;
    itemSprite = itemRender->Get<SpriteRenderer>();
    if (itemSprite) {
        FxItemSprite->picture = itemSprite->picture;
        FxItemSprite->pivot = itemSprite->pivot;
    } else {
        figure = itemRender;
    }
    spritePosition = Shown().LocalPosition();
    itemTransform = object.Parent();
    sortingGroup = object.GetAbove<SortingGroup>();
    SetLayer(SortingLayer::ItemLayer);
}

void BaseVFX::SetLayer(SortingLayer layer) {
    if (sortingGroup) sortingGroup->layer = layer;
}

// --- Appearing ---

void BaseVFX::InitAnimation() {
    isFlying = true;
    flight.Restart(PopIn());
}

void BaseVFX::PlayPositionAnimation(vec3 startPosition, float delay, BaseCell& currentCell) {
    isFlying = true;
    flight.Restart(Drop(startPosition + vec3(0, 0.5f, 0), delay, currentCell));
}

void BaseVFX::PlayRewardAnimation(vec3 startPosition, float delay, BaseCell& currentCell) {
    isFlying = true;
    flight.Restart(Arc(startPosition, delay, currentCell));
}

Routine BaseVFX::PopIn() {
    itemTransform->SetLocalScale(vec3(0));
    co_await Seconds(0.4f);
    co_await Progress(kFlightTime, [this](float t) { itemTransform->SetLocalScale(vec3(initSizeAnimationCurve(t))); });
    itemTransform->SetLocalScale(vec3(1));
    isFlying = false;
}

Routine BaseVFX::Drop(vec3 from, float delay, Ref<BaseCell> cell) {
    itemTransform->SetLocalScale(vec3(0));
    co_await Seconds(delay);
    trailPS->Play();
    itemTransform->SetLocalScale(vec3(1));
    const vec3 to = cell->Position();
    co_await Progress(kFlightTime,
                      [=, this](float t) { itemTransform->SetPosition(Blend(from, to, Clamp01(bellCurve(t)))); });
    co_await Land();
}

// The longer the way, the higher it flies.
Routine BaseVFX::Arc(vec3 from, float delay, Ref<BaseCell> cell) {
    itemTransform->SetLocalScale(vec3(0));
    co_await Seconds(delay);
    const vec3 home = cell->Position();
    const float height = std::clamp(0.5f * glm::distance(from, home), 0.35f, 2.f);
    Delay(0.05f, {this, &BaseVFX::PlayItemTrailAnimation});
    co_await Progress(kFlightTime, [=, this](float t) {
        const vec3 above = home + vec3(0, height * bellCurve2(t), 0);
        itemTransform->SetPosition(Blend(from, above, Clamp01(positionAnimationCurve(t))));
        itemTransform->SetLocalScale(vec3(positionAnimationCurve(t)));
    });
    Start(ClickAnimation());
    co_await Land();
}

Routine BaseVFX::Land() {
    isFlying = false;
    GameObject& whole = *effectCircleTrailRenderer->object.Parent();
    whole.SetActive(true);
    effectCircleTrailRenderer->Play();
    co_await Seconds(5);
    effectCircleTrailRenderer->Stop();
    co_await Seconds(3);
    whole.SetActive(false);
}

// Whoever takes the item while it still flies in gets it as it is.
void BaseVFX::EndFlight() {
    if (!std::exchange(isFlying, false)) return;
    flight.Stop();
    itemTransform->SetLocalScale(vec3(1));
}

// --- Picked and tapped ---

void BaseVFX::StartTileSelectionAnimation() {
    EndFlight();
    SetLayer(SortingLayer::PickItem);
    if (tileSelectionParticles) tileSelectionParticles->SetActive(true);
    if (itemSprite && !std::exchange(isHeld, true)) hold.Restart(Hold());
}

void BaseVFX::StopTileSelectionAnimation() {
    SetLayer(SortingLayer::ItemLayer);
    if (tileSelectionParticles) tileSelectionParticles->SetActive(false);
    if (std::exchange(isHeld, false)) hold.Restart(PutDown());
}

// In the hand the picture floats over its shadow and leans after the finger.
Routine BaseVFX::Hold() {
    constexpr float kLean = 2.5f, kMostLean = 18;  // in degrees, for a speed of one cell a second and in all
    for (vec3 last = itemTransform->Position();;) {
        const vec3 now = itemTransform->Position();
        const float speed = glm::dot(now - last, Shown().Parent()->Right()) / std::max(Clock::FrameTime(), 0.001f);
        last = now;
        lift = Follow(lift, 1.f, 16);
        lean = Follow(lean, std::clamp(-kLean * speed, -kMostLean, kMostLean), 10);
        Pose();
        co_await NextFrame();
    }
}

// It gives a little under its weight.
Routine BaseVFX::PutDown() {
    const float height = lift, turn = lean;
    co_await Progress(0.08f, [=, this](float t) {
        lift = height * (1 - Clamp01(t));
        lean = turn * (1 - Clamp01(t));
        Pose();
    });
    co_await ClickAnimation();
}

// All that moves the picture at the same time adds up; only the wish to merge has its place to itself.
void BaseVFX::Pose() {
    if (!mergeAnimationTween.IsRunning())
        itemSprite->object.SetLocalPosition(spritePosition + vec3(0, 0.2f * lift - sink, 0));
    itemSprite->object.SetLocalRotation({0, 0, lean});
    itemSprite->object.SetLocalScale(vec3(squash * (1 + 0.08f * lift), 1));
}

// What was under way won't go on.
void BaseVFX::OnDeactivated() {
    EndFlight();
    mergeAnimationTween.Kill();
    isHeld = false;
    lift = lean = sink = 0;
    squash = vec2(1);
    if (itemSprite) Pose();
}

void BaseVFX::PlayOnclickAnimationWithSound() {
    SoundManager::Play(sfxType);
    Start(ClickAnimation());
}

Routine BaseVFX::ClickAnimation() {
    if (!itemSprite) {
        co_await Progress(0.35f, [this](float t) {
            itemTransform->Child(0)->SetLocalScale({scaleCurve(t), scaleCurve(1 - t), 1});
        });
        co_return;
    }
    const float depth = itemSprite->Size().y / 14;
    co_await Progress(0.35f, [=, this](float t) {
        squash = {scaleCurve(t), scaleCurve(1 - t)};
        sink = depth * clickScaleCurve(t);
        Pose();
    });
}

// --- Merging ---

void BaseVFX::StartMergeAnimation(BaseCell& currentCell, BaseCell& putCell) {
    mergeAnimationTween.Kill();
    itemTransform->SetPosition(currentCell.Position());
    SetLayer(SortingLayer::PickItem);
    Shown().SetLocalPosition(spritePosition);
    const vec3 way = putCell.Position() - currentCell.Position();
    Lean(way == vec3(0) ? way : glm::normalize(way) * 0.3f);
    HighlightItem();
    if (tileSelectionParticles) tileSelectionParticles->SetActive(true);
}

// The picture stands in a space that is turned towards the camera.
void BaseVFX::Lean(vec3 by) {
    const GameObject& space = *Shown().Parent();
    const vec3 own = space.ToLocal(space.Position() + by);
    mergeAnimationTween = itemSprite ? PunchPosition(Shown(), own, 0.6f, 1).With(Ease::OutCubic).Loop()
                                     : PunchPosition(Shown(), own, 0.8f, 1).Loop();
}

void BaseVFX::StopMergeAnimation() {
    mergeAnimationTween.Kill();
    Shown().SetLocalPosition(spritePosition);
    DeHighlightItem();
    StopTileSelectionAnimation();
}

void BaseVFX::HighlightItem() {
    if (!itemSprite) return;
    itemSprite->object.SetLocalPosition(spritePosition);
    FxItemSprite->object.SetActive(true);
    FxItemSprite->object.SetParent(&itemSprite->object, Keep::LocalValues);
}

void BaseVFX::DeHighlightItem() {
    if (!itemSprite) return;
    FxItemSprite->object.SetActive(false);
    FxItemSprite->object.SetParent(&object, Keep::LocalValues);
}

// --- Going ---

void BaseVFX::RemoveAnimation(Callback onComplete, BaseCell* putCell, float animationTime) {
    EndFlight();
    const Tween shrink = ScaleTo(itemTransform, 0, 2 * animationTime).With(Ease::InSine);
    if (!putCell) {
        shrink.Then(onComplete);
        return;
    }
    trailPS->Restart();
    JumpTo(itemTransform, putCell->Position() + vec3(0, 1, 0), -0.1f, animationTime)
        .With(Ease::InCubic)
        .Then(onComplete);
}

// --- Texts above it ---

void BaseVFX::PointAnimation(const std::string& icon, int size, float wait) {
    ObjectPool::Spawn(pointsAnimationView, &object).Get<PointsAnimationView>()->StartAnimation(icon, size, wait);
}

void BaseVFX::BonusTextAnimation(int size, float wait) {
    ObjectPool::Spawn(bonusAnimationView, &object).Get<BonusAnimationView>()->StartAnimation(size, wait);
}

}  // namespace com::brenk::merge_game
