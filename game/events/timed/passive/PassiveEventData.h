#pragma once

#include "game/events/timed/TimedEvent.h"

namespace com::brenk::merge_game {

// What the content knows of a star event.
struct PassiveEventData : TimedEventData {
    std::shared_ptr<Road> eventRewardConfigs;
    // Its steps that are different for who also has the second island, or that and a season.
    std::shared_ptr<Road> metaEventRewardConfigs, metaAndSeasonalEventRewardConfigs;
    std::vector<EventBehaviourType> GeneratePointInObject;  // leave their stars on the board, for the player to take
    int GemBuyPrice = 0;                                    // of the golden ticket
    std::string iapIdForTicketBuy;                          // the ticket in the store, where it is sold for money
    int IapOfferID = 0;                                     // what is offered for money meanwhile; 0: nothing

    Road RoadFor(RewardRoadType type) const;

    FIELDS_OF(TimedEventData, eventRewardConfigs, metaEventRewardConfigs, metaAndSeasonalEventRewardConfigs,
              GeneratePointInObject, GemBuyPrice, iapIdForTicketBuy, IapOfferID)
};

// All star events that there are.
struct PassiveEventDataAsset {
    std::vector<PassiveEventData> passiveEventData;
    OrderedMap<int, EventCalendarRow> passiveEventCalendarSO;  // counts where no plan comes from afar
    Template eventPointObject;                                 // a star that lies on the board

    FIELDS(passiveEventData, passiveEventCalendarSO, eventPointObject)
};

}  // namespace com::brenk::merge_game
