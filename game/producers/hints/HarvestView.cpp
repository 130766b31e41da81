#include "game/producers/hints/HarvestView.h"

#include "game/board/timers/CompleteActionPopup.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(HarvestView)
REGISTER(StaticHarvestView)
REGISTER(HarvestTimerView)

// --- Harvests that cost energy ---

void HarvestView::Show(int energy, const std::string& title) {
    button->Ask(energy);
    if (!title.empty()) titleText->text = MergeLocalization::GetTranslate(title);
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

void HarvestTimerView::ShowView(const std::string& name, const Picture& picture, int count, int lit,
                                Callback onHarvestNow) {
    nameText->text = name;
    itemImage->picture = picture;
    okAction = std::move(onHarvestNow);
    if (!std::exchange(isInitilize, true)) row->SetFillCount(count);
    row->SetFillBar(lit);
    Show();
}

void HarvestTimerView::SetTimer(Countdown until) {
    endTime = until;
    timerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(until.Left());
}

void HarvestTimerView::OnHarvestNowClick() {
    if (auto* popup = GameplayUIManager::Find<CompleteActionPopup>())
        popup->Show(endTime, {.okAction = okAction, .showFree = false});
}

}  // namespace com::brenk::merge_game
