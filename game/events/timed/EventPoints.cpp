/*
 * Turns a deed into points in two steps: BehavioursOf lists the headings it counts under, and
 * GetEventPoints prices it under one of them. TimedEvent::OnDeed asks once for each heading, so
 * one merge can earn twice; a result of 0 earns nothing.
 */
#include "game/events/timed/EventPoints.h"

namespace com::brenk::merge_game {

std::vector<EventBehaviourType> BehavioursOf(Doing what) {
    switch (what) {
        case Doing::Make:
            return {EventBehaviourType::MergeChest, EventBehaviourType::MergeObject};
        case Doing::Build:
        case Doing::BuildUp:
            return {EventBehaviourType::BuilderUseEvent};
        case Doing::OpenChest:
            return {EventBehaviourType::OpenChest};
        case Doing::OpenSack:
            return {EventBehaviourType::OpenOrMergeChest};
        case Doing::Dig:
        case Doing::DigMine:
        case Doing::DigUpCrop:
        case Doing::Craft:
            return {EventBehaviourType::DigResourceEvent};
        default:
            return {};
    }
}

int EventPoints::GetEventPoints(const Deed& deed, EventBehaviourType behaviour) const {
    const auto* counted = eventStarPointData2.Find(behaviour);
    if (!counted) return 0;
    // Work is priced by its energy alone, though the event still needs an entry for it above.
    // Energy 7 without a price of its own gives 7.
    if (behaviour == EventBehaviourType::DigResourceEvent)
        return eventEnergyStarPointData.Get(deed.energy, deed.energy);
    const int points = counted->Get(deed.itemId).Get(deed.level);
    return points != 0 ? points : GetDefaultPoint(deed, behaviour);
}

int EventPoints::GetDefaultPoint(const Deed& deed, EventBehaviourType behaviour) const {
    const ItemType category = Ask(&ItemRewardseparateHelper::GetItemCatagary, deed.itemId);
    const auto byLevel = defaultItemPoint.Get(behaviour).Get(category);
    // Levels index the list from 0: three entries cover levels 0 to 2, and level 3 gives 0.
    return byLevel && deed.level >= 0 && deed.level < int(byLevel->size()) ? (*byLevel)[size_t(deed.level)] : 0;
}

}  // namespace com::brenk::merge_game
