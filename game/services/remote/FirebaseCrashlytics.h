#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Reports what went wrong.
class FirebaseCrashlytics : public Component {
public:
    bool isInit = false;

    void Init();
    void LogCaughtException(const std::exception& exception);
    void WriteCustomLog(const std::string& text);

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
