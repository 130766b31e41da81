#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/core/ui/RectFillBar.h"

namespace com::brenk::merge_game {

// A small bar under an instant worker who has been at work: how much he can still do.
class BuilderFillbar : public Component {
public:
    void Show(int remain, int total);  // hidden while the worker is fresh
    void Hide();

    FIELDS_OF(Component, rectFillBar)

private:
    Ref<RectFillBar> rectFillBar;
    Growth growth;
};

// How much an instant worker can still do, in figures, when he is tapped.
class BuilderTimerView : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    void Show(int remain, int total);
    void SetPopUp(int remain, int total);  // while it is open
    void Hide(Callback onHideComplete = {}) override;

    FIELDS_OF(BaseItemPopup, fillBarImage, timerText, builderFillbar)

private:
    Ref<RectFillBar> fillBarImage;
    Ref<Label> timerText;
    Ref<BuilderFillbar> builderFillbar;
    int ramainTime = 0;
    int totaltime = 0;
};

}  // namespace com::brenk::merge_game
