#include "game/events/timed/TimedEventNotification.h"
#include "game/events/timed/leaderboard/LeaderBoardManager.h"

namespace com::brenk::merge_game {

// Says that work on this thing brings points in a tournament.
class LeaderBoardEventNotification : public TimedEventNotification<LeaderBoardManager> {
public:
    FIELDS_OF(TimedEventNotification<LeaderBoardManager>)
};
REGISTER_KIND(LeaderBoardEventNotification, BaseNotification)

}  // namespace com::brenk::merge_game
