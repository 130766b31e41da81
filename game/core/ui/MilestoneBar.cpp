/*
 * Shows a value on a bar with a mark for each milestone. The longer Show makes the marks anew and
 * ends in the shorter one, which updates just ticks and filling. It pairs views with milestones by
 * index, so the two have to change together.
 */
#include "game/core/ui/MilestoneBar.h"

namespace com::brenk::merge_game {

REGISTER(MilestoneBar)

REGISTER(MilestoneView)

void MilestoneView::Show(int at, const Picture& picture) {
    number->text = Text(at);
    present->picture = picture;
}

void MilestoneBar::Show(int newValue, std::vector<Milestone> newMilestones) {
    for (auto& old : views)
        if (old) old->object.DestroyNow();
    views.clear();
    milestones = std::move(newMilestones);
    for (const Milestone& each : milestones) {
        auto& made = *milestone.Copy(&object).Get<MilestoneView>();
        made.Show(each.at, each.present);
        // The last milestone sets the scale: those at 5, 10 and 20 lie at 0.25, 0.5 and 1.
        Rect::Of(made.object)->PutAt({float(each.at) / float(milestones.back().at), 0.5f});
        views.push_back(made);
    }
    Show(newValue);
}

void MilestoneBar::Show(int newValue) {
    value = newValue;
    for (size_t i = 0; i < views.size(); ++i) views[i]->SetReached(value >= milestones[i].at);
    // A value beyond the last milestone leaves the bar full; without milestones there is nothing
    // to divide by.
    if (!milestones.empty()) filling->fillAmount = Clamp01(float(value) / float(milestones.back().at));
}

}  // namespace com::brenk::merge_game
