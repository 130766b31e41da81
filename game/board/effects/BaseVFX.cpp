#include "game/board/effects/BaseVFX.h"

namespace com::brenk::merge_game {

void BaseVFX::Init(GameObject*) { NotBuiltYet("BaseVFX::Init"); }

void BaseVFX::InitAnimation() { NotBuiltYet("BaseVFX::InitAnimation"); }

void BaseVFX::RemoveAnimation(Callback, BaseCell*, float) { NotBuiltYet("BaseVFX::RemoveAnimation"); }

void BaseVFX::StartTileSelectionAnimation() { NotBuiltYet("BaseVFX::StartTileSelectionAnimation"); }

void BaseVFX::StopTileSelectionAnimation() { NotBuiltYet("BaseVFX::StopTileSelectionAnimation"); }

void BaseVFX::StartMergeAnimation(BaseCell&, BaseCell&) { NotBuiltYet("BaseVFX::StartMergeAnimation"); }

void BaseVFX::StopMergeAnimation() { NotBuiltYet("BaseVFX::StopMergeAnimation"); }

void BaseVFX::HighlightItem() { NotBuiltYet("BaseVFX::HighlightItem"); }

void BaseVFX::DeHighlightItem() { NotBuiltYet("BaseVFX::DeHighlightItem"); }

void BaseVFX::PlayPositionAnimation(vec3, float, BaseCell&) { NotBuiltYet("BaseVFX::PlayPositionAnimation"); }

void BaseVFX::PlayRewardAnimation(vec3, float, BaseCell&) { NotBuiltYet("BaseVFX::PlayRewardAnimation"); }

void BaseVFX::PlayOnclickAnimationWithSound() { NotBuiltYet("BaseVFX::PlayOnclickAnimationWithSound"); }

void BaseVFX::PlayOnclickAnimationWithoutSound() { NotBuiltYet("BaseVFX::PlayOnclickAnimationWithoutSound"); }

void BaseVFX::PointAnimation(const std::string&, int, float) { NotBuiltYet("BaseVFX::PointAnimation"); }

void BaseVFX::BonusTextAnimation(int, float) { NotBuiltYet("BaseVFX::BonusTextAnimation"); }

void BaseVFX::SetLayer(SortingLayer) { NotBuiltYet("BaseVFX::SetLayer"); }

void BaseVFX::PlayItemTrailAnimation() { NotBuiltYet("BaseVFX::PlayItemTrailAnimation"); }

void BaseVFX::StopItemTrailAnimation() { NotBuiltYet("BaseVFX::StopItemTrailAnimation"); }

}  // namespace com::brenk::merge_game
