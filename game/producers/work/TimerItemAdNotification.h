#pragma once

#include "game/board/info/ItemNotification.h"

namespace com::brenk::merge_game {

class TimedWork;

// Says beside the time that a house or a castle still takes that a film would hurry its builders.
class TimerItemAdNotification : public BaseNotification {
public:
    void Init(BaseItem& item) override;

    FIELDS_OF(BaseNotification)

private:
    void OnTick(TimeSpan left);

    Ref<TimedWork> work;
};

}  // namespace com::brenk::merge_game
