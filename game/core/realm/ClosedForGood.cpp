/*
 * Asks the isClosedForGood hook about the realm being played, by its save key; the check before a
 * payment also shows a toast when the answer is yes.
 */
#include "game/core/realm/ClosedForGood.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

bool IsIsleClosing() { return isClosedForGood(Realm::Here().SaveKey()); }

bool IsTooLateToPay() {
    if (!IsIsleClosing()) return false;
    ToastMessageView::Tell("Event Has been over Collect your Coin and gem as soon as possible!");
    return true;
}

}  // namespace com::brenk::merge_game
