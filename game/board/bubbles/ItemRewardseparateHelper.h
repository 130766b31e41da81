#pragma once

#include "game/core/catalogue/ItemContainer.h"
#include "game/core/catalogue/RewardConfig.h"
#include "game/core/managers/Manager.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

class BaseRewardBubble;

// The categories of items.
enum class ItemType {
    Building,
    Chest,
    Planter,
    Resource,
    StaticResource,
    CharacterItems,
    Gem,
    Coin,
    MagicStar,
    Keys,
    InstantBuilder,
    SeasonalPeaces,
    DecorChain,
    Crop,
    None
};

// What waits for the player on each island. An island without rewards has no entry.
struct OtherGameSaveRewardBubble {
    OrderedMap<GameType, Rewards> data;
    FIELDS(data)
};

// Knows to which island an item belongs, and keeps what was won for the other one until the player goes there.
class ItemRewardseparateHelper : public Manager<ItemRewardseparateHelper> {
public:
    // For rewards that come from no place on the board. Those of this island float over it in a bubble, the others fly
    // to the button for travelling; a window may show them all before.
    void GiveAllRewardWithRewardScreen(const Rewards& rewards, bool canShowRewardScreen);

    void GiveAllRewardToOtherGameScene(const Rewards& rewards);               // keeps those that don't belong here
    bool CanRewardToOtherGameRewardBubble(const RewardConfig& reward);        // the same for one: whether it was kept
    void ShowRewardBubbleAnimtion(const Rewards& main, const Rewards& meta);  // shows how they leave
    Rewards LoadData(GameType gameType);                                      // takes all that wait there
    Rewards GetAllRewardBySceneName(const std::string& sceneName) const;
    int IslandsThatWait() const;  // others on which something waits for the player

    bool IsMetaGameItem(int itemId) const;
    ItemType GetItemCatagary(int itemId) const;
    void SaveData();

    void OnCreated() override;

    FIELDS_OF(Manager<ItemRewardseparateHelper>, metaItemMapping, itemIdAndTypeMap)

private:
    Rewards filterReward(const Rewards& rewards, GameType gameType) const;
    BaseRewardBubble* GetRewardBubleIfAny(const Rewards& main, const Rewards& meta);
    bool IsAnythingWaiting(GameType gameType) const;

    std::vector<int> metaItemMapping;  // the chains of the second island
    OrderedMap<ItemType, IDNameMap> itemIdAndTypeMap;
    OtherGameSaveRewardBubble saveData;
};

}  // namespace com::brenk::merge_game
