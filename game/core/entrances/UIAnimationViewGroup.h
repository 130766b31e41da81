#pragma once

#include "game/core/entrances/BaseUiAnimation.h"
#include "game/core/entrances/UIAnimationView.h"

namespace com::brenk::merge_game {

// A member of a group, and how much later than the first it begins.
struct UIAnimationViewData {
    Ref<UIAnimationView> uiAnimationView;
    float waitTime = 0;
    FIELDS(uiAnimationView, waitTime)
};

// Brings the pieces of a screen in one after the other, and all out at once. It is done with the last of them.
class UIAnimationViewGroup : public BaseUiAnimation {
public:
    // Members that a screen makes at run time; `AddToStaticList` adds them to the others.
    std::vector<UIAnimationViewData> runTimelistUIAnimationViewData;
    void AddToStaticList();

    void ShowAnimation(Callback action) override;
    void HideAnimation(Callback action) override;
    float GetShowAnimationTime();
    float GetHideAnimationTime();
    void ResetViewsToInAnimationData();

    FIELDS_OF(BaseUiAnimation, listUIAnimationViewData)

protected:
    Routine Open() override { co_await RealSeconds(GetShowAnimationTime()); }
    Routine Close() override { co_await RealSeconds(GetHideAnimationTime()); }

private:
    std::vector<UIAnimationViewData>& Members();  // those that are still there

    std::vector<UIAnimationViewData> listUIAnimationViewData;
};

}  // namespace com::brenk::merge_game
