#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/DailyTaskRecords.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerDataConstant.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/save/QuestDataConfig.h"
#include "game/core/save/TutorialServerData.h"
#include "game/core/time/TimeManager.h"
#include "game/services/cloud/CloudTable.h"

namespace com::brenk::merge_game {

namespace {

using Key = PlayerDataConstant;

// What the cloud keeps of the main island.
struct IslandRecords {
    std::shared_ptr<PlayerData> record = std::make_shared<PlayerData>();
    DailyTaskServerData dailyTasks;
    TutorialServerData tutorial;
    QuestDataConfig quests;

    void List(CloudTable& table) {
        PlayerData& island = *record;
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
        table.Record(Key::DAILYTASK_DATA_KEY, dailyTasks);
        table.Record(Key::TUTORIAL_DATA_KEY, tutorial);
        table.Record(Key::QUEST_KEY, quests);
    }
};

class IslandShare : public CloudShare {
public:
    void Pack(CloudTable& table) override {
        const DataManager& data = *DataManager::Instance;
        const auto kept = std::make_shared<IslandRecords>();
        IslandRecords& records = *kept;
        table.owner = kept;
        // What is played is what is saved, but amid lessons; to read it from the store again would cost a frame.
        if (PlayerPrefbsHelper::SaveData())
            records.record = std::shared_ptr<PlayerData>(std::shared_ptr<void>(), &DataManager::PlayerData());
        else if (const auto saved = data.GetLocalSavePlayerData())
            records.record = saved;
        records.dailyTasks = data.GetLocalSavedDailyTaskData();
        records.tutorial = data.GetLocalSaveTutorialData();
        records.quests = data.GetLocalSaveQuestData().value_or(QuestDataConfig());
        records.List(table);
    }

    void Restore(CloudTable& table) override {
        DataManager& data = *DataManager::Instance;
        IslandRecords records;
        records.List(table);
        data.RemoveLocalPlayerData();
        data.RemoveLocalDailyTaskData();
        data.RemoveLocalTutorialData();
        data.RemoveLocalQuestData();
        PlayerPrefbsHelper::DeleteKey("LockCamera");
        data.SavePlayerDataToLocalData(*records.record);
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

const IslandShare kIsland;

}  // namespace

}  // namespace com::brenk::merge_game
