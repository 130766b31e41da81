#include "outside/Rounds.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

// All presents in letters that lie in the mail box on that day, by their ids.
std::vector<int> GiftsOn(DateTime day) {
    std::vector<int> gifts;
    const Json plan = outside::FillInRounds(Content::Read("outside/RemoteSettings")["MailConfig"], day);
    for (const Json& letter : plan["MailConfigs"].AsList()) {
        DateTime start, end;
        FromJson(letter["StartDate"], start);
        FromJson(letter["EndDate"], end);
        const Json::Map& parts = letter["MailBoxBaseConfigs"].AsMap();
        const bool isGift = parts.Has("CurrencyReward") || parts.Has("ItemReward");
        if (isGift && start < day && day < end) gifts.push_back(letter["Id"].Int());
    }
    return gifts;
}

}  // namespace

// Letters follow rounds that never run out, so a gap would show only months later.
TEST_F(GameTest, EachWeekBringsALetterAndNobodyMissesOne) {
    constexpr int kDays = 500;
    const auto evening = [](int day) { return DateTime(2026, 1, 1, 19, 0, 0) + TimeSpan::Days(day); };
    std::map<int, std::vector<int>> daysOf;  // on which each letter lies there
    for (int day = 0; day < kDays; ++day)
        for (int id : GiftsOn(evening(day))) daysOf[id].push_back(day);

    std::set<int> firstDays;
    for (const auto& [id, days] : daysOf) {
        EXPECT_EQ(days.back() - days.front() + 1, int(days.size())) << id << " goes and comes again";
        EXPECT_TRUE(days.size() > 8 || days.front() == 0 || days.back() == kDays - 1) << id << " is soon gone";
        firstDays.insert(days.front());
    }
    for (int day = 0; day + 7 < kDays; ++day) {
        const auto next = firstDays.lower_bound(day);
        EXPECT_TRUE(next != firstDays.end() && *next < day + 7)
            << "no letter comes in the week from " << evening(day).ToText();
    }
}

// Jobs come and go with the player's level. A day has four, and two habits that aren't those of the day before.
TEST_F(GameTest, EachLevelHasJobsToChooseFrom) {
    constexpr int kLevels = 81;
    const Json& pools = Content::Read("managers/DailyTaskManager")["DailyTaskManager"]["taskMapping"];
    const Json& jobs = Content::Read("assets/DailyTasks");
    const auto count = [&](const char* pool, int level) {
        return std::ranges::count_if(jobs.AsList(), [&](const Json& job) {
            const bool isAlwaysThere = job["type"].Text() != "CollectPropertyReward";  // that needs a castle
            const bool isSmaller = !job["untilLevel"].IsNull() && level >= job["untilLevel"].Int();
            return isAlwaysThere && Contains(pools[pool].AsList(), job["id"]) && level >= job["unlockLevel"].Int() &&
                   !isSmaller;
        });
    };
    for (int level = 0; level < kLevels; ++level) {
        EXPECT_GE(count("GamePlay", level), 4 + 2) << level;
        EXPECT_GE(count("Habbit", level), 2 + 2) << level;
    }
}
