/*
 * Looks up rewards, floors and profiles, with a fallback for numbers that the content doesn't
 * cover.
 */
#include "game/events/timed/leaderboard/LeaderBoardData.h"

namespace com::brenk::merge_game {

LeaderBoardRankRewardDataConfig LeaderBoardLeaugeConfig::GetRankReward(int rank) const {
    constexpr int kForAll = 120;
    const auto& chests = leaderBoardRankRewardDataConfigs;
    // With 4 chests, rank 7 gets the one at index 3, while rank 10 gets only the energy below.
    if (HasChest(rank) && !chests.empty()) return chests[std::min(size_t(rank), chests.size() - 1)];
    return {{.energy = kForAll}, {}};
}

const LeaderBoardLeaugeConfig& LeaderBoardDataAsset::GetLeaderBoardConfig(int leauge) const {
    static const LeaderBoardLeaugeConfig kNone;
    // Without floors `TotalLeauge` is -1, which would be an invalid upper bound for the clamp, so
    // that case comes first.
    return TotalLeauge() < 0 ? kNone : leaderBoardLeaugeConfig[size_t(std::clamp(leauge, 0, TotalLeauge()))];
}

const LeaderBoardBotProfileConfig& LeaderBoardDataAsset::GetBotProfile(int id) const {
    static const LeaderBoardBotProfileConfig kUnknown{.name = "User_12345"};
    const auto& profiles = leaderBoardBotProfileConfigs;
    return id >= 0 && id < int(profiles.size()) ? profiles[size_t(id)] : kUnknown;
}

}  // namespace com::brenk::merge_game
