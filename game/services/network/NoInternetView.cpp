/*
 * Stores the retry callback before the window opens, so that closing it can run it.
 */
#include "game/services/network/NoInternetView.h"

namespace com::brenk::merge_game {

REGISTER(NoInternetView)

void NoInternetView::Show(Callback onRetry, bool isForceShow) {
    retryAction = std::move(onRetry);
    BaseView::Show({}, isForceShow);
}

}  // namespace com::brenk::merge_game
