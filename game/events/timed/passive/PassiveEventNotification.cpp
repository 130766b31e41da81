#include "game/events/timed/TimedEventNotification.h"
#include "game/events/timed/passive/PassiveEventManager.h"

namespace com::brenk::merge_game {

// Says that this thing wakes stars.
class PassiveEventNotification : public TimedEventNotification<PassiveEventManager> {
public:
    FIELDS_OF(TimedEventNotification<PassiveEventManager>)
};
REGISTER_KIND(PassiveEventNotification, BaseNotification)

}  // namespace com::brenk::merge_game
