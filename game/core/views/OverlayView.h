#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// A view that comes and goes with somebody's work, however short that is: asked to turn round while it still moves, it
// does so when it has arrived.
class OverlayView : public BaseView {
public:
    void Show(Callback action = {}, bool isForceShow = false) override;
    void Hide() override;

    void OnViewShowDone() override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView)

private:
    bool isWanted = false;
    Callback onReturn;  // fills it when it opens again
};

}  // namespace com::brenk::merge_game
