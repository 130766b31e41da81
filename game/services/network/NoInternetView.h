#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Says that the network is gone. However it is closed, the network is tried once more: it may have to open again at
// once.
class NoInternetView : public BaseView {
public:
    void Show(Callback onRetry = {}, bool isForceShow = false) override;
    void OnRetryButton() { Hide(); }
    void OnViewHideDone() override { std::exchange(retryAction, {})(); }

    FIELDS_OF(BaseView)
    OPERATIONS(OnRetryButton)

private:
    Callback retryAction;
};

}  // namespace com::brenk::merge_game
