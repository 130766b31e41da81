/*
 * Keeps the main island's record and currencies and stands at the bottom of the realm visits. At
 * the start it makes the currencies, loads the record, falling back on earlier settings if need
 * be, and then checks the other saved boards. Later the features' setters change playerData in
 * memory and in the settings, while the methods for local data work on the stored text directly.
 * Records that can't be read are put aside and listed under LOST_RECORDS.
 */
#include "game/core/save/DataManager.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/DailyTaskRecords.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/save/QuestDataConfig.h"
#include "game/core/save/TutorialServerData.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/BaseView.h"
#include "game/core/views/GlobalUIManager.h"

namespace com::brenk::merge_game {

REGISTER(DataManager)

using Prefs = PlayerPrefbsHelper;
using Record = merge_game::PlayerData;

namespace {

// A currency that content has left out is made with its defaults.
template <class T> T& Need(std::shared_ptr<T>& currency) {
    // Fills the caller's own pointer, so later uses of the member, such as those in
    // GetCurrencyData, need no null check.
    if (!currency) currency = std::make_shared<T>();
    return *currency;
}

}  // namespace

// --- From the start to the end ---

void DataManager::OnCreated() {
    Manager::OnCreated();
    // A manager that isn't the Instance stops here, without a visit or currencies, so it can't
    // disturb the record in use.
    if (Instance != this) return;
    // From here on Realm::Here() has an answer; a guest scene's visit comes on top of this one and
    // gives way to it again when it ends.
    visit.emplace(*this);
    Prefs::OnNewGame();
    Need(coin).Init();
    Need(xP).Init();
    Need(level).Init();
    Need(gems).Init();
    Need(keys).Init();
    // Energy is only made here, not initialised. GuestRealm calls Init on it when its scene has no
    // energy of its own.
    Need(energy);
    LoadPlayerData();
    // Comes after loading, because that may go back to earlier settings, and the boards to check
    // are those of the settings finally used.
    FindLostBoards();
    OnLoadingDone();
}

void DataManager::OnDestroyed() {
    // Asked before the base class cleans up, which may change Instance. A manager that wasn't the
    // one has perhaps no currencies to take down.
    const bool isTheOne = Instance == this;
    Manager::OnDestroyed();
    if (!isTheOne) return;
    for (Currency* currency :
         std::initializer_list<Currency*>{coin.get(), energy.get(), xP.get(), level.get(), gems.get(), keys.get()})
        currency->OnDestroyed();
}

// Where the record can't be read, the settings of a moment before may hold a good one.
void DataManager::LoadPlayerData() {
    bool isRead = false;
    // Goes back one file at a time until a record can be read or no earlier file is left. An empty
    // text counts as read, so a new game doesn't set off the search.
    while (!(isRead = Read(SavedText(), playerData)) && Settings::UseFileBefore()) {
        Prefs::DeleteAllKey();
        Prefs::OnNewGame();
    }
    // Must stand before KeepAside, which sets wasRecordLost to true through OnRecordLost; in the
    // other order that would be overwritten.
    wasRecordLost = Settings::WereLost();
    // KeepAside deletes the damaged entry; saving then writes under the same key the fields that
    // could still be read.
    if (!isRead) KeepAside(PLAYER_DATA), SavePlayerData();
}

// The other boards are read only when the player gets there. By then a damaged one would have been written over the
// cloud's good copy, so they are looked at now.
void DataManager::FindLostBoards() {
    constexpr std::string_view kBoard = "{\"cellData\":";  // begins the record of each
    for (const std::string& key : Settings::Keys()) {
        // The main record has been dealt with by LoadPlayerData, and a copy already put aside
        // would otherwise be put aside once more.
        if (key == PLAYER_DATA || key.ends_with("_bad")) continue;
        const std::string text = Settings::GetText(key);
        // The cheap look at the beginning spares parsing settings that aren't boards. A text cut
        // off in the middle still begins like a board but fails to parse as one.
        if (text.starts_with(kBoard) && !IsRecord(Json::Parse(text))) KeepAside(key);
    }
}

void DataManager::OnRecordLost(const std::string& key) {
    wasRecordLost = true;
    auto lost = LostRecords();
    // A key lost twice is listed once. The list goes to the settings, so it outlasts this run.
    AddOnce(lost, key);
    Settings::SetText(LOST_RECORDS, ToText(lost));
    Tell(&GlobalUIManager::TellOfLoss);
}

std::vector<std::string> DataManager::LostRecords() {
    std::vector<std::string> lost;
    FromText(Settings::GetText(LOST_RECORDS), lost);
    return lost;
}

bool DataManager::IsCutScenePlayed() const { return GetFlag("CutScenePlayed"); }
void DataManager::SetCutScenePlayed(bool isPlayed) { SetFlag("CutScenePlayed", isPlayed); }

// --- The features' parts of the record ---

void DataManager::SaveMineData(int id, FieldMap fields) { Change(&Record::SaveMineData, id, std::move(fields)); }
void DataManager::RemoveMineData(int id) { Change(&Record::RemoveMineData, id); }
void DataManager::SaveCastleData(int id, FieldMap fields) { Change(&Record::SaveCastleData, id, std::move(fields)); }
void DataManager::RemoveCastleData(int id) { Change(&Record::RemoveCastleData, id); }
void DataManager::SaveDragonData(int id, FieldMap fields) { Change(&Record::SaveDragonData, id, std::move(fields)); }

void DataManager::SaveEnergyShopData(std::string json) { Change(&Record::SaveEnergyShopData, std::move(json)); }
void DataManager::SavePiggyBankData(std::string json) { Change(&Record::SavePiggyBankData, std::move(json)); }
void DataManager::SaveExtraWorkerData(std::string json) { Change(&Record::SaveExtraWorkerData, std::move(json)); }
void DataManager::SaveIAPData(std::string json) { Change(&Record::SaveIAPOfferData, std::move(json)); }
void DataManager::SaveInventoryData(std::string json) { Change(&Record::SaveInventoryData, std::move(json)); }
void DataManager::SaveOtherGameSaveReward(std::string json) {
    Change(&Record::SaveOtherGameSaveReward, std::move(json));
}

void DataManager::SaveLeaderBoardData(int league) { Change(&Record::SaveLeaderBoardCurrentLeauge, league); }
void DataManager::SavePasiveEventData(int eventId, Json progress) {
    Change(&Record::SavePassiveEventData, eventId, std::move(progress));
}
void DataManager::RemovePasiveEventData(int eventId) { Change(&Record::RemovePassiveEventData, eventId); }
void DataManager::SaveEventPointData(int eventId, Json tokens) {
    Change(&Record::SaveEventPointObjectData, eventId, std::move(tokens));
}
void DataManager::RemoveEventObjectData(int eventId) { Change(&Record::RemoveEventObjectData, eventId); }
void DataManager::SaveSeasonalEventCloverData(int index, FieldMap fields) {
    Change(&Record::SaveSeasonalEventCloverData, index, std::move(fields));
}
void DataManager::RemoveSeasonalCloveData(int index) { Change(&Record::RemoveSeasonalCloveData, index); }
void DataManager::SaveSeasonalEventIds(const std::string& eventId,
                                       std::shared_ptr<SeasonalEventSaveDataConfig> config) {
    // PlayerData's method is called here with two arguments and below with one, which a bare
    // member pointer, as the others give to Change, can't express; so the call and the saving are
    // written out.
    playerData.SaveSeasonalEventItemIds(eventId, std::move(config));
    SavePlayerData();
}
void DataManager::SaveSeasonalEventIds(const std::string& eventId) {
    playerData.SaveSeasonalEventItemIds(eventId);
    SavePlayerData();
}
void DataManager::RemoveSeanalEventId(const std::string& eventId) { Change(&Record::RemoveSeanalEventItemId, eventId); }

// The table counts from 1, as the player does.
const UnlockRewardsConfig* DataManager::RewardOfLevel(int reached) {
    // A player who has reached 4 by the inner count gets the entry for 5.
    return Ask(&ResourceManager::GetLevelUpRewards, reached + 1);
}

// --- The whole record ---

std::shared_ptr<PlayerData> DataManager::GetLocalSavePlayerData() const {
    auto record = std::make_shared<merge_game::PlayerData>();
    // Reads the stored text into a new record, apart from playerData: changes to the result reach
    // neither memory nor settings until they are saved. Null means that the text couldn't be read.
    return FromText(Prefs::GetSavedString(PLAYER_DATA, ""), *record) ? record : nullptr;
}

void DataManager::SavePlayerDataToLocalData(merge_game::PlayerData& record) {
    // The record isn't const because ToPieces renews the texts it keeps for the cells.
    Prefs::SetString(PLAYER_DATA, record.ToPieces());
}

void DataManager::RemoveLocalPlayerData() { Prefs::DeleteKey(PLAYER_DATA); }
// Clears the record in memory only; the stored text stays until something saves or deletes it.
void DataManager::SetPlayerDataNull() { playerData = {}; }

CurrencyDataConfig DataManager::GetCurrencyData() const {
    CurrencyDataConfig data;
    data.coin = coin->SavedValue();
    data.gems = gems->SavedValue();
    data.level = level->SavedValue();
    data.xp = xP->SavedValue();
    data.energy = energy->SavedValue();
    data.key = keys->SavedValue();
    data.energyLastUpdateDate = energy->LastUpdateTimeSaved();
    // The cast keeps whole seconds and drops any fraction.
    data.clockSetBack = int64_t(TimeManager::SetBack().TotalSeconds());
    // Called last, when the main island's values are already in place.
    countOtherIsland(data);
    return data;
}

// --- The small records of the tutorial, the quests and the daily tasks ---

TutorialServerData DataManager::GetLocalSaveTutorialData() const { return TutorialServerData::Saved(); }
void DataManager::RemoveLocalTutorialData() { TutorialServerData::Forget(); }
void DataManager::SaveTutorialDataToLocalData(const std::optional<TutorialServerData>& record) {
    // No record means nothing to save; what was stored before stays.
    if (record) record->Save();
}

std::optional<QuestDataConfig> DataManager::GetLocalSaveQuestData() const {
    QuestDataConfig record;
    // None if the text can't be read, so callers can tell that from a record with default values.
    return FromText(Prefs::GetSavedString(QUEST_DATA, ""), record) ? std::optional(record) : std::nullopt;
}

void DataManager::SaveQuestDataToLocalData(const QuestDataConfig& record) {
    Prefs::SetString(QUEST_DATA, ToText(record));
}

void DataManager::RemoveLocalQuestData() { Prefs::DeleteKey(QUEST_DATA); }

DailyTaskServerData DataManager::GetLocalSavedDailyTaskData() const {
    DailyTaskServerData data;
    // Both parts of data exist from the start, so they can be read into directly. A missing key
    // leaves its part at the defaults instead of making it absent.
    if (Prefs::HasKey(DAILY_TASK_DATA_CONFIG))
        FromText(Prefs::GetSavedString(DAILY_TASK_DATA_CONFIG, ""), *data.dailyTaskDataConfig);
    if (Prefs::HasKey(CURRENT_TASK_DATA)) FromText(Prefs::GetSavedString(CURRENT_TASK_DATA, ""), *data.taskData);
    return data;
}

void DataManager::SaveDailyTaskToLocalData(const std::optional<DailyTaskServerData>& record) {
    if (!record) return;
    // The two parts have keys of their own and are saved separately; an absent one leaves its
    // stored text untouched.
    if (record->dailyTaskDataConfig) Prefs::SetString(DAILY_TASK_DATA_CONFIG, ToText(*record->dailyTaskDataConfig));
    if (record->taskData) Prefs::SetString(CURRENT_TASK_DATA, ToText(*record->taskData));
}

void DataManager::RemoveLocalDailyTaskData() { Prefs::DeleteKey(DAILY_TASK_DATA_CONFIG); }

void DataManager::ClearAllDataAndRestartGame() {
    // Progress goes before the restart, so that whatever the new start loads finds it gone.
    Prefs::DeleteProgress();
    BaseView::ResetViews();
    SceneManager::Instance->RestartGame();
}

}  // namespace com::brenk::merge_game
