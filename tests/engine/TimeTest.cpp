/*
 * Checks dates, time spans, the frame clock and random draws against results worked out by hand.
 * Clock and Random are reached through static calls that share state between tests, so the clock
 * test measures from times it noted before, and the random test seeds first.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <numeric>

#include "engine/Engine.h"

using namespace engine;

TEST(DateTime, KeepsTheClocksDigitsThroughText) {
    const struct {
        const char* text;
        const char* written;  // null: not a date
    } cases[] = {
        {"0001-01-01T00:00:00", "0001-01-01T00:00:00"},
        {"9999-12-31T23:59:59.9999999", "9999-12-31T23:59:59.9999999"},
        {"2026-12-24T18:30:00.1200000", "2026-12-24T18:30:00.12"},
        {"2026-12-24T18:30:00.123456789Z", "2026-12-24T18:30:00.1234567"},
        {"2026-12-24T18:30:05+02:00", "2026-12-24T18:30:05"},
        {"2024-02-29", "2024-02-29T00:00:00"},
        {"2026-02-29T00:00:00", nullptr},
        {"2026-12-24T24:00:00", nullptr},
        {"24.12.2026", nullptr},
        {"", nullptr},
    };
    for (const auto& one : cases) {
        DateTime date;
        EXPECT_EQ(DateTime::FromText(one.text, date), one.written != nullptr) << one.text;
        // A refused text leaves the fresh date at its default, the first day of year 1. An offset
        // is dropped and not applied: 18:30:05+02:00 stays 18:30:05.
        EXPECT_EQ(date.ToText(), one.written ? one.written : "0001-01-01T00:00:00");
    }
}

TEST(DateTime, KnowsDaysAndStaysWithinItsEnds) {
    const DateTime eve(2026, 12, 31, 23, 59, 58);
    EXPECT_EQ(eve.Weekday(), Weekday::Thursday);
    EXPECT_EQ(DateTime().Weekday(), Weekday::Monday);
    EXPECT_EQ(eve.NextMidnight(), DateTime(2027, 1, 1));
    EXPECT_EQ((eve + TimeSpan::Seconds(3)).ToText(), "2027-01-01T00:00:01");
    EXPECT_EQ(DateTime::Max() + TimeSpan::Days(1), DateTime::Max());
    EXPECT_EQ(DateTime() - TimeSpan::Days(1), DateTime());

    // The span is minus 25 h 30 min, and each part carries the sign: -1 day, -1 hour, -30 minutes.
    const TimeSpan back = DateTime(2026, 1, 1) - DateTime(2026, 1, 2, 1, 30);
    EXPECT_EQ(back.Days(), -1);
    EXPECT_EQ(back.Hours(), -1);
    EXPECT_EQ(back.Minutes(), -30);
    EXPECT_DOUBLE_EQ(back.TotalHours(), -25.5);
    // As a double 4.35 lies slightly below 4.35, so cutting off instead of rounding would give
    // 349.
    EXPECT_EQ(TimeSpan::Seconds(4.35).Milliseconds(), 350);
}

TEST(Clock, CapsFramesButNotTheWallClock) {
    Clock::UseFakeWallClock(DateTime(2026, 1, 1));
    const double game = Clock::GameTime(), real = Clock::RealTime();
    Clock::SetScale(0);
    Clock::BeginFrame(20);
    // The frame time was fixed when the frame began, so restoring the scale now leaves it at 0.
    Clock::SetScale(1);
    EXPECT_FLOAT_EQ(Clock::RealFrameTime(), 0.1f);
    EXPECT_EQ(Clock::FrameTime(), 0);
    EXPECT_EQ(Clock::GameTime(), game);
    EXPECT_NEAR(Clock::RealTime() - real, 0.1, 1e-9);
    EXPECT_EQ(Clock::Now(), DateTime(2026, 1, 1, 0, 0, 20));
}

TEST(Random, DrawsWhatItPromises) {
    Random::Seed(7);
    int counts[4] = {}, weighted[4] = {};
    float least = 1, most = 0;
    for (int i = 0; i < 40000; ++i) {
        // The upper end is left out: -2 to 1 become the indices 0 to 3.
        ++counts[Random::Range(-2, 2) + 2];
        // A negative weight counts as 0, so the sum is 4 and index 3 gets three draws of four.
        ++weighted[Random::Weighted({0, 1, -5, 3})];
        const float part = Random::Part();
        least = std::min(least, part), most = std::max(most, part);
    }
    for (int count : counts) EXPECT_NEAR(count, 10000, 500);
    EXPECT_EQ(weighted[0] + weighted[2], 0);
    EXPECT_NEAR(weighted[3], 30000, 500);
    EXPECT_LT(least, 0.001);
    EXPECT_GT(most, 0.999);
    EXPECT_EQ(Random::Range(5, 5), 5);
    EXPECT_EQ(Random::Weighted({0, 0}), -1);

    std::vector<int> list(50), sorted;
    std::iota(list.begin(), list.end(), 0);
    sorted = list;
    Random::Shuffle(list);
    EXPECT_NE(list, sorted);
    EXPECT_TRUE(std::is_permutation(list.begin(), list.end(), sorted.begin()));
}
