#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Leads the player through the first steps on the second island.
class MetaTutorialManager : public Manager<MetaTutorialManager> {
public:
    bool IsTutorialRunning() const;

    void RegisterOnTutorialComplete(CallbackWith<int> callback) { onTutorialComplete.Add(std::move(callback)); }
    void DeregisterOnTutorialComplete(const CallbackWith<int>& callback) { onTutorialComplete.Remove(callback); }

    FIELDS_OF(Manager<MetaTutorialManager>)

private:
    Listeners<int> onTutorialComplete;
};

}  // namespace com::brenk::merge_game
