#include "game/services/cloud/PlayfabManager.h"

#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/popups/MessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerDataConstant.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneLoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/cloud/CloudReport.h"
#include "game/services/cloud/DataSyncView.h"
#include "game/services/device/DeviceManager.h"
#include "game/services/login/LoginManager.h"
#include "game/services/network/InternetManager.h"
#include "game/services/remote/FirebaseManager.h"
#include "outside/Secrets.h"

namespace com::brenk::merge_game {

using outside::Cloud;
using outside::Login;
using outside::Outcome;
using outside::Texts;

REGISTER(PlayfabManager)

namespace {

// An answer that was cut off is none: half an island must never take the place of a whole one. A single record that
// lies there broken keeps nobody from the others.
Outcome WithWholeRecords(const Outcome& outcome, const Login& login) {
    const auto broken =
        std::ranges::count_if(login.records, [](const auto& one) { return !CloudCopy::IsWhole(one.second); });
    const bool isCutOff = size_t(broken) * 2 > login.records.size();
    return isCutOff ? Outcome::Failed("the records are incomplete") : outcome;
}

// Whole letters, whatever the script.
std::string FirstLetters(const std::string& text, size_t count) {
    size_t end = 0;
    for (; count > 0 && end < text.size(); --count) Letters::Next(text, end);
    return text.substr(0, end);
}

}  // namespace

bool PlayfabDataSaveRemoteConfig::IsActiveDeviceLogin() const {
    return isDeviceIdLoginActive && DataManager::Level().Value() >= deviceIdUnlockLevel;
}

void PlayfabManager::OnCreated() {
    Manager::OnCreated();
    LeaveAccount();                                             // of the game before a restart
    if (Ask(&DataManager::WasRecordLost)) CloudCopy::Forget();  // what begins instead must not win unseen
    CloudCopy::ForgetOutgrownByOlderGame();
    playfabDataSaveRemoteConfig =
        FirebaseRemoteConfig::GetRemoteData("PlayfabSaveDataConfig", playfabDataSaveRemoteConfig);
    if (hasAll.empty()) hasAll = CloudCopy::SaveOfNow();  // else the game began anew by itself
    TimeManager::Instance->RegisterOnTimerPause({this, &PlayfabManager::OnAway});
    LoginWithLoggedInAccount();
}

// What happens by itself, as a new day begins, happens on the other device as well. Only what the player does, or has
// paid for, lies nowhere else; and no payment comes to its end before the login tells.
void PlayfabManager::OnFrame() {
    const bool isPlayed = Touches::IsAnyHeld() && !LoadingView::CoversAll();
    if (isPlayed || !IsIslandOpen()) hasAll.clear();
}

// What was done last leaves at once, since a game that was put away may never come back.
void PlayfabManager::OnPaused(bool paused) {
    if (!paused || !DataManager::Instance || PlayerPrefbsHelper::DropsWrites()) return;  // or the game begins anew
    if (IsLoggedIn() && !dataSyncNeed)
        queue->SaveNow(), hasAll = CloudCopy::SaveOfNow();
    else if (!hasAll.empty())
        CloudCopy::NoteSaveOfNow(hasAll);
}

// Who was away for long may have played on elsewhere: a new login tells. A computer that fell asleep says so only as it
// wakes, but before anything has grown meanwhile.
void PlayfabManager::OnAway(bool isPaused, TimeSpan away) {
    if (!IsLoggedIn() || dataSyncNeed || watching) return;
    if (!DataManager::Instance || PlayerPrefbsHelper::DropsWrites()) return;
    if (isPaused) return void(hasAll = CloudCopy::SaveOfNow());
    if (away.TotalSeconds() < playfabDataSaveRemoteConfig.reapetSaveTimeInSeconds) return hasAll.clear();
    LeaveAccount();
    LoginWithLoggedInAccount();
}

bool PlayfabManager::IsIslandOpen() const {
    if (IsLoggedIn()) return dataSyncNeed || queue->IsSaving();
    return !isAnswered || loggingInLater.IsWaiting();
}

// --- What is kept there ---

void PlayfabManager::ForceSaveLocalDataToServer() {
    if (IsLoggedIn() && !dataSyncNeed) queue->Save();
}

void PlayfabManager::WhenSaved(Callback then) {
    whenSaved.push_back(std::move(then));
    ForceSaveLocalDataToServer();
}

void PlayfabManager::GetTitlePlayerAccountObjectsData(CallbackWith<Texts> then) {
    if (!IsLoggedIn()) return;
    const auto take = [=](const Outcome& outcome, const Texts& objects) {
        if (!outcome) return Log(Text("OnGetObjectsError  ", outcome.message));
        then(objects);
    };
    Cloud::Get().GetObjects({this, take});
}

void PlayfabManager::SetTitlePlayerAccountObjectsData(const std::string& name, const std::optional<std::string>& text,
                                                      CallbackWith<bool> then) {
    if (!IsLoggedIn()) return then(false);
    const auto take = [=](const Outcome& outcome) {
        if (!outcome) Log(Text("OnGetObjectsError  ", outcome.message));
        then(bool(outcome));
    };
    Cloud::Get().SetObject(name, text, {this, take});
}

void PlayfabManager::UpdatePlayerNameInPlayfab(const std::string& name) {
    constexpr size_t kLongest = 15;
    if (!IsLoggedIn()) return;
    const auto take = [](const Outcome& outcome) {
        if (!outcome) Log(outcome.message);
    };
    Cloud::Get().SetName(FirstLetters(name, kLongest), {this, take});
}

// --- Who plays ---

void PlayfabManager::LoginWithLoggedInAccount() {
    if (Ask(&LoginManager::IsLoggedIn, LoginType::Google)) return LoginWithGoogle();
    Start(LogInWithDeviceId());
}

// Who began to play without a network often finds one later, without starting the game anew.
void PlayfabManager::LogInLater() {
    const auto again = [this] {
        if (IsLoggedIn() || !isAnswered) return;
        if (!Ask(&InternetManager::IsReachableToNetwork)) return LogInLater();
        LoginWithLoggedInAccount();
    };
    loggingInLater.Cancel();
    loggingInLater = Delay(Interval(), {this, again});
}

Routine PlayfabManager::LogInWithDeviceId() {
    while (!DataManager::Instance) co_await NextFrame();
    isAnswered =
        !playfabDataSaveRemoteConfig.IsActiveDeviceLogin() || !FirebaseRemoteConfig::IsFeatureEnable("LoginEnable");
    if (isAnswered || IsLoggedIn()) co_return;
    LeaveAccount();
    ReportCall("LoginWithCustomID");
    const auto take = [this](const Outcome& answer, const Login& login) {
        isAnswered = true;
        const Outcome outcome = WithWholeRecords(answer, login);
        if (!outcome) return ReportError(outcome), LogInLater();
        OnLoginDone(login, {.isCheckDatavariation = playfabDataSaveRemoteConfig.isCheckDataVariationInDeviceId});
    };
    Cloud::Get().LogInWithDevice(outside::Secrets::Get().DeviceId(), {queue.get(), take});
}

void PlayfabManager::LoginWithGoogle(CallbackWith<bool> onLoginDone, Callback onAccountCreate) {
    const std::string code = LoginManager::Instance->GetAccessToken(LoginType::Google);
    isAnswered = code.empty();
    if (code.empty()) return Log("Google AccessToken is null"), onLoginDone(false);
    LeaveAccount();
    ++signInCount;
    ReportCall("LoginWithGoogle");
    const auto take = [=, this](const Outcome& answer, const Login& login) {
        isAnswered = true;
        const Outcome outcome = WithWholeRecords(answer, login);
        if (!outcome) {
            ReportError(outcome);
            return RetryGoogle(onLoginDone, onAccountCreate);
        }
        signInCount = 0;
        OnLoginDone(login, {});
        onLoginDone(true);
        if (login.isNew) onAccountCreate();
    };
    Cloud::Get().LogInWithCode(code, true, {queue.get(), take});
}

void PlayfabManager::RetryGoogle(CallbackWith<bool> onLoginDone, Callback onAccountCreate) {
    constexpr int kMostTries = 2;
    if (signInCount > kMostTries) return LogInLater(), onLoginDone(false);
    const auto again = [=, this](bool isSignedIn) {
        if (!isSignedIn) return onLoginDone(false);
        LoginWithGoogle(onLoginDone, onAccountCreate);
    };
    LoginManager::Instance->Login(LoginType::Google, {this, again});
}

void PlayfabManager::LoginWithGooglePlayFab(CallbackWith<bool> onLoginDone, Callback onAccountCreate) {
    ReportCall("DeletePlayer");
    const Callback logIn{this, [=, this] { LoginWithGoogle(onLoginDone, onAccountCreate); }};
    if (!IsLoggedIn()) return logIn();
    const auto take = [=](const Outcome& outcome) {
        if (!outcome) ReportError(outcome);
        logIn();
    };
    Cloud::Get().UnlinkDevice({this, take});
}

void PlayfabManager::CheckAccountExistsInPlayfab(CallbackWith<Outcome> then) {
    LeaveAccount();
    isAnswered = false;
    const auto take = [=, this](const Outcome& answer, const Login& login) {
        isAnswered = true;
        const Outcome outcome = WithWholeRecords(answer, login);
        if (outcome) OnLoginDone(login, {.isShowLocalDataSlot = false});
        if (!outcome) ReportError(outcome);
        then(outcome);
        if (outcome) return;
        if (outcome.code != Cloud::kNoSuchAccount) return LogInLater();
        Start(LogInWithDeviceId());  // he stays who he was
    };
    Cloud::Get().LogInWithCode(LoginManager::Instance->GetAccessToken(LoginType::Google), false, {queue.get(), take});
}

// Each login begins with this, and until it succeeds nobody is logged in: one that failed may have changed the account
// all the same. With the old queue go the saves that it has yet to send, and the answers that earlier saves and logins
// still await: none of them may touch the next account.
void PlayfabManager::LeaveAccount() {
    playfabId.clear();
    queue = std::make_unique<CloudQueue>(CallbackWith<Outcome>(this, &PlayfabManager::OnSaveEnded));
    repeatedSaving.Stop();
}

void PlayfabManager::OnLoginDone(const Login& login, LoginRules rules) {
    playfabId = login.playerId;
    entityId = login.entityId;
    queue->copy = CloudCopy(login);
    lastLoginTime = login.lastLogin.value_or(TimeManager::Now());
    RegisterForPushNotification();
    dataSyncNeed = IsOtherIsland(rules.isCheckDatavariation);
    if (!dataSyncNeed)
        BeginSaving();
    else if (queue->copy.HasOutgrown(hasAll))
        SaveCloudDataToLocal();
    else
        Start(AskWhichIsland(rules.isShowLocalDataSlot));
}

bool PlayfabManager::IsOtherIsland(bool isCheckDatavariation) const {
    const CloudCopy& copy = queue->copy;
    if (!copy.HasIsland() || copy.IsOwn()) return false;
    const CurrencyDataConfig amounts = copy.Amounts();
    if (!amounts.save.empty()) return true;
    // A copy without a name comes from an older game. There the versions tell, but only within one account: those of
    // two accounts may be near each other by chance.
    if (!isCheckDatavariation) return false;
    if (Settings::GetText(kEntityId) != entityId) return true;
    if (amounts.device == DeviceManager::GetDeviceID()) return false;
    const float variation = std::abs(Settings::GetFloat(kServerDataVersion) - float(copy.Version()));
    Log(Text("serverDataVariation : ", variation));
    const bool isFromElsewhere = !amounts.device.empty();
    return variation >= float(isFromElsewhere ? 1 : playfabDataSaveRemoteConfig.ignoreDataVariation);
}

void PlayfabManager::RegisterForPushNotification() {
    auto* services = FirebaseManager::Instance.Get();
    if (!services || services->firebaseCloudMessaging->PushToken().empty()) return;
    const auto take = [](const Outcome& outcome) {
        if (!outcome) Log(Text("RegisterForPush ", outcome.message));
    };
    Cloud::Get().RegisterPush(services->firebaseCloudMessaging->PushToken(),
                              "Push notifications registered successfully", {this, take});
}

// --- From now on this device's island is the one that the cloud keeps ---

void PlayfabManager::BeginSaving() {
    dataSyncNeed = false;
    queue->copy.Adopt();
    NoteAccount();
    repeatedSaving.Restart(SaveInRepeat());
    onAccountReady.Raise();
}

// On disk before anything is sent: who is killed meanwhile isn't asked to choose between an island and its copy.
void PlayfabManager::NoteAccount() const {
    if (Settings::GetText(kEntityId) == entityId) return;
    Settings::SetText(kEntityId, entityId);
    Settings::Flush();
}

Routine PlayfabManager::SaveInRepeat() {
    co_await RealSeconds(1);
    if (playfabDataSaveRemoteConfig.saveAllAtStart) ForceSaveLocalDataToServer();
    for (;;) {
        co_await RealSeconds(Interval());
        ForceSaveLocalDataToServer();
    }
}

// After trouble nobody knows whether the save has arrived, or another device was faster: the next login tells.
void PlayfabManager::OnSaveEnded(const Outcome& outcome) {
    if (outcome) {
        for (const Callback& tell : std::exchange(whenSaved, {})) tell();
        return;
    }
    ReportError(outcome);
    LeaveAccount();
    outcome.code == Cloud::kHasChanged ? LoginWithLoggedInAccount() : LogInLater();
}

// --- Two islands ---

Routine PlayfabManager::AskWhichIsland(bool isShowLocalDataSlot) {
    while (dataSyncNeed) {
        const Ref<DataSyncView> view = GameplayUIManager::Find<DataSyncView>();
        if (view)
            view->Show({this, &PlayfabManager::SaveCloudDataToLocal}, {this, &PlayfabManager::SaveLocalDataToServer},
                       isShowLocalDataSlot);
        do co_await NextFrame();
        while (view && view->IsActive());
        if (view) co_return;  // else he has gone to another scene before he could choose
    }
}

// The cloud's island takes this one's place, and the game begins anew on the main island.
void PlayfabManager::SaveCloudDataToLocal() {
    BaseView::ResetViews();
    InGameLoadingView::Cover("Syncing server data to local");
    PlayerPrefbsHelper::SetSaveData(true);
    queue->copy.Restore();
    queue->copy.Adopt();
    hasAll.clear();
    SceneManager::SetCurrentScene(BuildInSceneName::GAMEPLAY_SCENE);
    NoteAccount();
    PlayerPrefbsHelper::DeleteAllKey();
    SceneManager::Instance->RestartGame();
    InGameLoadingView::Uncover();
}

// This device's island takes the place of the cloud's.
void PlayfabManager::SaveLocalDataToServer() {
    GameplayUIManager::Instance->HideView<ProgressOverrideView>();
    GameplayUIManager::Instance->HideView<DataSyncView>();
    BeginSaving();
    WaitUntilSaved("Syncing local data to server", {this, [] { SceneManager::Instance->RestartGame(); }});
}

// --- Until all is safe ---

void PlayfabManager::WaitUntilSaved(const std::string& message, Callback then) {
    InGameLoadingView::Cover(message);
    if (!IsLoggedIn() && isAnswered) LoginWithLoggedInAccount();
    watching.Restart(WatchQueue(message, std::move(then)));
}

// Nobody waits for ever: who has no network is asked whether to try on.
Routine PlayfabManager::WatchQueue(std::string message, Callback then) {
    constexpr float kPatience = 30;
    const double end = Clock::RealTime() + kPatience;
    const auto isSaved = std::make_shared<bool>(false);
    WhenSaved({this, [=] { *isSaved = true; }});
    const auto isHopeful = [this] { return !dataSyncNeed && (IsLoggedIn() || !isAnswered); };
    while (!*isSaved && isHopeful() && Clock::RealTime() < end) co_await NextFrame();
    InGameLoadingView::Uncover();
    if (dataSyncNeed) co_return;  // another device was faster, and he chooses
    if (*isSaved) co_return then();
    AskToTryOn({this, [=, this] { WaitUntilSaved(message, then); }});
}

void PlayfabManager::AskToTryOn(Callback again) {
    if (auto* question = GameplayUIManager::Find<MessageView>())
        question->Show(
            "No Internet", "Not saved yet", true,
            {{ButtonType::RedButton, "Cancel"}, {ButtonType::GreenButton, "Retry", {this, std::move(again)}}});
}

// --- Signing out ---

void PlayfabManager::OnLogout() {
    if (dataSyncNeed) return LeaveWithIsland();
    WaitUntilSaved("Saving in Progress. Please don't close the game.", {this, &PlayfabManager::LeaveWithoutIsland});
}

// The account keeps another island. This one lies nowhere else, so it stays on the device.
void PlayfabManager::LeaveWithIsland() {
    LoginManager::Instance->LogOut(LoginType::Google);
    LeaveAccount();
    BaseView::ResetViews();
    SceneManager::Instance->RestartGame();
}

// What was paid for, but hasn't come yet, was saved with the island, and comes when the player takes it back.
void PlayfabManager::LeaveWithoutIsland() {
    if (!queue->IsSaved()) return OnLogout();  // something has come meanwhile
    LoginManager::Instance->LogOut(LoginType::Google);
    LeaveAccount();
    CloudCopy::Forget();
    PlayerPrefbsHelper::DeleteKey(PlayerPrefbsHelper::PURCHASE_RECORD);
    DataManager::Instance->ClearAllDataAndRestartGame();
}

}  // namespace com::brenk::merge_game
