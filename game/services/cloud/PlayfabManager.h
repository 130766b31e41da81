#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/cloud/CloudQueue.h"

namespace com::brenk::merge_game {

// How the cloud copy is kept.
struct PlayfabDataSaveRemoteConfig {
    int reapetSaveTimeInSeconds = 3;              // everything is sent anew so often
    int ignoreDataVariation = 2;                  // from here on two versions are two islands
    bool saveAllAtStart = true;                   // everything is sent after a login
    bool isDeviceIdLoginActive = true;            // also who hasn't signed in has a copy
    int deviceIdUnlockLevel = 3;                  // from this level on
    bool isUsePlayerStatistic = false;            // small counters are sent as well
    bool isCheckDataVariationInDeviceId = false;  // the device's own account is compared, too

    bool IsActiveDeviceLogin() const;

    FIELDS(reapetSaveTimeInSeconds, ignoreDataVariation, saveAllAtStart, isDeviceIdLoginActive, deviceIdUnlockLevel,
           isUsePlayerStatistic, isCheckDataVariationInDeviceId)
};

// Keeps a copy of the player's progress in the cloud, key by key, and lets him choose when there are two islands: the
// one of this device, and another one there.
class PlayfabManager : public Manager<PlayfabManager> {
public:
    static bool IsLoggedIn() { return !playfabId.empty(); }
    static const std::string& PlayfabId() { return playfabId; }
    const PlayfabDataSaveRemoteConfig& RemoteConfig() const { return playfabDataSaveRemoteConfig; }
    bool DataSyncNeed() const { return dataSyncNeed; }  // the player has yet to choose an island
    DateTime LastLoginTime() const { return lastLoginTime; }

    // Told when it is known that this device's island is that of the account: at a start, and after signing in.
    void RegisterOnAccountReady(Callback callback) { onAccountReady.Add(std::move(callback)); }

    // Sends all there is at once, unless the player has yet to choose an island. It is sent again and again anyway.
    void ForceSaveLocalDataToServer();
    // Forgets the player's progress, once it is known whether there is any.
    void SetNullDataToPlayfab(Callback onDeleted);

    // What the cloud's copy says.
    template <class Record> Record GetData(const std::string& key, Record defaultdata) const {
        Record record{};
        return FromText(queue->copy.Get(key), record) ? record : defaultdata;
    }

    void UpdateSingleKey(const std::string& key, const std::string& value, CallbackWith<bool> onUpdateFinish);
    void GetTitlePlayerAccountObjectsData(CallbackWith<outside::Texts> then);
    void SetTitlePlayerAccountObjectsData(const std::string& objectName, const std::optional<std::string>& objectData,
                                          CallbackWith<bool> then);
    void UpdatePlayerNameInPlayfab(const std::string& name);

    // With who has signed in. `onAccountCreate` is called besides when nobody had played by that name.
    void LoginWithGoogle(CallbackWith<bool> onLoginDone = {}, Callback onAccountCreate = {});
    // The same for who played on this device alone until now: from here on the island belongs to his name.
    void LoginWithGooglePlayFab(CallbackWith<bool> onLoginDone, Callback onAccountCreate);
    // For who wants his island back: nobody is made.
    void CheckAccountExistsInPlayfab(CallbackWith<outside::Outcome> then);
    void OnLogout();  // saves everything, forgets the player here, and begins a new game

    void OnCreated() override;
    void OnPaused(bool paused) override;

    FIELDS_OF(Manager<PlayfabManager>, playfabDataSaveRemoteConfig)

private:
    struct LoginRules {
        bool isCheckDatavariation = true;
        bool isShowLocalDataSlot = true;
    };

    // --- Who plays ---
    void LoginWithLoggedInAccount();
    Routine LogInWithDeviceId();
    void LogInLater();
    void RetryGoogle(CallbackWith<bool> onLoginDone, Callback onAccountCreate);
    void LeaveAccount();
    void OnLoginDone(const outside::Login& login, LoginRules rules);
    bool IsOtherIsland(const outside::Login& login) const;
    void RegisterForPushNotification();

    // --- From now on this device's island is the one that the cloud keeps ---
    void BeginSaving();
    void NoteAccount(float version);
    Routine SaveInRepeat();
    Routine WriteDeviceMarker();

    // --- Two islands ---
    Routine AskWhichIsland(bool isShowLocalDataSlot);
    void SaveCloudDataToLocal();
    void SaveLocalDataToServer();
    void NoteReplaced();

    // --- Until all is safe ---
    void WaitUntilSaved(const std::string& message, Callback then);
    Routine WatchQueue(std::string message, Callback then);
    void AskToTryOn(Callback again);

    // --- Signing out ---
    void LeaveWithIsland();
    void LogInToLeave();

    static inline std::string playfabId;  // empty: nobody has logged in

    PlayfabDataSaveRemoteConfig playfabDataSaveRemoteConfig;
    std::unique_ptr<CloudQueue> queue = std::make_unique<CloudQueue>();  // each login has its own
    std::string entityId;
    DateTime lastLoginTime;
    int64_t serverDataVersion = 0;
    bool dataSyncNeed = false;
    bool isAnswered = false;  // the login has come back, whatever it brought, or none is made
    int signInCount = 0;      // tries since one went well
    DateTime leftAt;          // when the game was put away
    DelayedCall loggingInLater;
    RoutineRun repeatedSaving, markingDevice, watching;
    Listeners<> onAccountReady;
};

}  // namespace com::brenk::merge_game
