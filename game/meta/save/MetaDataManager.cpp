/*
 * Loads the second island's record at the start, answers questions about it for shared code
 * through hooks, and carries it to and from the cloud. Pack and Restore both go through List, so
 * one table of keys serves both directions. XP and level travel apart from the record:
 * CountOtherIsland copies them into the currency data, and Restore takes them from there.
 */
#include "game/meta/save/MetaDataManager.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerDataConstant.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/producers/castles/CastleViews.h"

namespace com::brenk::merge_game {

REGISTER(MetaDataManager)

using Key = PlayerDataConstant;
using Prefs = PlayerPrefbsHelper;

namespace {

void CountOtherIsland(CurrencyDataConfig& data) {
    const auto* meta = MetaDataManager::Instance.Get();
    // The hook is set while statics are initialised, before there is a manager, so the instance is
    // looked up at each call. Without one, data stays as it came.
    if (!meta) return;
    data.metaXp = meta->MetaXP->Value();
    data.metaLevel = meta->MetaPlayerLevel->Value();
}

const bool kCountsOtherIsland = countOtherIsland.Is(&CountOtherIsland);
const bool kKnowsItsBook =
    wasMadeBySleepers.Is([](int itemId, int level) { return Ask(&MetaDataManager::IsItemDiscovered, itemId, level); });
const bool kSendsSleepers = doSleepersVisitCastles.Is([] { return Ask(&MetaDataManager::IsMetaRewardLoad); });

}  // namespace

void MetaDataManager::OnCreated() {
    Manager::OnCreated();
    MetaXP->Init();
    MetaPlayerLevel->Init();
    LoadPlayerData(playerData);
    // Comes last, when both currencies are initialised and the record is loaded.
    OnLoadingDone();
}

void MetaDataManager::OnDestroyed() {
    Manager::OnDestroyed();
    MetaXP->OnDestroyed();
    MetaPlayerLevel->OnDestroyed();
}

CurrencyTimeBase& MetaDataManager::OwnEnergy() { return DataManager::Energy(); }

// The table counts from 1, as the player does.
const UnlockRewardsConfig* MetaDataManager::RewardOfLevel(int reached) {
    // Having reached 4 gives row 5 of the table. Without a table there is no reward, and callers
    // get null.
    return levelUpRewards ? levelUpRewards->GetUnlockReward(reached + 1) : nullptr;
}

bool MetaDataManager::IsItemDiscovered(int itemId, int level) const {
    // Two steps, first the id and then the level: an id that was never met has no levels at all,
    // and the answer is false.
    const auto* levels = playerData.discoveries.Find(itemId);
    return levels && levels->Has(level);
}

// --- In the cloud ---

void MetaDataManager::List(CloudTable& table, MetaPlayerData& record, TutorialServerData& tutorial) {
    table.Record(Key::Meta_INVENTORY_KEY, record.inventory);
    table.Record(Key::Meta_AREA_UNLOCK_KEY, record.unlockArea);
    table.Record(Key::Meta_DISCOVERIES_KEY, record.discoveries);
    table.Record(Key::META_TUTORIAL_DATA_KEY, tutorial);
    table.Document(Key::Meta_STORAGE_DATA, record.storageData);
    table.Document(Key::Meta_FEED_DATA, record.metaFeedData);
    table.Document(Key::Meta_MARKET_DATA_KEY, record.marketData);
    table.List(Key::Meta_BUBBLE_KEY, record.bubbleData);
    table.List(Key::Meta_Key_Data_KEY, record.areaUnlockerKeyData);
    table.Areas(Key::Meta_AREA_KEY, record.cellData);
    table.Record(Key::Meta_OTHER_DATA, record.otherData);
    table.Document(Key::Meta_LANDMARK_DATA, record.landmarkData);
    table.Document(Key::Meta_LANDMARK_STORAGE_DATA, record.landmarkStorageData);
}

void MetaDataManager::Pack(CloudTable& table) {
    MetaPlayerData record;
    TutorialServerData tutorial = TutorialServerData::Saved("Meta");
    // Packs the text that was last saved, not playerData, so changes since the last save don't go
    // along.
    FromText(Prefs::GetSavedString(META_PLAYER_DATA, ""), record);
    List(table, record, tutorial);
}

void MetaDataManager::Restore(CloudTable& table) {
    MetaPlayerData record;
    TutorialServerData tutorial;
    List(table, record, tutorial);
    // Replaces the saved text only. The playerData in memory stays as it was until it is loaded
    // again.
    Prefs::SetString(META_PLAYER_DATA, record.ToPieces());
    tutorial.Save("Meta");
    CurrencyDataConfig amounts;
    table.Record(Key::CURRENCY_KEY, amounts);
    // Listeners are removed before the value is set, so that none of them hears of the jump to the
    // restored amount. Whoever still wants to listen has to register again.
    MetaXP->RemoveAllCallback();
    MetaXP->SetValue(amounts.metaXp);
    MetaPlayerLevel->RemoveAllCallback();
    MetaPlayerLevel->SetValue(amounts.metaLevel);
}

}  // namespace com::brenk::merge_game
