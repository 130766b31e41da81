#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Animates a view in and out. Each show and each hide calls back exactly once: when the view may take input, and when
// it may be switched off; at once where nothing can move. A newer request takes the place of a running one.
class BaseUiAnimation : public Component {
public:
    virtual void ShowAnimation(Callback onShowAnimationComplete) { Play(Open(), std::move(onShowAnimationComplete)); }
    virtual void HideAnimation(Callback onHideAnimationComplete) { Play(Close(), std::move(onHideAnimationComplete)); }

    // Parts that are to appear when the view already stands; not every animation has such.
    virtual void AddToObjectAfterAnimate(Ref<GameObject>) {}
    virtual void ClearObjectAfterAnimatList() {}
    virtual void AddNewObjectToObjectAfterAnimate(Ref<GameObject>) {}

    void OnDeactivated() override { Done(); }  // whoever waits for it waits no longer

    FIELDS_OF(Component)

protected:
    virtual Routine Open() { co_return; }
    virtual Routine Close() { co_return; }
    void Done();  // calls back now; else that happens when the routine ends

private:
    void Play(Routine animation, Callback whenDone);
    Routine PlayToTheEnd(Routine animation, int request);

    Callback onComplete;
    int lastRequest = 0;
};

}  // namespace com::brenk::merge_game
