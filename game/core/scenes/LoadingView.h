#pragma once

#include "game/core/ui/RectFillBar.h"
#include "game/core/views/OverlayView.h"

namespace com::brenk::merge_game {

// What the player sees while the game starts, travels or downloads: a bar, and tips that come and go. Between some
// scenes a boat sails instead.
class LoadingView : public OverlayView {
public:
    static bool CoversAll();  // it is open now

    void Show(Callback action = {}, bool isForceShow = false) override;
    void Hide() override;  // after a short farewell, or once the boat has arrived

    void ShowVoyage(const std::string& from, const std::string& to);
    bool IsVoyage() const { return bool(voyage); }

    void SetLoadingBar(float amount);  // from 0 to 1; the bar runs there
    void SetDownloadingBar(float amount, float downloadedBytes, int64_t totalBytes);
    void OnLoadingScreenButtonClick() { SetText(); }
    void SetText();  // another tip

    void OnCreated() override;
    void OnStarted() override { SetLoadingBar(0); }
    void OnFrame() override;
    void OnViewHideDone() override;

    FIELDS_OF(OverlayView, fillImage, textLoadingProgress, textTips, tips, voyages, island)
    OPERATIONS(OnLoadingScreenButtonClick)

private:
    void ShowLoaded(float amount);
    void EndVoyage();
    Routine ShowTips();
    Wait FadeTip(float alpha);
    Routine SayFarewell();

    Ref<RectFillBar> fillImage;
    Ref<Label> textLoadingProgress;
    Ref<Label> textTips;
    std::vector<std::string> tips;
    OrderedMap<std::string, Template> voyages;  // by "Here to There"
    Ref<GameObject> island;                     // is seen while nobody sails
    Ref<Animator> voyage;
    float loaded = 0;
    float shown = 0;  // follows `loaded`, so that the player sees the bar run
    RoutineRun tipsRun;
    RoutineRun farewell;
};

}  // namespace com::brenk::merge_game
