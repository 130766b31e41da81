/*
 * Keeps the star count on an event's button in step with the stars that fly to it. Bind registers
 * OnStars under the event's key, arriving stars raise the shown count, and the last one sets it to
 * the real progress.
 */
#include "game/events/road/StarEventButton.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

void StarEventButton::Bind(const std::string& starKey, std::shared_ptr<const RoadProgress> newProgress) {
    key = starKey;
    progress = std::move(newProgress);
    if (auto* effects = GameplayUIManager::Find<VFXView>())
        effects->starAnimation->RegisterObjectAnimationComplete(key, {this, &StarEventButton::OnStars});
    // No star has arrived, so this sets the bar directly, without animation.
    OnStars(0, true);
}

void StarEventButton::FlyStars(const std::string& starKey, vec3 from, int stars, GameObject* star) {
    auto* effects = GameplayUIManager::Find<VFXView>();
    if (star && effects) effects->starAnimation->StartAnimation(starKey, from, stars, *star);
}

void StarEventButton::CountDownWith(const EventDates& dates) {
    if (!dates.HasBegun()) HideBar();
    CountDownTo(dates.HasBegun() ? dates.endDate : dates.startDate);
}

void StarEventButton::OnDestroyed() {
    if (auto* effects = GameplayUIManager::Find<VFXView>())
        effects->starAnimation->DeregisterObjectAnimationComplete(key, {this, &StarEventButton::OnStars});
}

void StarEventButton::OnStars(int arrived, bool isLast) {
    // The progress may be ahead of the stars in flight, so the button counts for itself and
    // settles any difference at the last one.
    shown = isLast ? progress->curruntPoint : shown + arrived;
    const auto [text, part] = WayOf(shown);
    points->text = text;
    arrived > 0 ? fillBarAnimation->FillAnimation(part) : fillBarAnimation->SetDirectFill(part);
}

// While stars cross a step, those that have arrived so far may still count for the step before.
StarEventButton::Way StarEventButton::WayOf(int stars) const {
    const int from = progress->GetPreviousIndexStar(), way = progress->GetCurrentIndexStar() - from;
    // With steps at 10 and 25, going from 8 to 12 stars, the way is already the second one: the
    // first arrival makes 9 and shows 0/15 instead of -1/15, the last shows 2/15.
    const int come = std::clamp(stars - from, 0, way);
    // A way of no length shows a full bar and avoids dividing by zero.
    return {Text(come, "/", way), way > 0 ? float(come) / float(way) : 1};
}

}  // namespace com::brenk::merge_game
