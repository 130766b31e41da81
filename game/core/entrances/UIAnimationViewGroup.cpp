/*
 * Starts the members' own animations, then lets the base class run a routine that merely waits as
 * long as the slowest of them takes before it calls back. Showing staggers the members by
 * `waitTime`, while hiding starts them together. Members whose view is gone are dropped whenever
 * the list is asked for.
 */
#include "game/core/entrances/UIAnimationViewGroup.h"

namespace com::brenk::merge_game {

REGISTER(UIAnimationViewGroup)

std::vector<UIAnimationViewData>& UIAnimationViewGroup::Members() {
    std::erase_if(listUIAnimationViewData, [](const auto& member) { return !member.uiAnimationView; });
    return listUIAnimationViewData;
}

void UIAnimationViewGroup::ShowAnimation(Callback action) {
    for (auto& member : Members()) member.uiAnimationView->PlayInAnimation(member.waitTime);
    BaseUiAnimation::ShowAnimation(std::move(action));
}

void UIAnimationViewGroup::HideAnimation(Callback action) {
    for (auto& member : Members()) member.uiAnimationView->PlayOutAnimation(0);
    BaseUiAnimation::HideAnimation(std::move(action));
}

float UIAnimationViewGroup::GetShowAnimationTime() {
    float longest = 0;
    // A member of 0.3 seconds without a wait and one of 0.2 after 0.4 make 0.6 in all.
    for (auto& [view, waitTime] : Members())
        if (view->CanPlayInAnimation) longest = std::max(longest, view->inAnimationTime + waitTime);
    return longest;
}

float UIAnimationViewGroup::GetHideAnimationTime() {
    float longest = 0;
    // `waitTime` doesn't count here, as `HideAnimation` passes 0.
    for (auto& [view, waitTime] : Members())
        if (view->CanPlayOutAnimation) longest = std::max(longest, view->outAnimationTime);
    return longest;
}

void UIAnimationViewGroup::AddToStaticList() {
    auto& members = Members();
    Append(members, runTimelistUIAnimationViewData);
}

void UIAnimationViewGroup::ResetViewsToInAnimationData() {
    for (auto& member : Members()) member.uiAnimationView->ResetViewToInAnimationData();
}

}  // namespace com::brenk::merge_game
