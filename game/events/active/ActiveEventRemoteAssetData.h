#pragma once

#include "game/events/active/ActiveEventRewardProgressData.h"

namespace com::brenk::merge_game {

// What an active event is called, and when it takes place.
struct ActiveEventData {
    std::string eventName;  // a term
    Picture popupBackGround;
    DateTime eventAnnouncementDate, startDate, endDate;

    bool IsEventHasbeenAnouced() const;  // and hasn't begun yet
    bool IsEventActive() const;
    bool IsEventEnded() const;

    FIELDS(eventName, popupBackGround, eventAnnouncementDate, startDate, endDate)
};

// An active event as the travel map knows it: a scene of its own, open for some days.
struct ActiveEventRemoteAssetData {
    std::string sceneName;
    ActiveEventData activeEventData;
    std::string dataSaveKey;  // begins the keys of all that is saved of it

    ActiveEventRewardProgressData ProgressData() const;
    std::vector<std::string> GetBundleList() const;  // the content that it needs, its scene last

    FIELDS(sceneName, activeEventData, dataSaveKey)
};

}  // namespace com::brenk::merge_game
