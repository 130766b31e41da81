#pragma once

#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/managers/Manager.h"
#include "game/core/realm/Realm.h"
#include "game/core/save/PlayerData.h"

namespace com::brenk::merge_game {

struct CurrencyDataConfig;
struct DailyTaskServerData;
struct QuestDataConfig;
struct TutorialServerData;

// Adds what is counted on the other island.
inline Hook<void(CurrencyDataConfig&)> countOtherIsland;

// Keeps the main island's progress on this device, and the currencies of the whole game.
class DataManager : public Manager<DataManager>, public Realm {
public:
    static CurrencyCoin& Coin() { return *Instance->coin; }
    static CurrencyGems& Gems() { return *Instance->gems; }
    static CurrencyKeys& Keys() { return *Instance->keys; }
    static CurrencyTimeBaseEnergy& Energy() { return *Instance->energy; }
    static merge_game::XP& XP() { return *Instance->xP; }
    static PlayerLevel& Level() { return *Instance->level; }
    static merge_game::PlayerData& PlayerData() { return Instance->playerData; }

    void OnCreated() override;
    void OnDestroyed() override;

    BoardRecord& Board() override { return playerData; }
    std::string SaveKey() const override { return PLAYER_DATA; }
    std::optional<GameType> Island() const override { return GameType::MainGame; }
    CurrencyTimeBase& OwnEnergy() override { return *energy; }
    merge_game::XP* OwnExperience() override { return xP.get(); }
    const UnlockRewardsConfig* RewardOfLevel(int reached) override;

    bool IsCutScenePlayed() const;
    void SetCutScenePlayed(bool isPlayed);

    // Each save changes the record and rewrites it.
    void SaveMineData(int id, FieldMap fields);
    void RemoveMineData(int id);
    const FieldMap* GetMineData(int id) const { return playerData.GetMineData(id); }
    void SaveCastleData(int id, FieldMap fields);
    void RemoveCastleData(int id);
    const FieldMap* GetCastleData(int id) const { return playerData.GetCastleData(id); }
    void SaveDragonData(int id, FieldMap fields);
    const FieldMap* GetDragonData(int id) const { return playerData.GetDragonData(id); }

    void SaveEnergyShopData(std::string json);
    void SavePiggyBankData(std::string json);
    void SaveExtraWorkerData(std::string json);
    void SaveIAPData(std::string json);
    void SaveInventoryData(std::string json);
    void SaveOtherGameSaveReward(std::string json);
    auto& GetEnergyShopData() const { return playerData.GetEnergyShopData(); }
    auto& GetPiggyBankData() const { return playerData.GetPiggyBankData(); }
    auto& GetExtraWorkerData() const { return playerData.GetExtraWorkerData(); }
    auto& GetIAPData() const { return playerData.GetIAPOfferData(); }
    auto& GetInventoryData() const { return playerData.GetInventoryData(); }
    auto& GetOtherGameSaveReward() const { return playerData.GetOtherGameSaveReward(); }

    void SaveLeaderBoardData(int league);
    int GetLeaderBoardData() const { return playerData.GetLeaderBoardCurrentLeauge(); }
    void SavePasiveEventData(int eventId, Json progress);
    void RemovePasiveEventData(int eventId);
    auto& GetPasiveEventData() const { return playerData.passiveEventData; }
    void SaveEventPointData(int eventId, Json tokens);
    void RemoveEventObjectData(int eventId);
    auto& GetEventPointObjectData() const { return playerData.passiveEventPoint; }
    void SaveSeasonalEventCloverData(int index, FieldMap fields);
    void RemoveSeasonalCloveData(int index);
    auto& GetSeasonalEventPointObjectData() { return playerData.GetSeasonalEventPointObjectData(); }
    void SaveSeasonalEventIds(const std::string& eventId, std::shared_ptr<SeasonalEventSaveDataConfig> config);
    void SaveSeasonalEventIds(const std::string& eventId);
    void RemoveSeanalEventId(const std::string& eventId);
    auto GetSeasonalEventSaveDataConfig(const std::string& eventId) const {
        return playerData.GetSeasonalEventSaveDataConfig(eventId);
    }
    auto GetSeasonalEventItemIds() const { return playerData.GetSeasonalEventItemIds(); }

    // The whole record.
    std::shared_ptr<merge_game::PlayerData> GetLocalSavePlayerData() const;  // as it stands in the store; may be none
    void SavePlayerDataToLocalData(merge_game::PlayerData& record);          // the one in memory stays
    void RemoveLocalPlayerData();
    void SetPlayerDataNull();

    // What the cloud copy takes from here besides.
    CurrencyDataConfig GetCurrencyData() const;
    TutorialServerData GetLocalSaveTutorialData() const;
    void SaveTutorialDataToLocalData(const std::optional<TutorialServerData>& record);
    void RemoveLocalTutorialData();
    std::optional<QuestDataConfig> GetLocalSaveQuestData() const;
    void SaveQuestDataToLocalData(const QuestDataConfig& record);
    void RemoveLocalQuestData();
    DailyTaskServerData GetLocalSavedDailyTaskData() const;
    void SaveDailyTaskToLocalData(const std::optional<DailyTaskServerData>& record);
    void RemoveLocalDailyTaskData();

    void ClearAllDataAndRestartGame();

    // Whether this start found a record damaged and began it anew. At the next login the player is asked before it
    // takes the place of the cloud's good one.
    bool WasRecordLost() const { return wasRecordLost; }
    void OnRecordLost(const std::string& key);
    // The keys of all records that were lost since this device and the cloud last had the same island.
    static std::vector<std::string> LostRecords();
    static void ForgetLostRecords() { Settings::Delete(LOST_RECORDS); }

    bool DevelopmentBuild = false;  // shows the developers' buttons
    bool StartTutorial = false;     // off: the tutorial counts as played

    FIELDS_OF(Manager<DataManager>, gems, coin, keys, energy, xP, level, DevelopmentBuild, StartTutorial)

private:
    static constexpr const char* PLAYER_DATA = "PlayerData";
    static constexpr const char* CURRENT_TASK_DATA = "currentTaskData";
    static constexpr const char* DAILY_TASK_DATA_CONFIG = "dailyTaskDataConfig";
    static constexpr const char* QUEST_DATA = "QuestData";
    static constexpr const char* LOST_RECORDS = "LostRecords";

    // Changes the record by one of its operations, and rewrites it.
    template <class... Args>
    void Change(void (merge_game::PlayerData::*how)(Args...), std::type_identity_t<Args>... args) {
        (playerData.*how)(std::move(args)...);
        SavePlayerData();
    }
    void LoadPlayerData();
    void FindLostBoards();

    std::shared_ptr<CurrencyGems> gems;
    std::shared_ptr<CurrencyCoin> coin;
    std::shared_ptr<CurrencyKeys> keys;
    std::shared_ptr<CurrencyTimeBaseEnergy> energy;
    std::shared_ptr<merge_game::XP> xP;
    std::shared_ptr<PlayerLevel> level;
    merge_game::PlayerData playerData;
    bool wasRecordLost = false;
    std::optional<Visit> visit;
};

}  // namespace com::brenk::merge_game
