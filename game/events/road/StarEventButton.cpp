#include "game/events/road/StarEventButton.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

void StarEventButton::Bind(const std::string& starKey, std::shared_ptr<const RoadProgress> newProgress) {
    key = starKey;
    progress = std::move(newProgress);
    if (auto* effects = GameplayUIManager::Find<VFXView>())
        effects->starAnimation->RegisterObjectAnimationComplete(key, {this, &StarEventButton::OnStars});
    OnStars(0, true);
}

void StarEventButton::OnDestroyed() {
    if (auto* effects = GameplayUIManager::Find<VFXView>())
        effects->starAnimation->DeregisterObjectAnimationComplete(key, {this, &StarEventButton::OnStars});
}

// While a step is crossed they may still count for the one before it.
void StarEventButton::OnStars(int arrived, bool isLast) {
    shown = isLast ? progress->curruntPoint : shown + arrived;
    const int from = progress->GetPreviousIndexStar(), way = progress->GetCurrentIndexStar() - from;
    const int come = std::clamp(shown - from, 0, way);
    const float part = way > 0 ? float(come) / float(way) : 1;
    points->text = Text(come, "/", way);
    arrived > 0 ? fillBarAnimation->FillAnimation(part) : fillBarAnimation->SetDirectFill(part);
}

}  // namespace com::brenk::merge_game
