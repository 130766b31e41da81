/*
 * Divides the drops in the inventory among a queue of thirsty items and counts their drinks
 * towards rewards. Share-outs come from a timer, from inventory changes, from the storage view and
 * from each new drinker, and all end in OnAvalibleFeedItem. FeedItem then spends a drop and moves
 * the bar, while GiveReward empties the count of full bars. Bar and count are written to the saved
 * player data after each change.
 */
#include "game/meta/feeding/MetaFeedManager.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/deeds/Deeds.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/Lessons.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/meta/feeding/MetaFeedItem.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/meta/storage/MetaStorageManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaFeedManager)

namespace {
constexpr const char* kIsFirstDone = "IsTutorialChestCompleted";
// At 2 points a drink, the third one fills this bar.
constexpr int kFirstBar = 6;
}  // namespace

// --- From one start of the game to the next ---

void MetaFeedManager::OnCreated() {
    Manager::OnCreated();
    if (const auto& saved = MetaDataManager::Instance->PlayerData().metaFeedData) FromText(*saved, data);
}

void MetaFeedManager::SaveData() const {
    MetaDataManager::Instance->PlayerData().metaFeedData = ToText(data);
    MetaDataManager::Instance->SavePlayerData();
}

// --- Who may drink ---

int MetaFeedManager::Dew() const { return Ask(&InventoryManager::GetIngredientSize, feedItemId); }

void MetaFeedManager::NeedDrop() {
    // Calling this again while a drop is left adds nothing.
    if (Dew() <= 0) Tell(&InventoryManager::AddIngrediant, feedItemId, 1);
}

Picture MetaFeedManager::GetFeedItemSprite() const {
    return ResourceManager::Instance->GetItemRender(feedItemId, feedItemLevel);
}

void MetaFeedManager::OnStarted() {
    Start(CheckFeeding());
    Tell(&InventoryManager::RegisterOnIngredientAdd, {this, &MetaFeedManager::ShareOut});
    Tell(&MetaStorageManager::RegisterOnStorageOpenClose, {this, &MetaFeedManager::OnStorageOpenOrClose});
}

Routine MetaFeedManager::CheckFeeding() {
    co_await Seconds(1);
    // The first share-out comes after one second, the next ones after each wait, besides those
    // that events bring about.
    for (;;) {
        ShareOut();
        co_await Seconds(waitTimeForCheckFeeding);
    }
}

// While the bag is open nobody may drink, as taps are for the bag.
void MetaFeedManager::ShareOut() { OnStorageOpenOrClose(Ask(&MetaStorageManager::IsStorageViewActive)); }
void MetaFeedManager::OnStorageOpenOrClose(bool isOpen) { OnAvalibleFeedItem(isOpen ? 0 : Dew()); }

void MetaFeedManager::OnAvalibleFeedItem(int drops) {
    // Drinkers that no longer exist must go first: the loop below calls each one, and a dead entry
    // would also use up a drop.
    std::erase_if(drinkers, [](auto& drinker) { return !drinker; });
    // With three drinkers and two drops, places 0 and 1 get true and place 2 gets false. With no
    // drops, all get false and hide theirs.
    for (int i = 0; i < int(drinkers.size()); ++i) drinkers[size_t(i)]->OnFeedItemAvalible(i < drops);
}

void MetaFeedManager::RegisterOnAvalibleFeedItem(MetaFeedItem& drinker) {
    // A drinker listed twice would take up two places and so keep a drop from somebody else.
    AddOnce(drinkers, Ref(drinker));
    ShareOut();
}
void MetaFeedManager::DeregisterOnAvalibleFeedItem(MetaFeedItem& drinker) { std::erase(drinkers, &drinker); }

// --- The bar ---

// An island that an older game has brought to this device lacks the flag, though the lessons are over.
int MetaFeedManager::MaxPoint() const { return GetFlag(kIsFirstDone) || !isInLesson() ? maxPoint : kFirstBar; }

bool MetaFeedManager::FeedItem(int point) {
    // Nothing has changed yet at this point, so the caller can simply let the drinker wait again.
    if (Dew() <= 0) return ToastMessageView::Tell("Feed item is not available"), false;
    data.currentPoint += point;
    if (data.currentPoint >= MaxPoint()) {
        // Points beyond the end are not carried over: 19 + 2 on a bar of 20 starts the next one at
        // 0. Drinks of 2 points fill bars of 6 and 20 exactly.
        data.currentPoint = 0;
        ++data.rewardCount;
        // From now on MaxPoint answers with the full length, so this must come after the
        // comparison above.
        SetFlag(kIsFirstDone, true);
    }
    SaveData();
    InventoryManager::Instance->AddIngrediant(feedItemId, -1);
    return true;
}

void MetaFeedManager::GiveReward() {
    // The count is zero and saved before the rewards go out, so a second call can't give the same
    // blankets again.
    const int blankets = std::exchange(data.rewardCount, 0);
    SaveData();
    ItemRewardseparateHelper::Instance->GiveAllRewardWithRewardScreen(
        Rewards(size_t(blankets), RewardConfig{rewardItemId, rewardItemLevel}), true);
}

}  // namespace com::brenk::merge_game
