/*
 * Shows the juice that is being pressed, its time left and the price of finishing it now. SetSlot
 * starts a countdown that feeds ShowLeft, and the gem button opens a popup whose OkAction ends the
 * juice through the juicer's own OnJuicerTimerComplete.
 */
#include "game/producers/juicer/JuiceBottleTimerSlotUI.h"

#include "game/board/timers/CompleteActionPopup.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/Extension.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/producers/juicer/JuicerItem.h"

namespace com::brenk::merge_game {

REGISTER(JuiceBottleTimerSlotUI)

void JuiceBottleTimerSlotUI::SetSlot(JuicerItem& juicer) {
    juicerItem = juicer;
    const Recipe juice = juicer.GetJuice();
    recipeIcon->object.SetActive(bool(juice));
    recipeTimerParentGO->SetActive(bool(juice));
    gemButton->object.SetActive(bool(juice));
    emptyText->SetActive(!juice);
    press->Play(juice ? "Action" : "Idle");
    // Stopped before the early return, so that a countdown for an earlier juice can't go on
    // writing into an empty slot.
    counting.Stop();
    if (!juice) return;
    recipeIcon->picture = juice->Render();
    counting.Restart(TickUntil(*this, juicer.EndTime(), {this, &JuiceBottleTimerSlotUI::ShowLeft}, Measured::Now));
}

void JuiceBottleTimerSlotUI::Swallow() {
    SoundManager::Play(SFXType::ObjectSnap);
    PunchScale(press.Get(), vec3(0.25f, -0.3f, 0), 0.6f, 4, 0.7f);
}

void JuiceBottleTimerSlotUI::ShowLeft(TimeSpan left) {
    recipeTimer->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
    // The price follows from the time left, so it is worked out anew on each call, currency
    // included.
    const FinishPrice price = FinishPrice::Of(left);
    gemButton->Ask(price.in, price.amount);
}

void JuiceBottleTimerSlotUI::OnGemButtonClick() {
    // The juice may have been done since the button was last drawn.
    if (!juicerItem || !juicerItem->IsPressing()) return;
    if (auto* popup = GameplayUIManager::Find<CompleteActionPopup>())
        popup->Show(juicerItem->EndTime(), {.okAction = {this, &JuiceBottleTimerSlotUI::OkAction}});
}

void JuiceBottleTimerSlotUI::OkAction() {
    // The popup can outlast the juice; OnJuicerTimerComplete does nothing when the queue is empty.
    if (juicerItem) juicerItem->OnJuicerTimerComplete();
}

}  // namespace com::brenk::merge_game
