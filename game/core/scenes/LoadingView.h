#pragma once

#include "game/core/views/OverlayView.h"
#include "game/presentation/bars/RectFillBar.h"

namespace com::brenk::merge_game {

// What the player sees while the game starts, travels or downloads: a bar, and tips that come and go.
class LoadingView : public OverlayView {
public:
    void Show(Callback action = {}, bool isForceShow = false) override;
    void Hide() override;  // after a short farewell

    void SetLoadingBar(float amount);  // from 0 to 1
    void SetDownloadingBar(float amount, float downloadedBytes, int64_t totalBytes);
    void OnLoadingScreenButtonClick() { SetText(); }
    void SetText();  // another tip

    void OnCreated() override;
    void OnStarted() override { BeginAtNothing(); }
    void OnViewHideDone() override;

    FIELDS_OF(OverlayView, fillImage, textLoadingProgress, textTips, tips)
    OPERATIONS(OnLoadingScreenButtonClick)

private:
    void BeginAtNothing();
    Routine ShowTips();
    Wait FadeTip(float alpha);
    Routine SayFarewell();

    Ref<RectFillBar> fillImage;
    Ref<Label> textLoadingProgress;
    Ref<Label> textTips;
    std::vector<std::string> tips;
    double shownSince = 0;
    RoutineRun tipsRun;
    RoutineRun farewell;
};

}  // namespace com::brenk::merge_game
