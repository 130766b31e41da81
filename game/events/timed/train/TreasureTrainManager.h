#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/timed/EventSchedule.h"
#include "game/events/timed/train/TreasureTrainBoxConfig.h"

namespace com::brenk::merge_game {

// What is remembered of a train: the star event that it came with, and which boxes are empty.
struct TreasureTrainBoxSaveDataConfig {
    bool isUseSlot = false;
    FIELDS(isUseSlot)
};
struct TreasureTrainSaveDataConfig {
    int eventId = -1;
    int trainId = -1;
    OrderedMap<int, TreasureTrainBoxSaveDataConfig> data;
    DateTime endTime;
    FIELDS(eventId, trainId, data, endTime)
};

// The treasure train. It comes with a star event and waits as long as that, with a box on each wagon. They are opened
// one after the other.
class TreasureTrainManager : public Manager<TreasureTrainManager> {
public:
    using Train = std::vector<TreasureTrainBoxConfig>;

    const Train& CurrentTrain() const;
    DateTime EndTime() const { return treasureTrainSaveDataConfig.endTime; }
    bool IsCurrentTrainSlotUse(int id) const { return treasureTrainSaveDataConfig.data.Get(id).isUseSlot; }
    int GetCurrentBoxIndex() const;  // of the one that comes next; as many as there are when all are empty
    bool IsAllRewardClaim() const { return GetCurrentBoxIndex() == int(CurrentTrain().size()); }

    void GiveReward(int id);            // the player asks for that box
    void UseSlot(int eventId, int id);  // he has got it

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<TreasureTrainManager>, treasureTrainBoxConfigs)

private:
    static constexpr const char* TREASURE_TRAIN_DATA = "TreasureTrainData";

    void OnStarEvents();
    void StartTrain(int eventId, TimedEventType type, DateTime end);
    void ShowTrain();
    void SaveData();

    OrderedMap<TimedEventType, Train> treasureTrainBoxConfigs;
    TreasureTrainSaveDataConfig treasureTrainSaveDataConfig;
    int arrived = -1;  // the star event whose train has come in this scene
};

}  // namespace com::brenk::merge_game
