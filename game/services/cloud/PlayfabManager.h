#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/cloud/CloudQueue.h"

namespace com::brenk::merge_game {

// How the cloud copy is kept.
struct PlayfabDataSaveRemoteConfig {
    int reapetSaveTimeInSeconds = 3;    // what has changed is sent so often
    int ignoreDataVariation = 2;        // for copies without a name: from here on two versions are two islands
    bool saveAllAtStart = true;         // what has changed is sent after a login
    bool isDeviceIdLoginActive = true;  // also who hasn't signed in has a copy
    int deviceIdUnlockLevel = 3;        // from this level on
    bool isUsePlayerStatistic = false;  // small counters are sent as well
    bool isCheckDataVariationInDeviceId = false;  // for copies without a name: the device's own is compared, too

    bool IsActiveDeviceLogin() const;

    FIELDS(reapetSaveTimeInSeconds, ignoreDataVariation, saveAllAtStart, isDeviceIdLoginActive, deviceIdUnlockLevel,
           isUsePlayerStatistic, isCheckDataVariationInDeviceId)
};

// Keeps the player's island in the cloud as well, so that it is one wherever he plays, and lets him choose when there
// are two: the one of this device, and another one there.
class PlayfabManager : public Manager<PlayfabManager> {
public:
    static bool IsLoggedIn() { return !playfabId.empty(); }
    static const std::string& PlayfabId() { return playfabId; }
    const PlayfabDataSaveRemoteConfig& RemoteConfig() const { return playfabDataSaveRemoteConfig; }
    bool DataSyncNeed() const { return dataSyncNeed; }  // the player has yet to choose an island
    bool IsIslandOpen() const;                          // he may yet have to: a login or a save will tell
    DateTime LastLoginTime() const { return lastLoginTime; }

    // Told when it is known that this device's island is that of the account: at a start, and after signing in.
    void RegisterOnAccountReady(Callback callback) { onAccountReady.Add(std::move(callback)); }

    // Sends at once what has changed, unless the player has yet to choose an island. It is sent now and then anyway.
    void ForceSaveLocalDataToServer();
    void WhenSaved(Callback then);  // once all that there is now is safe there

    // What the cloud's copy says.
    template <class Record> Record GetData(const std::string& key, Record defaultdata) const {
        Record record{};
        return queue->copy.Read(key, record) ? record : defaultdata;
    }

    void GetTitlePlayerAccountObjectsData(CallbackWith<outside::Texts> then);  // not called when nobody answers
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

    float Interval() const { return float(playfabDataSaveRemoteConfig.reapetSaveTimeInSeconds); }

    // --- Who plays ---
    void LoginWithLoggedInAccount();
    Routine LogInWithDeviceId();
    void LogInLater();
    void RetryGoogle(CallbackWith<bool> onLoginDone, Callback onAccountCreate);
    void LeaveAccount();
    void OnLoginDone(const outside::Login& login, LoginRules rules);
    bool IsOtherIsland(bool isCheckDatavariation) const;
    void RegisterForPushNotification();

    // --- From now on this device's island is the one that the cloud keeps ---
    void BeginSaving();
    void NoteAccount() const;
    Routine SaveInRepeat();
    void OnSaveEnded(const outside::Outcome& outcome);

    // --- Two islands ---
    Routine AskWhichIsland(bool isShowLocalDataSlot);
    void SaveCloudDataToLocal();
    void SaveLocalDataToServer();

    // --- Until all is safe ---
    void WaitUntilSaved(const std::string& message, Callback then);
    Routine WatchQueue(std::string message, Callback then);
    void AskToTryOn(Callback again);

    // --- Signing out ---
    void LeaveWithIsland();
    void LeaveWithoutIsland();

    static inline std::string playfabId;  // empty: nobody has logged in

    PlayfabDataSaveRemoteConfig playfabDataSaveRemoteConfig;
    std::unique_ptr<CloudQueue> queue;  // each login has its own
    std::string entityId;
    DateTime lastLoginTime;
    bool dataSyncNeed = false;
    bool isAnswered = false;  // the login has come back, whatever it brought, or none is made
    int signInCount = 0;      // tries since one went well
    DateTime leftAt;          // when the game was put away
    DelayedCall loggingInLater;
    RoutineRun repeatedSaving, watching;
    std::vector<Callback> whenSaved;
    Listeners<> onAccountReady;
};

}  // namespace com::brenk::merge_game
