/*
 * Builds the text of an offer: the translated words, then on a new line the clover icon and the
 * number.
 */
#include "game/events/timed/clovers/SeasonalEventItems.h"

#include "game/core/text/Constant.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventSimpleItem)
REGISTER(SeasonalEventTimerItem)

std::string OfferOf(int clovers) {
    return Text(MergeLocalization::GetTranslate("Sell for:"), "<br>", Constant::CloverIcon, " ", clovers);
}

}  // namespace com::brenk::merge_game
