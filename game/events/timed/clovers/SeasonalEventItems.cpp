#include "game/events/timed/clovers/SeasonalEventItems.h"

#include "game/core/text/Constant.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventSimpleItem)
REGISTER(SeasonalEventTimerItem)

std::string OfferOf(int clovers) {
    return Text(MergeLocalization::GetTranslate("Sell for:"), "<br>", Constant::CloverIcon, " ", clovers);
}

// What is finished while the player is away gives its clover as all that is built.
void SeasonalEventTimerItem::OnWorkDone(bool isWhileAway) {
    SeasonalItem<TimerItem>::OnWorkDone(isWhileAway);
    if (!isWhileAway) GiveEventPoint();
}

}  // namespace com::brenk::merge_game
