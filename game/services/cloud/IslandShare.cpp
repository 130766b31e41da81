#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/DailyTaskRecords.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerDataConstant.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/save/QuestDataConfig.h"
#include "game/core/save/TutorialServerData.h"
#include "game/core/time/TimeManager.h"
#include "game/services/cloud/CloudTable.h"
#include "game/services/purchases/PurchaseRecord.h"

namespace com::brenk::merge_game {

namespace {

using Key = PlayerDataConstant;

// What the cloud keeps of the main island.
struct IslandRecords {
    DailyTaskServerData dailyTasks;
    TutorialServerData tutorial;
    QuestDataConfig quests;

    void List(CloudTable& table, PlayerData& island) {
        table.Record(Key::MINE_KEY, island.mineData);
        table.Record(Key::CASTLE_KEY, island.castleData);
        table.Record(Key::DRAGON_KEY, island.dragonData);
        table.Record(Key::AREA_UNLOCK_KEY, island.unlockArea);
        table.Record(Key::DISCOVERIES_KEY, island.discoveries);
        table.Record(Key::Seasonal_Event, island.seasonalEventData);
        table.Document(Key::ENERGY_SHOP_DATA_KEY, island.energyShopData);
        table.Document(Key::MARKET_DATA_KEY, island.marketData);
        table.Document(Key::INVENTORY_DATA, island.inventoryData);
        table.Document(Key::PIGGY_BANK_DATA_KEY, island.piggyBankData);
        table.Document(Key::EXTRAWORKER_DATA, island.extraWorkerData);
        table.Document(Key::IAP_OFFER_DATA, island.iapOfferDataConfig);
        table.Record(Key::LEADERBOARD_LEAUGE_NUM, island.leaderboardCurrentLeauge);
        table.List(Key::BUBBLE_KEY, island.bubbleData);
        table.Areas(Key::AREA_KEY, island.cellData);
        table.Record(Key::PASSIVE_EVENT, island.passiveEventData);
        table.Record(Key::PASSIVE_EVENT_POINT, island.passiveEventPoint);
        table.Record(Key::SEASONAL_CLOVER, island.seasonalEventCloverData);
        table.Record(Key::OTHER_DATA, island.otherData);
        table.Document(Key::OTHER_GAME_REWARD, island.otherGameSaveRewardBubble);
        table.Record(Key::DAILYTASK_DATA_KEY, dailyTasks);
        table.Record(Key::TUTORIAL_DATA_KEY, tutorial);
        table.Record(Key::QUEST_KEY, quests);
    }
};

// All settings of the player's that have no key of their own in the cloud: how far he has come on an event's road, what
// he was given, what he is paying for. A feature needn't do anything for them.
class SettingsShare : public CloudShare {
public:
    void Pack(CloudTable& table) override {
        std::vector<FieldMap> list;
        for (const std::string& key : Settings::Keys()) {
            if (HasOwnKey(key) || PlayerPrefbsHelper::IsOfDevice(key) || key.ends_with("_bad")) continue;
            if (key.ends_with("CameraPosition")) continue;  // the player wakes at home
            const Json value = Settings::Get(key);
            if (!value.IsWhole() && !value.IsText()) continue;  // nor does the view stay as near as it was
            list.push_back({{key, value}});
        }
        table.List(Key::SETTINGS_KEY, list);
    }

    // The player's settings here go as a whole, unless the copy is of an older game, which sent none: then they stay.
    // What he has paid for here isn't lost: see `PurchaseRecord::Joined`.
    void Restore(CloudTable& table) override {
        constexpr const char* kPurchases = PlayerPrefbsHelper::PURCHASE_RECORD;
        const std::string paidHere = Settings::GetText(kPurchases);
        Settings::Delete(kPurchases);
        std::vector<FieldMap> list;
        table.List(Key::SETTINGS_KEY, list);
        if (!list.empty()) PlayerPrefbsHelper::DeleteProgress();
        for (const FieldMap& one : list)
            for (const auto& [key, value] : one)
                value.IsWhole() ? Settings::SetInt(key, value.Int()) : Settings::SetText(key, value.Text());
        if (!paidHere.empty())
            Settings::SetText(kPurchases, PurchaseRecord::Joined(Settings::GetText(kPurchases), paidHere));
    }

private:
    static bool HasOwnKey(const std::string& key) {
        if (key == "PlayerData" || key == "MetaPlayerData") return true;
        const Currency* const amounts[] = {&DataManager::Coin(),  &DataManager::Gems(), &DataManager::XP(),
                                           &DataManager::Level(), &DataManager::Keys(), &DataManager::Energy()};
        return std::ranges::any_of(amounts, [&](auto* one) { return key == one->key || key == one->key + "_Time"; });
    }
};

class IslandShare : public CloudShare {
public:
    void Pack(CloudTable& table) override {
        const DataManager& data = *DataManager::Instance;
        IslandRecords records;
        records.dailyTasks = data.GetLocalSavedDailyTaskData();
        records.tutorial = data.GetLocalSaveTutorialData();
        records.quests = data.GetLocalSaveQuestData().value_or(QuestDataConfig());
        // Except amid lessons the record in memory is the saved one. To read it from the store would cost a frame.
        if (PlayerPrefbsHelper::SaveData()) return records.List(table, DataManager::PlayerData());
        const auto saved = data.GetLocalSavePlayerData();
        records.List(table, saved ? *saved : *std::make_unique<PlayerData>());
    }

    void Restore(CloudTable& table) override {
        DataManager& data = *DataManager::Instance;
        IslandRecords records;
        PlayerData island;
        records.List(table, island);
        data.RemoveLocalPlayerData();
        data.RemoveLocalDailyTaskData();
        data.RemoveLocalTutorialData();
        data.RemoveLocalQuestData();
        data.SavePlayerDataToLocalData(island);
        data.SaveDailyTaskToLocalData(records.dailyTasks);
        data.SaveTutorialDataToLocalData(records.tutorial);
        data.SaveQuestDataToLocalData(records.quests);

        CurrencyDataConfig amounts;
        table.Record(Key::CURRENCY_KEY, amounts);
        Put(DataManager::Coin(), amounts.coin);
        Put(DataManager::Gems(), amounts.gems);
        Put(DataManager::XP(), amounts.xp);
        Put(DataManager::Level(), amounts.level);
        Put(DataManager::Keys(), amounts.key);
        DataManager::Energy().RemoveAllCallback();
        DataManager::Energy().SetValue(amounts.energy, amounts.energyLastUpdateDate);
        TimeManager::RestoreSetBack(amounts.clockSetBack);
    }

private:
    static void Put(Currency& currency, int amount) {
        currency.RemoveAllCallback();
        currency.SetValue(amount);
    }
};

// The settings come first: restoring them clears what was here, and what has a key of its own in the cloud counts more.
const SettingsShare kSettings;
const IslandShare kIsland;

}  // namespace

}  // namespace com::brenk::merge_game
