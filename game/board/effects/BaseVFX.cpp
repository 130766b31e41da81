/*
 * Moves and decorates the picture of an item through its life on the board. Appearing, flying and
 * vanishing go through the item's mover, which gets a function from time to pose. Holding, tapping
 * and leaning change a few shared values instead, which Pose() adds up into one transform, so
 * these motions can overlap without overwriting each other. Init() has to come first, as it finds
 * the picture, the item and the sorting group that the rest relies on. While an item is picked or
 * merging it is drawn on a layer of its own, and stepping back ends that.
 */
#include "game/board/effects/BaseVFX.h"

#include <glm/gtc/constants.hpp>

#include "game/board/cells/BaseCell.h"
#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/core/sound/SoundManager.h"
#include "game/presentation/effects/BonusAnimationView.h"
#include "game/presentation/effects/PointsAnimationView.h"

namespace com::brenk::merge_game {

REGISTER(BaseVFX)

namespace {
constexpr float kFlightTime = 0.45f;
}

void BaseVFX::Init(GameObject* itemRender) {
    if (!itemRender) return;
    itemSprite = itemRender->Get<SpriteRenderer>();
    if (itemSprite) {
        // The shining copy has to match the picture and its pivot, or it would lie beside it.
        FxItemSprite->picture = itemSprite->picture;
        FxItemSprite->pivot = itemSprite->pivot;
    } else {
        figure = itemRender;
    }
    // Pose() starts from this place, so it is read before anything moves the picture.
    spritePosition = Shown().LocalPosition();
    item = object.GetAbove<BaseItem>();
    sortingGroup = object.GetAbove<SortingGroup>();
    SetLayer(SortingLayer::ItemLayer);
}

void BaseVFX::SetLayer(SortingLayer layer) {
    if (sortingGroup) sortingGroup->layer = layer;
}

// The item is drawn among the others again.
void BaseVFX::StepBack() {
    // A layer other than that of picked items was set for another reason and stays.
    if (sortingGroup && sortingGroup->layer == SortingLayer::PickItem) SetLayer(SortingLayer::ItemLayer);
}

// --- Appearing ---

void BaseVFX::InitAnimation(float hidden) {
    constexpr float kDrawingIn = 0.2f;
    // With hidden at 0 the item shrinks for 0.2 seconds, stays gone until 0.4 and has grown by
    // 0.85. With hidden at 1 it is gone for a second and has grown by 1.45.
    const float gone = hidden > 0 ? hidden : 2 * kDrawingIn, whole = gone + kFlightTime;
    const auto renew = [=, this](float time, vec3 home) {
        const float now = time * whole;
        if (now >= gone) return ItemMover::Pose{home, initSizeAnimationCurve((now - gone) / kFlightTime)};
        return ItemMover::Pose{home, hidden > 0 ? 0 : 1 - Curve(Ease::InBack)(Clamp01(now / kDrawingIn))};
    };
    item->Mover().Perform(0, whole, renew, {});
}

void BaseVFX::PlayPositionAnimation(vec3 startPosition, float delay, BaseCell& currentCell) {
    // The way back from the cell to the start, half a unit higher. The drop takes away a growing
    // share of it: at a curve value of 0 the item is at the start, at 1 it is home.
    const vec3 above = startPosition - currentCell.Position() + vec3(0, 0.5f, 0);
    const auto drop = [=, this](float time, vec3 home) {
        return ItemMover::Pose{home + above * (1 - Clamp01(bellCurve(time)))};
    };
    DelayInGameTime(delay, {this, &BaseVFX::PlayItemTrailAnimation});
    item->Mover().Appear(delay, kFlightTime, drop, {this, &BaseVFX::Land});
}

// The item flies out of the middle of what gives it. A longer way is higher and takes longer, so the eye can follow.
void BaseVFX::PlayRewardAnimation(vec3 startPosition, float delay, BaseCell& cell) {
    startPosition.y += 0.35f;
    // A distance of 10 takes 0.7 seconds. Below about 6.4 it stays at 0.45, above about 12.9 at
    // 0.9.
    const float seconds = std::clamp(0.07f * Distance(startPosition, cell.Position()), kFlightTime, 2 * kFlightTime);
    const auto fly = [=, this](float time, vec3 home) {
        const float height = std::clamp(0.5f * Distance(startPosition, home), 0.35f, 2.f);
        const float way = positionAnimationCurve(time);
        // The arc raises the goal, not the item, so it counts for more the further the item has
        // come. The place uses the clamped way, while the size takes the curve as it is and may
        // swing past 1.
        return ItemMover::Pose{Blend(startPosition, home + vec3(0, height * bellCurve2(time), 0), Clamp01(way)), way};
    };
    const auto land = [this] {
        Start(ClickAnimation());
        Land();
    };
    DelayInGameTime(delay + 0.05f, {this, &BaseVFX::PlayItemTrailAnimation});
    item->Mover().Appear(delay, seconds, fly, {this, land});
}

void BaseVFX::PlayHopAnimation(float delay) {
    // The hop peaks halfway, at 1.2 * 0.5 * 0.5 = 0.3.
    const auto hop = [](float time, vec3 home) { return ItemMover::Pose{home + vec3(0, 1.2f * time * (1 - time), 0)}; };
    item->Mover().Perform(delay, kFlightTime, hop, {this, &BaseVFX::Land});
}

void BaseVFX::Land() { rings.Restart(ShowRings()); }

Routine BaseVFX::ShowRings() {
    GameObject& whole = *effectCircleTrailRenderer->object.Parent();
    whole.SetActive(true);
    effectCircleTrailRenderer->Play();
    co_await Seconds(5);
    effectCircleTrailRenderer->Stop();
    // Rings that are already out get time to fade before their parent goes off.
    co_await Seconds(3);
    whole.SetActive(false);
}

// --- Picked and tapped ---

void BaseVFX::StartTileSelectionAnimation() {
    SetLayer(SortingLayer::PickItem);
    ShowGlow(true);
    // A second call while the item is held doesn't start the motion again. A figure without a
    // sprite gets the layer and the glow, but isn't lifted.
    if (itemSprite && !std::exchange(isHeld, true)) hold.Restart(Hold());
}

void BaseVFX::ShowGlow(bool isShown) {
    if (tileSelectionParticles) tileSelectionParticles->SetActive(isShown);
}

void BaseVFX::StopTileSelectionAnimation() {
    ShowGlow(false);
    if (std::exchange(isHeld, false))
        hold.Restart(PutDown());
    else if (!hold)
        StepBack();
}

// In the hand the picture floats over its shadow and leans after the finger.
Routine BaseVFX::Hold() {
    constexpr float kLean = 2.5f, kMostLean = 18;  // in degrees, for a speed of one cell a second and in all
    for (vec3 last = item->object.Position();;) {
        const vec3 now = item->object.Position();
        // The speed sideways, as the picture's parent sees it. The lower bound keeps a frame of no
        // length from dividing by zero. A speed of 4 asks for a lean of -10 degrees, and from 7.2
        // on it stays at 18.
        const float speed = glm::dot(now - last, Shown().Parent()->Right()) / std::max(Clock::FrameTime(), 0.001f);
        last = now;
        lift = Follow(lift, 1.f, 16);
        lean = Follow(lean, std::clamp(-kLean * speed, -kMostLean, kMostLean), 10);
        Pose();
        co_await NextFrame();
    }
}

// The item gives a little under its weight, and stays in front of the one that makes room for it.
Routine BaseVFX::PutDown() {
    // The steps below overwrite both fields, so the starting values are kept apart.
    const float height = lift, turn = lean;
    co_await Progress(0.08f, [=, this](float t) {
        lift = height * (1 - Clamp01(t));
        lean = turn * (1 - Clamp01(t));
        Pose();
    });
    co_await ClickAnimation();
    StepBack();
}

// All that moves the picture at the same time adds up.
void BaseVFX::Pose() {
    GameObject& shown = Shown();
    // A full lift raises the picture by 0.2 and enlarges it by 8 percent. The sink of a tap works
    // against the lift.
    shown.SetLocalPosition(spritePosition + wish + vec3(0, 0.2f * lift - sink, 0));
    shown.SetLocalRotation({0, 0, lean});
    shown.SetLocalScale(vec3(squash * (1 + 0.08f * lift), 1));
}

// Motions that were under way won't go on, so the picture is put to rest.
void BaseVFX::OnDeactivated() {
    StepBack();
    mergeAnimationTween.Kill();
    isHeld = false;
    lift = lean = sink = 0;
    squash = vec2(1);
    wish = vec3(0);
    // Before Init() there is no picture to pose.
    if (itemSprite || figure) Pose();
}

void BaseVFX::PlayOnclickAnimationWithSound() {
    SoundManager::Play(sfxType, item->Level());
    Start(ClickAnimation());
}

Routine BaseVFX::ClickAnimation() {
    // A sprite 1.4 high sinks by up to 0.1 times the curve; a figure doesn't sink.
    const float depth = itemSprite ? itemSprite->Size().y / 14 : 0;
    co_await Progress(0.35f, [=, this](float t) {
        squash = {scaleCurve(t), scaleCurve(1 - t)};
        sink = depth * clickScaleCurve(t);
        Pose();
    });
}

// --- Merging ---

void BaseVFX::StartMergeAnimation(BaseCell& currentCell, BaseCell& putCell) {
    SetLayer(SortingLayer::PickItem);
    HighlightItem();
    ShowGlow(true);
    const vec3 way = putCell.Position() - currentCell.Position();
    // Two cells at the same place give no direction, and normalizing a zero vector would divide by
    // zero.
    Lean(way == vec3(0) ? way : 0.3f * glm::normalize(way));
}

// The picture leans there and back, over and over. It stands in a space that is turned towards the camera.
void BaseVFX::Lean(vec3 by) {
    const GameObject& space = *Shown().Parent();
    const vec3 toward{glm::dot(by, space.Right()), glm::dot(by, space.Up()), glm::dot(by, space.Forward())};
    const auto lean = [=, this](float part) {
        // The sine goes from 0 to 1 and back to 0, so each round ends where the next one begins.
        wish = toward * std::sin(glm::pi<float>() * part);
        Pose();
    };
    mergeAnimationTween.Kill();
    mergeAnimationTween = Count(this, 0, 1, itemSprite ? 0.6f : 0.8f, lean).With(Ease::OutCubic).Loop();
}

void BaseVFX::StopMergeAnimation() {
    // Starts from the lean as it is now, so stopping in the middle of a round doesn't make the
    // picture jump.
    const auto straighten = [from = wish, this](float part) {
        wish = from * part;
        Pose();
    };
    mergeAnimationTween.Kill();
    mergeAnimationTween = Count(this, 1, 0, 0.12f, straighten);
    DeHighlightItem();
    StopTileSelectionAnimation();
}

void BaseVFX::HighlightItem() {
    if (!itemSprite || itemSprite->isBlank) return;
    FxItemSprite->object.SetActive(true);
    // Below the picture it follows each of its motions; with its local values kept it lies right
    // on top.
    FxItemSprite->object.SetParent(&itemSprite->object, Keep::LocalValues);
}

void BaseVFX::DeHighlightItem() {
    if (!itemSprite) return;
    FxItemSprite->object.SetActive(false);
    FxItemSprite->object.SetParent(&object, Keep::LocalValues);
}

// --- Going ---

void BaseVFX::RemoveAnimation(Callback onComplete, BaseCell* putCell, float animationTime) {
    if (!putCell) return item->Mover().Vanish(animationTime, std::move(onComplete));
    trailPS->Restart();
    item->Mover().VanishInto(*putCell, animationTime, std::move(onComplete));
}

// --- Texts above it ---

void BaseVFX::PointAnimation(const std::string& icon, int size, float wait) {
    ObjectPool::Spawn(pointsAnimationView, &object).Need<PointsAnimationView>().StartAnimation(icon, size, wait);
}

void BaseVFX::BonusTextAnimation(int size, float wait) {
    ObjectPool::Spawn(bonusAnimationView, &object).Need<BonusAnimationView>().StartAnimation(size, wait);
}

}  // namespace com::brenk::merge_game
