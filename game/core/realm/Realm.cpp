/*
 * Lets the running scene reach its board and saves what changes there. Here() gives the realm of
 * the latest Visit still alive; the methods that change a part pass it to Board() and then write
 * the record under SaveKey().
 */
#include "game/core/realm/Realm.h"

#include "game/core/currencies/Currency.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

Realm& Realm::Here() {
    if (visited.empty()) return *Ref<Realm>();  // which throws, as every absent reference does
    return *visited.back();
}

void Realm::SavePlayerData() { PlayerPrefbsHelper::SetString(SaveKey(), Board().ToPieces()); }

std::string Realm::SavedText() const { return PlayerPrefbsHelper::GetString(SaveKey(), ""); }

void Realm::KeepAside(const std::string& key) {
    LogError(Text("what is saved as ", key, " can't be read; it is kept aside"));
    // The copy must be made before the key is deleted, since it reads the text from there.
    // DataManager's search for lost boards passes over keys ending in "_bad".
    PlayerPrefbsHelper::SetStringAnyway(key + "_bad", PlayerPrefbsHelper::GetString(key, ""));
    PlayerPrefbsHelper::DeleteKey(key);
    DataManager::Instance->OnRecordLost(key);
}

bool Realm::HasReached(int level) {
    const XP* experience = OwnExperience();
    // Without experience of its own a realm has no levels to wait for, so any level counts as
    // reached.
    return !experience || experience->level->Value() >= level;
}

void Realm::SaveCellData(int areaId, int cellId, std::shared_ptr<CellConfig> config) {
    Board().SaveCellData(areaId, cellId, std::move(config));
    SavePlayerData();
}

void Realm::SaveBubbleData(int index, FieldMap fields) {
    Board().SaveBubbleData(index, std::move(fields));
    SavePlayerData();
}

void Realm::RemoveBubbleData(int index) {
    Board().RemoveBubbleData(index);
    SavePlayerData();
}

void Realm::AddToUnlockArea(int areaId) {
    Board().AddToUnlockArea(areaId);
    SavePlayerData();
}

void Realm::SaveMarketData(std::string json) {
    Board().marketData = std::move(json);
    SavePlayerData();
}

}  // namespace com::brenk::merge_game
