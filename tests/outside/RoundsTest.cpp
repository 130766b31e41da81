#include "outside/Rounds.h"

#include <gtest/gtest.h>

using namespace engine;
using outside::FillInRounds;

// Every plan is written once and goes on for ever, so each of these would show a wrong day only weeks later.
TEST(RoundsTest, PlansFollowTheCalendar) {
    const struct {
        const char *plan, *day, *filled;
    } kCases[] = {
        {R"("{day 1/7 18:00}")", "2026-12-24T09:00:00", R"("2026-12-24T18:00:00")"},  // a Thursday
        {R"("{day 1/7 18:00}")", "2026-12-30T00:00:00", R"("2026-12-31T18:00:00")"},  // the next round has begun
        {R"("{day 6/7 23:59}")", "2026-12-29T23:59:30", R"("2026-12-29T23:59:00")"},
        {R"("{day 0/56+5 6:00}")", "2025-01-05T12:00:00", R"("2024-11-11T06:00:00")"},  // a day before its first round
        {R"("{day 0/56+5}")", "2025-01-06T12:00:00", R"("2025-01-06T00:00:00")"},
        {R"("Volcano{round 7}")", "2025-01-15T00:00:00", R"("Volcano2")"},
        {R"("={round 7}1")", "2025-01-15T00:00:00", "21"},
        {R"("{day 18/12-20 8:00}")", "2026-12-19T23:59:00", R"("2026-01-07T08:00:00")"},  // a year's round
        {R"("{day 18/12-20 8:00}")", "2026-12-20T00:00:00", R"("2027-01-07T08:00:00")"},
        {R"("={round 12-20}2")", "2027-01-03T00:00:00", "20262"},
        {R"("{day 0/13-20}")", "2027-01-03T00:00:00", R"("{day 0/13-20}")"},  // there is no such month
        {R"({"every 7 days":["A","{round 7}",{"b":1}]})", "2025-01-08T00:00:00", R"("1")"},
        {R"({"a":[{"every 7 days":["A","B"]}]})", "2024-12-31T00:00:00", R"({"a":["B"]})"},
        {R"("no {dates} here = {")", "2025-01-15T00:00:00", R"("no {dates} here = {")"},
    };
    for (const auto& [plan, day, filled] : kCases) {
        DateTime now;
        ASSERT_TRUE(DateTime::FromText(day, now));
        EXPECT_EQ(FillInRounds(Json::Parse(plan), now).Write(), filled) << plan << " on " << day;
    }
}
