/*
 * Takes an item through its round of thirst. A new material or the end of a pause puts it in the
 * queue of MetaFeedManager, whose answer shows or hides the drop. A tap on the shown drop takes
 * the item out of the queue, spends the dew and starts the next pause.
 */
#include "game/meta/feeding/MetaFeedItem.h"

#include "game/board/effects/VFXManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/meta/feeding/MetaFeedManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(MetaFeedItem)

namespace {

constexpr int kPoints = 2;  // a drop

void ThankFor(vec3 from) {
    SoundManager::Play(SFXType::FoodCollect);
    VFXManager::Instance->PlayHeartFeedBackParticles(from);
    if (auto* flights = GameplayUIManager::Find<VFXView>())
        flights->animalPointAnimation->StartAnimation(from, kPoints);
}

}  // namespace

// --- Thirst ---

void MetaFeedItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    BaseItem::SetMaterial(material, layer);
    // A change of material during the pause after a drink must not end that pause early.
    if (!nextThirst.IsWaiting()) BeThirsty();
}

void MetaFeedItem::BeThirsty() {
    if (!MyCell().IsBlock()) Tell(&MetaFeedManager::RegisterOnAvalibleFeedItem, *this);
}

void MetaFeedItem::OnLeave() {
    BaseItem::OnLeave();
    // Otherwise the delayed BeThirsty would put an item in the queue that has already left.
    nextThirst.Cancel();
    Tell(&MetaFeedManager::DeregisterOnAvalibleFeedItem, *this);
}

void MetaFeedItem::OnFeedItemAvalible(bool isAvalible) {
    // Each share-out calls this for everyone in the queue, so an unchanged answer ends here and
    // the view isn't shown or hidden again.
    if (std::exchange(isFeedAvalible, isAvalible) == isAvalible) return;
    if (isAvalible)
        pendingRewardView->Show(MetaFeedManager::Instance->GetFeedItemSprite());
    else
        pendingRewardView->Hide();
}

// --- A drink ---

void MetaFeedItem::OnItemClicked() {
    BaseItem::OnItemClicked();
    if (isFeedAvalible && !isLessonRunning()) OnFeedButtonClick();
}

void MetaFeedItem::OnFeedButtonClick() {
    constexpr float kSecondsToDrink = 0.7f, kSecondsToDigest = 3;
    auto& feeding = *MetaFeedManager::Instance;
    // He leaves the queue first, so a share-out from here on can't offer him a second drop. If
    // FeedItem refuses, he queues up again.
    feeding.DeregisterOnAvalibleFeedItem(*this);
    OnFeedItemAvalible(false);
    if (!feeding.FeedItem(kPoints)) return BeThirsty();
    Report({Doing::GiveDew});
    if (auto* flights = GameplayUIManager::Find<VFXView>())
        flights->feedItemAnimation->StartAnimation(object.Position(), 1, feeding.GetFeedItemSprite(), true);
    // The delay is bound to the manager and holds a copy of the position, so it needs nothing of
    // this item when it runs.
    DelayInGameTime(kSecondsToDrink, {&feeding, [from = object.Position()] { ThankFor(from); }});
    // With the default wait of 5 seconds he is thirsty again after 5 + 3 = 8.
    nextThirst =
        DelayInGameTime(feeding.WaitTimeForCheckFeeding() + kSecondsToDigest, {this, &MetaFeedItem::BeThirsty});
}

// --- Lessons ---

void MetaFeedItem::TutorialOrder() {
    // Out of the queue and without a pending thirst, he keeps the drop that the lesson shows: no
    // share-out can hide it.
    nextThirst.Cancel();
    Tell(&MetaFeedManager::DeregisterOnAvalibleFeedItem, *this);
    OnFeedItemAvalible(true);
}

void MetaFeedItem::OnTutorialClickAction() { OnFeedButtonClick(); }

}  // namespace com::brenk::merge_game
