/*
 * Sorts rewards by the island their items belong to and stores those for an island the player
 * isn't on. Giving goes in two steps: the rewards are saved first, in a hidden bubble or in
 * `saveData`, and only then shown, at once or when the window calls back. LoadData later takes out
 * what waits for an island and leaves nothing behind. Each change of `saveData` is saved at once.
 */
#include "game/board/bubbles/ItemRewardseparateHelper.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/bubbles/YourRewardPopUp.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/BubbleFxView.h"

namespace com::brenk::merge_game {

REGISTER(ItemRewardseparateHelper)

namespace {

const char* SceneOf(GameType gameType) {
    // Any type but MainGame leads to the scene of the second island.
    return gameType == GameType::MainGame ? BuildInSceneName::GAMEPLAY_SCENE : BuildInSceneName::META_GAMEPLAY_SCENE;
}

// Where no island is played this is false for both types, so nothing counts as being at home.
bool IsPlayed(GameType gameType) { return Realm::Here().Island() == gameType; }

}  // namespace

void ItemRewardseparateHelper::OnCreated() {
    Manager::OnCreated();
    if (const auto& saved = DataManager::Instance->GetOtherGameSaveReward()) FromText(*saved, saveData);
}

void ItemRewardseparateHelper::SaveData() { DataManager::Instance->SaveOtherGameSaveReward(ToText(saveData)); }

// --- What belongs where ---

bool ItemRewardseparateHelper::IsMetaGameItem(int itemId) const { return Contains(metaItemMapping, itemId); }

ItemType ItemRewardseparateHelper::GetItemCatagary(int itemId) const {
    // If an id is listed in several categories, the first in the order of the map wins.
    for (auto& [type, ids] : itemIdAndTypeMap)
        if (ids.Contains(itemId)) return type;
    return ItemType::None;
}

Rewards ItemRewardseparateHelper::filterReward(const Rewards& rewards, GameType gameType) const {
    Rewards own = rewards;
    // Drops a reward when its island and the one asked for differ. For MetaGame, an item of the
    // second island gives true != true and stays, while one of the main island gives false != true
    // and goes.
    std::erase_if(own, [&](auto& reward) { return IsMetaGameItem(reward.itemID) != (gameType == GameType::MetaGame); });
    return own;
}

// --- Giving ---

void ItemRewardseparateHelper::GiveAllRewardWithRewardScreen(const Rewards& rewards, bool canShowRewardScreen) {
    if (rewards.empty()) return;
    const Rewards main = filterReward(rewards, GameType::MainGame), meta = filterReward(rewards, GameType::MetaGame);
    const Ref<BaseRewardBubble> bubble = GetRewardBubleIfAny(main, meta);
    // The lists are captured by value, because a window may call this after the method has
    // returned and its locals are gone.
    const auto arrive = [=, this] {
        if (bubble) bubble->Appear();
        ShowRewardBubbleAnimtion(main, meta);
    };
    auto* window = canShowRewardScreen ? GameplayUIManager::Find<YourRewardPopUp>() : nullptr;
    // The window takes the rewards of this island first and those of the other one second.
    const bool isOnOther = IsPlayed(GameType::MetaGame);
    if (window)
        window->Show(isOnOther ? meta : main, isOnOther ? main : meta, {this, arrive});
    else
        arrive();
}

// The rewards are saved from here on; their bubble is still hidden.
BaseRewardBubble* ItemRewardseparateHelper::GetRewardBubleIfAny(const Rewards& main, const Rewards& meta) {
    // Both lists can be passed whole, since rewards that belong to the island being played are
    // skipped there.
    GiveAllRewardToOtherGameScene(main);
    GiveAllRewardToOtherGameScene(meta);
    // Without an island there is no bubble, and both lists have just been stored for later.
    const Rewards own = IsPlayed(GameType::MainGame) ? main : IsPlayed(GameType::MetaGame) ? meta : Rewards();
    if (own.empty()) return nullptr;
    RewardBubble& bubble = RewardBubbleHelper::Instance->GetEmptyBubble();
    bubble.InitWithReward(own);
    return &bubble;
}

// Rewards for another island fly to the button for travelling.
void ItemRewardseparateHelper::ShowRewardBubbleAnimtion(const Rewards& main, const Rewards& meta) {
    // The list of the island being played is left out of the flight, as its rewards appear in the
    // bubble instead.
    if (auto* flight = GameplayUIManager::Find<BubbleFxView>())
        flight->Show(IsPlayed(GameType::MainGame) ? nullptr : &main, IsPlayed(GameType::MetaGame) ? nullptr : &meta,
                     {});
}

// --- What waits on the other island ---

void ItemRewardseparateHelper::GiveAllRewardToOtherGameScene(const Rewards& rewards) {
    for (const RewardConfig& reward : rewards) CanRewardToOtherGameRewardBubble(reward);
}

bool ItemRewardseparateHelper::CanRewardToOtherGameRewardBubble(const RewardConfig& reward) {
    const GameType home = IsMetaGameItem(reward.itemID) ? GameType::MetaGame : GameType::MainGame;
    if (IsPlayed(home)) return false;
    // The first reward for an island creates its entry. Saving here, one reward at a time, means
    // that none that was accepted depends on a later call.
    saveData.data[home].push_back(reward);
    SaveData();
    return true;
}

Rewards ItemRewardseparateHelper::LoadData(GameType gameType) {
    // This has to be a copy, because the entry is removed below. From then on the caller holds the
    // only record of these rewards and must save them itself.
    const Rewards waiting = saveData.data.Get(gameType);
    if (waiting.empty()) return {};
    saveData.data.Remove(gameType);
    SaveData();
    return waiting;
}

Rewards ItemRewardseparateHelper::GetAllRewardBySceneName(const std::string& sceneName) const {
    // Only looks: unlike LoadData, it leaves the rewards waiting.
    for (GameType gameType : {GameType::MainGame, GameType::MetaGame})
        if (sceneName == SceneOf(gameType)) return saveData.data.Get(gameType);
    return {};
}

bool ItemRewardseparateHelper::IsAnythingWaiting(GameType gameType) const {
    return !saveData.data.Get(gameType).empty() ||
           Ask(&CrossSceneNotificationManager::IsChestAvailable, SceneOf(gameType));
}

int ItemRewardseparateHelper::IslandsThatWait() const {
    const auto waits = [this](GameType island) { return !IsPlayed(island) && IsAnythingWaiting(island); };
    // Adds two truths as 0 or 1. On the main island the first is 0, so the result is 1 if
    // something waits on the second island and 0 if not.
    return waits(GameType::MainGame) + waits(GameType::MetaGame);
}

}  // namespace com::brenk::merge_game
