/*
 * Shows what is left of an instant worker's time in two forms that take turns: a popup with
 * figures and a small bar. Opening the popup hides the bar, and closing it brings the bar back
 * with the times last stored.
 */
#include "game/board/workers/BuilderTimerView.h"

#include "game/core/text/Constant.h"
#include "game/core/text/Extension.h"

namespace com::brenk::merge_game {

REGISTER(BuilderFillbar)
REGISTER(BuilderTimerView)

void BuilderFillbar::Show(int remain, int total) {
    // With nothing negative passed in, a total of 0 ends here too, before the division.
    if (remain >= total) return Hide();
    rectFillBar->Fill(float(remain) / float(total));
    growth.Grow(object, vec3(1), 0.3f);
}

void BuilderFillbar::Hide() {
    growth.Stop();
    object.SetActive(false);
}

void BuilderTimerView::Show(int remain, int total) {
    SetPopUp(remain, total);
    builderFillbar->Hide();
    Show();
}

void BuilderTimerView::SetPopUp(int remain, int total) {
    ramainTime = remain;
    totaltime = total;
    fillBarImage->Fill(total > 0 ? float(remain) / float(total) : 0);
    timerText->text = Text(Constant::TimerIcon, " ", Extension::FormateTimeSpan(TimeSpan::Seconds(remain)));
}

void BuilderTimerView::Hide(Callback onHideComplete) {
    // The times are read through `this` when the callback runs, so the bar shows what the latest
    // SetPopUp stored.
    const auto showBar = [=, this] {
        builderFillbar->Show(ramainTime, totaltime);
        onHideComplete();
    };
    BaseItemPopup::Hide({this, showBar});
}

}  // namespace com::brenk::merge_game
