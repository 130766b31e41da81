#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/timed/boosters/BoosterEventData.h"

namespace com::brenk::merge_game {

// The boosters: which of them run, and what each is worth.
class BoosterEventManager : public Manager<BoosterEventManager> {
public:
    // A kind of booster while it runs; else none: if (auto* fast = BoosterEventManager::Running<FastBuild>()) ...
    template <class Kind> static const Kind* Running() {
        return Ask(&BoosterEventManager::IsBoosterEventEnable, Kind::ID) ? Instance->GetEvent<Kind>() : nullptr;
    }

    bool IsBoosterEventEnable(int boosterEventId) const;
    void RegisterOnEventStart(int boosterEventId, Callback callback);
    void DeregisterOnEventStart(int boosterEventId, const Callback& callback);
    void RegisterOnEventEnd(int boosterEventId, Callback callback);
    void DeregisterOnEventEnd(int boosterEventId, const Callback& callback);
    template <class Kind> const Kind* GetEvent() const { return NotBuiltYet("BoosterEventManager::GetEvent"), nullptr; }

    FIELDS_OF(Manager<BoosterEventManager>)
};

}  // namespace com::brenk::merge_game
