/*
 * Registers the booster kinds under their common base and fills a booster's switch, days and
 * numbers from a remote record.
 */
#include "game/board/boosters/BoosterEventData.h"

namespace com::brenk::merge_game {

REGISTER_KIND(FastBuild, BaseBoosterEventData)
REGISTER_KIND(GoldenTimer, BaseBoosterEventData)
REGISTER_KIND(Pixies, BaseBoosterEventData)
REGISTER_KIND(FastOrder, BaseBoosterEventData)
REGISTER_KIND(EnergyDiscount, BaseBoosterEventData)
REGISTER_KIND(HarvestBoost, BaseBoosterEventData)
REGISTER_KIND(IngredientPixies, BaseBoosterEventData)

void BaseBoosterEventData::SetFirebaseData(const Json& entry) {
    isEnable = entry["IsEnable"].Bool(true);
    daysOfWeek = {Weekday::Saturday, Weekday::Sunday};
    if (entry["daysOfWeek"].IsList()) FromJson(entry["daysOfWeek"], daysOfWeek);
    // Each kind reads its own numbers, held within 0 to 100: a told 140 becomes 100.
    SetNumbers(entry);
}

}  // namespace com::brenk::merge_game
