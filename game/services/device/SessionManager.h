#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Measures how long the game is played, and tells of it at the next start.
class SessionManager : public Manager<SessionManager> {
public:
    void OnStarted() override { Start(Measure()); }

    FIELDS_OF(Manager<SessionManager>, sessionTimeSecond)

private:
    static constexpr const char* LAST_SESSION_TIME = "lastSessionTime";
    static constexpr const char* SESSION_COUNT = "sessionCount";

    Routine Measure();
    void TellOfLast();

    int sessionTimeSecond = 60;
};

}  // namespace com::brenk::merge_game
