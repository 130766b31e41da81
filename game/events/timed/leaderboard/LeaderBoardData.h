#pragma once

#include "game/board/rewards/RewardData.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/events/timed/TimedEvent.h"

namespace com::brenk::merge_game {

// An hour at which somebody plays every day, and what it brings: in percent of all that he makes in a day.
struct LeaderBoardBotSessionConfig {
    int timeInHour = 0;
    int minPoint = 0;
    int maxPoint = 0;  // is never reached, unless both are equal
    FIELDS(timeInHour, minPoint, maxPoint)
};
using Habit = std::vector<LeaderBoardBotSessionConfig>;

// The name and the picture of a `LeaderBoardBotPlayer`: those of a thing of the island.
struct LeaderBoardBotProfileConfig {
    std::string name;  // a term
    int itemId = 6;
    int level = 0;
    FIELDS(name, itemId, level)
};

// What a place brings at the end.
struct LeaderBoardRankRewardDataConfig : UnlockRewardsConfig {
    RewardData rewardData;
    FIELDS_OF(UnlockRewardsConfig, rewardData)
};

// A floor of the tournaments. Whoever is good at one plays the next one a floor higher, where all are faster.
struct LeaderBoardLeaugeConfig {
    std::string name;  // a term
    Picture icon;
    Picture banner;
    int slowest = 0, fastest = 0;  // what the last and the first of the others make in a day
    // By place, for the first ten. If there are fewer, the rest of the ten get the last one.
    std::vector<LeaderBoardRankRewardDataConfig> leaderBoardRankRewardDataConfigs;

    static bool HasChest(int rank) { return rank < 10; }  // counted from 0
    LeaderBoardRankRewardDataConfig GetRankReward(int rank) const;

    FIELDS(name, icon, banner, slowest, fastest, leaderBoardRankRewardDataConfigs)
};

// All that the content knows of tournaments. Each kind has its own name and points; the rest is the same for all.
struct LeaderBoardDataAsset {
    std::vector<TimedEventData> leaderBoardEventData;
    OrderedMap<int, EventCalendarRow> leaderboardEventCalendarSO;  // counts where no plan comes from afar
    int requiredPointUnlockLeaderBoard = 50;                       // to take part
    Road eventRewardConfigs;
    Road withSeasonalEventRewardConfigs;                           // of one that began for the player during a season
    std::vector<LeaderBoardLeaugeConfig> leaderBoardLeaugeConfig;  // the lowest floor first
    int numberOfBots = 0;                                          // on each floor
    std::vector<Habit> habits;                                     // they take turns
    std::vector<LeaderBoardBotProfileConfig> leaderBoardBotProfileConfigs;

    // Numbers beyond the floors stand for the nearest one.
    const LeaderBoardLeaugeConfig& GetLeaderBoardConfig(int leauge) const;
    const LeaderBoardBotProfileConfig& GetBotProfile(int id) const;
    int TotalLeauge() const { return int(leaderBoardLeaugeConfig.size()) - 1; }  // the highest

    FIELDS(leaderBoardEventData, leaderboardEventCalendarSO, requiredPointUnlockLeaderBoard, eventRewardConfigs,
           withSeasonalEventRewardConfigs, leaderBoardLeaugeConfig, numberOfBots, habits, leaderBoardBotProfileConfigs)
};

}  // namespace com::brenk::merge_game
