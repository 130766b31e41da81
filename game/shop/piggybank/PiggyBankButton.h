#pragma once

#include "game/core/ui/TimerPill.h"

namespace com::brenk::merge_game {

// Shows how full the piggy bank is, and for how long it stays so.
class PiggyBankButton : public Component {
public:
    void OnStarted() override;
    void OnActivated() override;

    FIELDS_OF(Component, pig, fullParent, fillBarParent, fillBar, fillText, timer)

private:
    void SetLayout();
    void OnGemsArrive(int brought, bool isLast);
    Routine Wobble();

    Ref<Image> pig;
    Ref<GameObject> fullParent;
    Ref<GameObject> fillBarParent;
    Ref<Image> fillBar;
    Ref<Label> fillText;
    Ref<TimerPill> timer;
};

}  // namespace com::brenk::merge_game
