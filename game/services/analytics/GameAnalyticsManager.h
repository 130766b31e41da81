#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Hands events to the second analytics service, each as one text: "Merge_Data:Corn_1:3".
class GameAnalyticsManager : public Manager<GameAnalyticsManager> {
public:
    void LogDesignEvent(const std::string& text);
    void LogAdEvent(const std::string& placement);  // a film was watched to its end

    void OnCreated() override;

    FIELDS_OF(Manager<GameAnalyticsManager>)
};

}  // namespace com::brenk::merge_game
