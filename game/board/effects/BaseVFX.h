#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseCell;

// How an item appears, is lifted, tapped, merged and removed.
class BaseVFX : public Component {
public:
    virtual void Init(GameObject* itemRender);
    virtual void InitAnimation();
    virtual void RemoveAnimation(Callback onComplete, BaseCell* putCell, float animationTime);
    virtual void StartTileSelectionAnimation();
    virtual void StopTileSelectionAnimation();
    virtual void StartMergeAnimation(BaseCell& currentCell, BaseCell& putCell);
    virtual void StopMergeAnimation();
    virtual void HighlightItem();
    virtual void DeHighlightItem();
    virtual void PlayPositionAnimation(vec3 startPosition, float delay, BaseCell& currentCell);
    virtual void PlayRewardAnimation(vec3 startPosition, float delay, BaseCell& currentCell);
    virtual void PlayOnclickAnimationWithSound();
    virtual void PlayOnclickAnimationWithoutSound();
    virtual void PointAnimation(const std::string& icon, int size, float wait);
    virtual void BonusTextAnimation(int size, float wait);
    virtual void SetLayer(SortingLayer layer);
    virtual void PlayItemTrailAnimation();
    virtual void StopItemTrailAnimation();

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
