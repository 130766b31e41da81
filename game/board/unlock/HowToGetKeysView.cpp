#include "game/board/unlock/HowToGetKeysView.h"

namespace com::brenk::merge_game {

REGISTER(HowToGetKeysView)

void HowToGetKeysView::FindFirst(const FindActions& actions) {
    for (const auto& action : actions)
        if (action->FindTask()) return;
}

}  // namespace com::brenk::merge_game
