#pragma once

#include "game/board/info/BaseItemPopup.h"

namespace com::brenk::merge_game {

// Says over an item how long it takes to build, and begins it. While no worker is free it offers an instant one.
class ItemTimeDetailView : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    void Show(TimeSpan time);
    void Hide(Callback onHideComplete = {}) override;

    FIELDS_OF(BaseItemPopup, timerText, background, instantBuilderButton, minSize, maxSize)

protected:
    void AdjustBackGround();

private:
    Ref<Label> timerText;
    Ref<Rect> background;
    Ref<GameObject> instantBuilderButton;
    vec2 minSize{3, 2.5f};
    vec2 maxSize{3, 3.6f};  // with the instant worker
};

// The same while a booster makes building faster: with the time that it would take else.
class BoosterEventItemTimeDetailView : public ItemTimeDetailView {
public:
    using ItemTimeDetailView::Show;
    void Show(TimeSpan time, TimeSpan fullTime);

    FIELDS_OF(ItemTimeDetailView, reduceTimerText)

private:
    Ref<Label> reduceTimerText;
};

}  // namespace com::brenk::merge_game
