#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/timed/boosters/BoosterEventData.h"

namespace com::brenk::merge_game {

// The boosters: which of them run, and what each is worth.
class BoosterEventManager : public SerializedManager<BoosterEventManager> {
public:
    bool IsBoosterEventEnable(int boosterEventId) const;
    template <class Kind> const Kind* GetEvent() const { return NotBuiltYet("BoosterEventManager::GetEvent"), nullptr; }

    FIELDS_OF(SerializedManager<BoosterEventManager>)
};

}  // namespace com::brenk::merge_game
