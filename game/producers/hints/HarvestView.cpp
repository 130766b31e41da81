/*
 * Runs two popups over an item: one asks for a harvest, the other follows a growth over time. The
 * first fills its button and gifts before it opens, and hides the separate bar meanwhile, if there
 * is one. In the second, endTime is the shared state: while it is set something grows, and both
 * the countdown and an early finish end in Ripen.
 */
#include "game/producers/hints/HarvestView.h"

#include "game/board/timers/CompleteActionPopup.h"
#include "game/board/timers/FinishPrice.h"
#include "game/core/text/Extension.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(HarvestView)
REGISTER(StaticHarvestView)
REGISTER(HarvestTimerView)

// --- Harvests that cost energy ---

void HarvestView::Show(int energy, const Rewards& harvest) {
    button->Ask(energy);
    gifts->DestroyChildren();
    for (const RewardConfig& reward : harvest) gift.Copy(gifts.Get()).Need<Image>().picture = reward.GetRewardSprite();
    Show();
}

void HarvestView::Show() {
    BaseItemPopup::Show();
    if (harvestFillbar) harvestFillbar->Hide();
}

void HarvestView::Hide(Callback onHideComplete) {
    BaseItemPopup::Hide(std::move(onHideComplete));
    if (harvestFillbar && BringsBarBack()) harvestFillbar->Show();
}

void HarvestView::SetFillCount(int size) {
    row->SetFillCount(size);
    if (harvestFillbar) harvestFillbar->SetFillCount(size);
}

void HarvestView::SetFillBar(int count) {
    row->SetFillBar(count);
    if (harvestFillbar) harvestFillbar->SetFillBar(count);
}

// --- Harvests that time brings ---

void HarvestTimerView::Begin(double seconds) {
    endTime.emplace().Begin(seconds);
    growth.Restart(Grow(Item(), *this));
}

void HarvestTimerView::GoOn(Callback onRipe) {
    // Kept even when nothing grows yet: Begin sets no callback, so a growth begun later relies on
    // this one.
    ripe = std::move(onRipe);
    if (IsGrowing()) growth.Restart(Grow(Item(), *this));
}

void HarvestTimerView::Forget() {
    growth.Stop();
    endTime.reset();
    if (IsActive()) Hide();
}

// Runs as a part of the item, since this popup is mostly closed.
Routine HarvestTimerView::Grow(RoutineHost, Ref<HarvestTimerView> view) {
    co_await TickUntil(view->Item(), *view->endTime, {view.Get(), &HarvestTimerView::ShowLeft}, Measured::Now);
    view->Ripen();
}

void HarvestTimerView::ShowLeft(TimeSpan left) { timerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(left); }

void HarvestTimerView::Ripen() {
    // Whichever way comes first wins; a second call finds endTime cleared and does nothing.
    if (!IsGrowing()) return;
    // Cleared before the callback, so that ripe finds nothing growing and can begin anew.
    Forget();
    ripe();
}

// --- A tap ---

void HarvestTimerView::OnTap(int count, int lit) {
    if (IsActive()) return Hide();
    ShowLeft(endTime->Left());
    nameText->text = Item().Name();
    itemImage->picture = Item().Render();
    // Segments are made at the first opening only; a different count later has no effect.
    if (!std::exchange(isInitilize, true)) row->SetFillCount(count);
    row->SetFillBar(lit);
    Show();
}

void HarvestTimerView::OnHarvestNowClick() {
    auto* popup = GameplayUIManager::Find<CompleteActionPopup>();
    if (popup && IsGrowing())
        popup->Show(*endTime, {.okAction = {this, &HarvestTimerView::HarvestNow},
                               .skipAction = {this, &HarvestTimerView::Ripen}});
}

void HarvestTimerView::HarvestNow() {
    if (!IsGrowing()) return;
    // Comes before Ripen, which clears the endTime that is read here.
    TellSpeedUp(Item(), endTime->Left());
    Ripen();
}

}  // namespace com::brenk::merge_game
