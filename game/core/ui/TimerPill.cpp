/*
 * Counts down to an end time on a label, alone or set into a sentence. A new end is stored first,
 * and the tick starts at once or when the object is activated.
 */
#include "game/core/ui/TimerPill.h"

#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(TimerPill)

void TimerPill::ShowUntil(Countdown newEnd) {
    end = newEnd;
    if (IsActive()) OnActivated();
}

void TimerPill::ShowUntil(Countdown newEnd, const std::string& newWords) {
    words = newWords;
    ShowUntil(newEnd);
}

void TimerPill::OnActivated() {
    if (end) run.Restart(Tick());
}

Routine TimerPill::Tick() {
    co_await TickUntil(*this, *end, {this, &TimerPill::ShowLeft}, Measured::Now);
    // A last call with zero time left, which is the case that ShowLeft uses to swap in the closing
    // term.
    ShowLeft({});
}

void TimerPill::ShowLeft(TimeSpan left) {
    constexpr float kBesideWords = 84;  // the clock, and the round ends
    const std::string time = Extension::FormateTimeSpanForDaysInTwoDigit(left);
    label->text = time;
    if (words.empty()) return;
    auto* said = label->object.Get<LocalizedLabel>();
    if (!said) said = &label->object.Add<LocalizedLabel>();
    said->SetTerm(left == TimeSpan() && !over.empty() ? over : words);
    said->SetParameter(0, time);
    // Measured after the text is set, since the width follows from it.
    Rect::Of(object)->SetWidth(label->NeededSize().x + kBesideWords);
}

}  // namespace com::brenk::merge_game
