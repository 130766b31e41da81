#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class MetaFeedItem;

// How far the next blanket is, and how many wait to be fetched.
struct MetaFeedSystemSaveConfig {
    int currentPoint = 0;
    int rewardCount = 0;
    FIELDS(currentPoint, rewardCount)
};

// Shares out the dew of the second island: as many may drink as there are drops, in the order in which they grew
// thirsty. Drinks fill a bar, and each full bar brings a blanket with somebody under it.
class MetaFeedManager : public Manager<MetaFeedManager> {
public:
    bool FeedItem(int point);  // one drop; false when there is none
    void GiveReward();         // all blankets that wait

    int CurrentPoint() const { return data.currentPoint; }
    int MaxPoint() const;  // the first bar is a short one
    int RewardCount() const { return data.rewardCount; }
    int Dew() const;  // drops
    void NeedDrop();  // sees to it that there is at least one
    Picture GetFeedItemSprite() const;
    float WaitTimeForCheckFeeding() const { return waitTimeForCheckFeeding; }

    // A thirsty `MetaFeedItem` waits here for its drop.
    void RegisterOnAvalibleFeedItem(MetaFeedItem& drinker);
    void DeregisterOnAvalibleFeedItem(MetaFeedItem& drinker);

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<MetaFeedManager>, feedItemId, feedItemLevel, rewardItemId, rewardItemLevel, maxPoint,
              waitTimeForCheckFeeding)

private:
    Routine CheckFeeding();
    void ShareOut();
    void OnStorageOpenOrClose(bool isOpen);
    void OnAvalibleFeedItem(int drops);
    void SaveData() const;

    int feedItemId = -1;
    int feedItemLevel = 0;
    int rewardItemId = -1;
    int rewardItemLevel = 0;
    int maxPoint = 20;
    float waitTimeForCheckFeeding = 5;
    MetaFeedSystemSaveConfig data;
    std::vector<Ref<MetaFeedItem>> drinkers;
};

}  // namespace com::brenk::merge_game
