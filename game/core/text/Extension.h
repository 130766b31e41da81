#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How times, prices and sizes are written.
class Extension {
public:
    static std::string FormateTimeSpan(TimeSpan span);                     // 26:03:00 or 59:59
    static std::string FormateTimeSpanForDays(TimeSpan span);              // 01d:02h:30m, 03:05:00 or 59:59
    static std::string FormateTimeSpanForDaysInTwoDigit(TimeSpan span);    // 01d:02h, 03h:05m or 59:59
    static std::string FormateTimeSpanForDaysInThreeDigit(TimeSpan span);  // 01d:02h:30m, 03h:05m or 59:59; at least 0
    static std::string FormateTimeSpanWithoutColon(TimeSpan span);         // 01d 02h 30m, 03h 05m 00s or 59m 59s

    // "EUR 5": the value is rounded when it is a number.
    static std::string GetIapPriceText(const std::pair<std::string, std::string>& price);

    static float ConvertByteToMegaByte(int64_t bytes) { return float(bytes / 1024) / 1024; }
    static float ConvertByteToMegaByte(float bytes) { return bytes / 1024 / 1024; }
};

}  // namespace com::brenk::merge_game
