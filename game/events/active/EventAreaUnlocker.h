#pragma once

#include "game/board/unlock/CloudedAreaUnlocker.h"

namespace com::brenk::merge_game {

// Opens its land once a certain thing was made on the isle. That costs nothing.
class EventAreaUnlocker : public CloudedAreaUnlocker {
public:
    void Init(merge_game::Area& area) override;
    void OnDestroyed() override;
    bool IsAreaUnlockButNotOpen() const override { return IsReady() && !IsOpen(); }

    FIELDS_OF(CloudedAreaUnlocker, itemId, level)

protected:
    bool IsReady() const override;

private:
    void OnDiscovery(int, int) { Redirect(); }

    int itemId = -1;  // the thing; -1: there is none, since the land is open from the start
    int level = 0;
};

}  // namespace com::brenk::merge_game
