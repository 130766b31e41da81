#pragma once

#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/goals/story/DailogueCharacterView.h"

namespace com::brenk::merge_game {

class LocalizedLabel;

// What a booster does, told by somebody who has to do with it, and how long it still runs.
class BoosterEventInfoPopup : public BaseView {
public:
    using BaseView::Show;
    void Show(int boosterEventType, bool isForceShow);

    void OnViewShowDone() override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, mainTitleText, shortDiscription, longDiscription, iconImage, characterParent, timerRect)

private:
    void Fill(int boosterEventType);
    Routine CloseAtEnd();

    Ref<LocalizedLabel> mainTitleText;
    Ref<LocalizedLabel> shortDiscription;
    Ref<LocalizedLabel> longDiscription;
    Ref<Image> iconImage;
    Ref<GameObject> characterParent;
    Ref<TimerPill> timerRect;
    Ref<DailogueCharacterView> dailogueCharacterView;
    std::optional<Countdown> end;  // none: it doesn't run
    RoutineRun closing;
};

}  // namespace com::brenk::merge_game
