#pragma once

#include "game/producers/castles/LargeItem.h"
#include "game/producers/work/TimedWork.h"

namespace com::brenk::merge_game {

class HarvestView;
class StarRow;

// What digging in a mine costs and gives on the way to its next star.
struct StarConfig {
    float buildCountForFillStar = 1;
    std::vector<int> rebuildTimeInSecond;  // by build
    int mineCountForOneBuild = 1;          // how often one digs until it is worked out
    std::vector<int> itemCount;            // by dig; the last one gives whatever is left
    int xp = 0;
    int energy = 0;
    std::shared_ptr<RewardData> rewardData;
    FIELDS(buildCountForFillStar, rebuildTimeInSecond, mineCountForOneBuild, itemCount, xp, energy, rewardData)
};

// A mine. A worker digs in it for energy, again and again, until it is worked out and has to be built up anew. With
// every few times that this was done it wins a star.
class MineFactory : public BuiltItem<LargeItem> {
public:
    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    void OnItemClicked() override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;
    void PlayUseWokerAnimation(const std::string& workerAnimation) override;

    int WorkSeconds() const override;
    bool WaitsForWorker() const override;
    void OnWorkBegin() override { Look(); }
    void OnWorkDone(bool isWhileAway) override;
    SaveKeys Keys() const override { return {"EndTimeForMine", "IsInstantWokerUse"}; }

    void OnMineButtonClick();

    FIELDS_OF(BuiltItem<LargeItem>, starConfigs, isFirstTimeRebuild, mineSprite, brokenmineSprite, buildingSprite,
              harvestView, starRow, stones)
    OPERATIONS(OnMineButtonClick)

private:
    Records Keeping() override;
    std::vector<Rewards*> Waiting() override;
    void ShowWaiting() override;
    const StarConfig& Star() const { return starConfigs[size_t(currentStarNum)]; }
    bool IsWorkedOut() const;
    void PrepareReward();
    const Picture& LookNow() const;
    void Look();
    Routine Change();

    void OnWorkerUseSuccess();
    void MineTree();
    void GiveRemainItems();

    std::vector<StarConfig> starConfigs;
    bool isFirstTimeRebuild = false;  // a new one is a ruin
    Picture mineSprite;
    Picture brokenmineSprite;
    Picture buildingSprite;  // while it is built up
    Ref<HarvestView> harvestView;
    Ref<StarRow> starRow;
    Ref<ParticleSystem> stones;  // fly while somebody digs

    OrderedMap<int, Rewards> pendingRewards;  // until it is worked out, by the dig that gives them
    int currentMineCount = 0;                 // digs since it was built up
    int currentBuildCount = 0;                // builds since the last star
    int currentStarNum = 0;
    bool isCutMineDone = false;  // rewards wait for a tap
    bool isMining = false;
    RoutineRun change;
};

}  // namespace com::brenk::merge_game
