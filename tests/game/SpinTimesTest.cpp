#include <gtest/gtest.h>

#include "game/core/time/SpinActiveTimeData.h"

using namespace com::brenk::merge_game;

// A reminder at the wrong hour rings at night, or when it is too late.
TEST(SpinTimesTest, RemindersKnowWhenTheWheelTurns) {
    const SpinActiveTimeData morning{8, 10}, evening{18, 20};
    const struct {
        SpinActiveTimeData slot;
        int hour, minute;
        bool isTurnUsed;
        double start, lastCall;  // in hours from then
    } kCases[] = {
        {morning, 12, 0, false, 20, 21.75}, {evening, 12, 0, false, 6, 7.75}, {morning, 8, 0, true, 0, 1.75},
        {morning, 9, 0, false, 23, 0.75},   {morning, 9, 0, true, 23, 0},     {morning, 9, 51, false, 22.15, -0.1},
    };
    for (const auto& [slot, hour, minute, isTurnUsed, start, lastCall] : kCases) {
        const DateTime now(2026, 6, 1, hour, minute);
        EXPECT_EQ(slot.UntilStart(now), TimeSpan::Hours(start)) << now.ToText();
        EXPECT_EQ(slot.UntilLastCall(now, isTurnUsed), TimeSpan::Hours(lastCall)) << now.ToText();
    }
}
