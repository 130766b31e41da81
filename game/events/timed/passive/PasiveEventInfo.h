#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

class PassiveEvent;

// What a star event is about, and how long it still takes until it begins or ends.
class PasiveEventInfo : public BaseView {
public:
    using BaseView::Show;
    void Show(const PassiveEvent& event);

    FIELDS_OF(BaseView, Title, eventPoster, eventDiscription, timer)

private:
    Ref<LocalizedLabel> Title;
    Ref<Image> eventPoster;
    Ref<LocalizedLabel> eventDiscription;
    Ref<TimerPill> timer;
};

}  // namespace com::brenk::merge_game
