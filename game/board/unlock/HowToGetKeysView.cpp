#include "game/board/unlock/HowToGetKeysView.h"

#include "game/core/popups/ToastMessageView.h"

namespace com::brenk::merge_game {

REGISTER(HowToGetKeysView)

void HowToGetKeysView::ShowFirst(const FindActions& actions) {
    if (!Find(actions)) ToastMessageView::Tell("Nothing on the island gives that yet");
}

}  // namespace com::brenk::merge_game
