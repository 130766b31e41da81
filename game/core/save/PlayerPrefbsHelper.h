#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Progress is read and written here. It counts at once, but is saved only while `SaveData` is on: who leaves amid a
// lesson that has switched it off comes back to the last saved moment. `GetSaved...` reads what is saved.
// Always saved are the keys of `IsOfDevice`, what `SetStringAnyway` writes, and what is written to `Settings` itself,
// such as the player's picture. That must be read there, too: this class remembers what it has read.
class PlayerPrefbsHelper {
public:
    // Where the `PurchaseRecord` is kept. It outlives a full reset.
    static constexpr const char* PURCHASE_RECORD = "PurchaseRecord";

    // Begins the keys of what the player has looked at on this device.
    static constexpr const char* LOOKED_AT = "LookedAt ";

    static bool SaveData() { return saveData; }
    static void SetSaveData(bool isOn) { saveData = isOn; }

    static int GetInt(const std::string& key, int fallback);
    static float GetFloat(const std::string& key, float fallback);
    static std::string GetString(const std::string& key, const std::string& fallback);

    static int GetSavedInt(const std::string& key, int fallback) { return Settings::GetInt(key, fallback); }
    static float GetSavedFloat(const std::string& key, float fallback) { return Settings::GetFloat(key, fallback); }
    static std::string GetSavedString(const std::string& key, const std::string& fallback);

    // Each calls the key's listeners, whether or not the value changed.
    static void SetInt(const std::string& key, int value);
    static void SetFloat(const std::string& key, float value);
    static void SetString(const std::string& key, std::string value);
    static void SetString(const std::string& key, TextPieces value);
    static void SetStringAnyway(const std::string& key, const std::string& value);  // also while `SaveData` is off

    static bool HasKey(const std::string& key) { return Settings::Has(key); }  // in the store
    static void DeleteKey(const std::string& key);  // in the store, too, whatever `SaveData` says
    static void DeleteAllKey();                     // forgets what was read, so that it is read from the store again
    static void DeleteAllLocalSaveKey();            // the store and the listeners too: a full reset
    static void DeleteProgress();                   // the same, but what is this device's own stays
    static bool IsOfDevice(std::string_view key);
    static void SaveAllData();  // writes everything held to the store, whatever `SaveData` says

    static void RegisterEvent(const std::string& key, Callback callback);
    static void DeregisterEvent(const std::string& key, const Callback& callback);

    // When the game restarts because progress was wiped or replaced, the old game's objects live on for a moment. What
    // they write is dropped until the new game reads its record.
    static void OnRestart();
    static bool DropsWrites() { return dropsWrites; }
    static void OnNewGame();

    // For developers: all settings as a text file, and back.
    static void SaveDataInFile();
    static void SaveDataToPrefabs(std::string path);

private:
    static void Tell(const std::string& key);

    static inline bool saveData = false;
    static inline bool wasReplaced = false;
    static inline bool dropsWrites = false;
};

// A yes or no kept as a number in the settings.
inline bool GetFlag(const std::string& key, bool fallback = false) {
    return PlayerPrefbsHelper::GetInt(key, fallback) == 1;
}
inline void SetFlag(const std::string& key, bool isOn) { PlayerPrefbsHelper::SetInt(key, isOn); }

}  // namespace com::brenk::merge_game
