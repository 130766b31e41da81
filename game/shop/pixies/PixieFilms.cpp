/*
 * Limits films per visit and per day by two counts: one kept in memory, the other in the board's
 * record beside the time at which it expires.
 */
#include "game/shop/pixies/PixieFilms.h"

#include "game/core/realm/Realm.h"
#include "game/core/time/Countdown.h"
#include "game/core/time/TimeManager.h"
#include "game/services/ads/AdManager.h"

namespace com::brenk::merge_game {

bool PixieFilms::IsNewDay() const {
    return Realm::Here().GetOtherData<Countdown>(endKey).value_or(Countdown()).IsOver();
}

int PixieFilms::Today() const { return IsNewDay() ? 0 : Realm::Here().GetOtherData<int>(countKey).value_or(0); }

bool PixieFilms::IsAnyLeft() const {
    return inThisVisit < maxAdPixiPerSession && Today() < maxAdPixiPerDay && Ask(&AdManager::IsRewardVideoAvailable);
}

void PixieFilms::Count() {
    Realm& here = Realm::Here();
    // Today's count must be read before the new end is saved. After four films yesterday it gives
    // 0 + 1 = 1; read afterwards, the old 4 would pass for today's and give 5.
    const int today = Today() + 1;
    if (IsNewDay()) here.SaveOtherData(endKey, Countdown(TimeManager::Now() + TimeSpan::Hours(resetHourForAdPixi)));
    here.SaveOtherData(countKey, today);
    ++inThisVisit;
}

}  // namespace com::brenk::merge_game
