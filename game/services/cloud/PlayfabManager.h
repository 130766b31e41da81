#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/cloud/CloudQueue.h"

// How one island lives on several devices. Each device saves it on its own disk, with or without a network. Now and
// then, and as the game is put away or closed, it sends the cloud what has changed (`CloudQueue`). Every such save has
// a random name, which the device writes down before it sends anything. At a login that name tells whose island lies in
// the cloud (`CloudCopy`):
//   nothing yet                                      the device begins to send
//   a save whose name this device has written down   this island has grown out of it: the device goes on sending
//   a save that has all of this device's island      the player has gone on elsewhere, and nothing was done here since:
//                                                    that island takes this one's place
//   a save of any other name                         another island: the player chooses which of the two goes on, and
//                                                    until then nothing is sent
//   a save without a name                            an older game's: `IsOtherIsland` looks at account and version
// Wherever a save breaks off, it counts as a whole, or not at all: so the cloud has an island as it was at one moment.
// And no save replaces one that its device hasn't seen: the cloud refuses it, and the device logs in anew.
//
// An example: save "a" of the phone lies in the cloud. The phone writes down "b" as well, sends it, and is killed
// before the answer comes. At the next start "a" or "b" lies there; the phone knows both names, and goes on. Had a
// tablet taken the island over meanwhile and saved "c", the phone wouldn't know that name. But "c" says out of which
// saves it has grown. If "b" is among them, and the island on the phone is still as "b" brought it, the phone takes
// "c". Else the player chooses.
namespace com::brenk::merge_game {

// How the cloud copy is kept.
struct PlayfabDataSaveRemoteConfig {
    int reapetSaveTimeInSeconds = 3;    // from one save to the next
    int ignoreDataVariation = 2;        // older games' copies have no name: versions so far apart are two islands
    bool saveAllAtStart = true;         // what has changed is sent after a login
    bool isDeviceIdLoginActive = true;  // also who hasn't signed in has a copy
    int deviceIdUnlockLevel = 3;        // from this level on
    bool isUsePlayerStatistic = false;  // small counters are sent as well
    bool isCheckDataVariationInDeviceId = false;  // versions are compared also for who hasn't signed in

    bool IsActiveDeviceLogin() const;

    FIELDS(reapetSaveTimeInSeconds, ignoreDataVariation, saveAllAtStart, isDeviceIdLoginActive, deviceIdUnlockLevel,
           isUsePlayerStatistic, isCheckDataVariationInDeviceId)
};

// Logs the player in to the cloud, keeps his island there as well, and lets him choose when another one lies there.
class PlayfabManager : public Manager<PlayfabManager> {
public:
    static bool IsLoggedIn() { return !playfabId.empty(); }
    static const std::string& PlayfabId() { return playfabId; }
    const PlayfabDataSaveRemoteConfig& RemoteConfig() const { return playfabDataSaveRemoteConfig; }
    bool DataSyncNeed() const { return dataSyncNeed; }  // the player has yet to choose an island
    bool IsIslandOpen() const;                          // he may yet have to choose: a login or a save will tell
    DateTime LastLoginTime() const { return lastLoginTime; }

    // Told after each login, once it is known that this device's island is that of the account.
    void RegisterOnAccountReady(Callback callback) { onAccountReady.Add(std::move(callback)); }

    // Sends at once what has changed, unless the player has yet to choose an island. It is sent now and then anyway.
    void ForceSaveLocalDataToServer();
    void WhenSaved(Callback then);  // once the cloud has all that there is now

    // What the cloud's copy says.
    template <class Record> Record GetData(const std::string& key, Record defaultdata) const {
        Record record{};
        return queue->copy.Read(key, record) ? record : defaultdata;
    }

    void GetTitlePlayerAccountObjectsData(CallbackWith<outside::Texts> then);  // not called when nobody answers
    void SetTitlePlayerAccountObjectsData(const std::string& objectName, const std::optional<std::string>& objectData,
                                          CallbackWith<bool> then);
    void UpdatePlayerNameInPlayfab(const std::string& name);

    // Logs in to the cloud by the name with which the player has signed in. `onAccountCreate` is called besides when
    // that makes a new account.
    void LoginWithGoogle(CallbackWith<bool> onLoginDone = {}, Callback onAccountCreate = {});
    // The same for who played on this device alone until now: from here on the island belongs to his name.
    void LoginWithGooglePlayFab(CallbackWith<bool> onLoginDone, Callback onAccountCreate);
    // For who wants his island back: no account is made where there is none.
    void CheckAccountExistsInPlayfab(CallbackWith<outside::Outcome> then);
    void OnLogout();  // saves everything, forgets the player here, and begins a new game

    void OnCreated() override;
    void OnFrame() override;
    void OnPaused(bool paused) override;

    FIELDS_OF(Manager<PlayfabManager>, playfabDataSaveRemoteConfig)

private:
    struct LoginRules {
        bool isCheckDatavariation = true;
        bool isShowLocalDataSlot = true;
    };

    void OnAway(bool isPaused, TimeSpan away);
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
    // Until a login tells whose island lies there: a save that has all of this device's island. None once the player
    // has touched anything.
    static inline std::string hasAll;

    PlayfabDataSaveRemoteConfig playfabDataSaveRemoteConfig;
    std::unique_ptr<CloudQueue> queue;  // each login has its own
    std::string entityId;
    DateTime lastLoginTime;
    bool dataSyncNeed = false;
    bool isAnswered = false;  // the login has come back, whatever it brought, or none is made
    int signInCount = 0;      // tries since one went well
    DelayedCall loggingInLater;
    RoutineRun repeatedSaving, watching;
    std::vector<Callback> whenSaved;
    Listeners<> onAccountReady;
};

}  // namespace com::brenk::merge_game
