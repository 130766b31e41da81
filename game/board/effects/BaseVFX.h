#pragma once

#include "game/core/sound/SFXType.h"

namespace com::brenk::merge_game {

class BaseCell;
class BaseItem;

// How an item appears, is lifted, tapped, merged and removed. Its object stands right below the item's.
class BaseVFX : public Component {
public:
    virtual void Init(GameObject* itemRender);  // the item's picture or figure; called before all others
    // The item shrinks away and grows anew. If `hidden` is above 0, it is gone at once, and grows after so many
    // seconds.
    virtual void InitAnimation(float hidden);
    virtual void RemoveAnimation(Callback onComplete, BaseCell* putCell, float animationTime);
    virtual void StartTileSelectionAnimation();
    void ShowGlow(bool isShown);  // the glow under a picked item, which promises a place
    virtual void StopTileSelectionAnimation();
    virtual void StartMergeAnimation(BaseCell& currentCell, BaseCell& putCell);  // leans towards it, over and over
    virtual void HighlightItem();
    virtual void DeHighlightItem();
    virtual void StopMergeAnimation();
    virtual void PlayPositionAnimation(vec3 startPosition, float delay, BaseCell& currentCell);  // drops in
    virtual void PlayRewardAnimation(vec3 startPosition, float delay, BaseCell& currentCell);    // flies in

    void PlayHopAnimation(float delay);  // of one that stays in a merge

    void PlayItemTrailAnimation() { trailPS->Play(); }
    void StopItemTrailAnimation() { trailPS->Stop(); }
    void PlayOnclickAnimationWithSound();
    void PlayOnclickAnimationWithoutSound() { Start(ClickAnimation()); }
    void PointAnimation(const std::string& icon, int size, float wait);
    void BonusTextAnimation(int size, float wait);
    void SetLayer(SortingLayer layer);
    Routine ClickAnimation();

    void OnDeactivated() override;

    FIELDS_OF(Component, tileSelectionParticles, trailPS, effectCircleTrailRenderer, sfxType, positionAnimationCurve,
              bellCurve, bellCurve2, initSizeAnimationCurve, scaleCurve, clickScaleCurve, pointsAnimationView,
              bonusAnimationView, FxItemSprite)

private:
    void StepBack();
    void Land();
    Routine ShowRings();
    Routine Hold();
    Routine PutDown();
    void Lean(vec3 by);
    void Pose();
    GameObject& Shown() const { return itemSprite ? itemSprite->object : *figure; }

    Ref<GameObject> tileSelectionParticles;  // the glow under a picked item
    Ref<ParticleSystem> trailPS;
    Ref<ParticleSystem> effectCircleTrailRenderer;  // rings where a flight lands; its parent is off otherwise
    SFXType sfxType = SFXType::Tap;                 // a tap, higher from level to level
    Curve positionAnimationCurve;                   // of a flight: its way, and its growth
    Curve bellCurve;                                // of a drop
    Curve bellCurve2;                               // of a flight: how high it is
    Curve initSizeAnimationCurve;
    Curve scaleCurve;       // of a tap: the width, and backwards the height
    Curve clickScaleCurve;  // of a tap: how deep it sinks
    Template pointsAnimationView;
    Template bonusAnimationView;
    Ref<SpriteRenderer> FxItemSprite;  // lies over the item's picture while it shines

    Ref<SpriteRenderer> itemSprite;
    Ref<GameObject> figure;  // stands for the picture where there is none
    Ref<BaseItem> item;
    Ref<SortingGroup> sortingGroup;
    vec3 spritePosition{0};  // at rest
    Tween mergeAnimationTween;
    vec3 wish{0};  // how far it leans towards the others that it would merge with
    RoutineRun rings;
    RoutineRun hold;
    bool isHeld = false;
    float lift = 0;  // from 0 on the ground to 1 in the hand
    float lean = 0;  // in degrees
    vec2 squash{1};  // by a tap
    float sink = 0;
};

}  // namespace com::brenk::merge_game
