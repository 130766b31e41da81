#pragma once

#include "game/events/timed/leaderboard/LeaderBoardBotPlayer.h"
#include "game/events/timed/leaderboard/LeaderBoardRewardProgressData.h"

namespace com::brenk::merge_game {

// Who takes part in a tournament, as its window shows him.
struct LeaderBoardPlayer {
    std::string name;
    Picture picture;
    int points = 0;
    bool isUserPlayer = false;
    bool isSeasonalPassBuy = false;  // is dressed up
};

// One tournament: for some points the player takes part in it, and his place among the others decides what he gets at
// the end and on which floor he plays the next one. When it is over its road opens once more, and who leaves it has got
// everything.
class LeaderBoardEvent : public TimedEvent {
public:
    void Init(std::shared_ptr<const LeaderBoardDataAsset> all, const TimedEventData& which, const ScheduledEvent& when);
    static void Forget(int eventId);                   // what was saved of it
    static bool Concerns(const ScheduledEvent& when);  // whether the player has anything to do with it now

    std::vector<LeaderBoardPlayer> GetLeaderBoardPlayer() const;  // the first one first
    int GetCurrentRankIndex() const;                              // of the player, from 0
    int FloorsUp(int rank) const;                                 // for that place: 1, 0 or -1
    const LeaderBoardLeaugeConfig& Leauge() const { return asset->GetLeaderBoardConfig(progress->leauge); }
    bool IsUserParticipants() const { return progress->curruntPoint >= asset->requiredPointUnlockLeaderBoard; }
    int PointsToJoin() const { return asset->requiredPointUnlockLeaderBoard; }

    void OnButtonClick();  // of its button
    void ShowRewardRoad() override;

    const TimedEventData& About() const override { return *about; }
    LeaderBoardRewardProgressData& Progress() override { return *progress; }
    bool IsLastCall() override { return run.IsEventEnded() && progress->isFirstTimeStart; }

    FIELDS_OF(TimedEvent)

protected:
    void Announce() override { AddLeaderBoardButton(); }
    void Begin() override;
    void CheckEventEnds() override;
    void HideInfo() override;
    void Earn(EventBehaviourType by, int points, vec3 where, DateTime when) override;
    void OnStep(const EventRewardConfig& step) override;
    void OnEventEnds() override;
    void SaveData() override;
    void FlyStars(vec3 from, int points) override;
    void SetNotification(bool isActive) override;

private:
    static std::string SaveKey(int eventId) { return Text(eventId, "_leaderBoardRewardRoadData"); }
    static std::shared_ptr<LeaderBoardRewardProgressData> Load(int eventId);

    std::string KindName() const { return detail::WriteKey(About().eventType); }  // for the makers: "MergeRush"
    void AddLeaderBoardButton();
    void InitLeaderBoardPlayer();
    void ChooseOthers();
    void Join();
    void SetLeauge(int rank);
    void GiveRankReward(int rank);

    std::shared_ptr<const LeaderBoardDataAsset> asset;
    const TimedEventData* about = nullptr;  // in `asset`
    std::shared_ptr<LeaderBoardRewardProgressData> progress;
    OrderedMap<int, LeaderBoardBotPlayer> others;
};

}  // namespace com::brenk::merge_game
