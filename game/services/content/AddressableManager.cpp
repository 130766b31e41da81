/*
 * Finds out which content keys a scene needs, and brings what is missing onto the device before
 * the game goes on. The start is a chain of callbacks: first the mapping is fetched and loaded,
 * since it names everything else, then the keys of the current scene are gathered, measured and
 * downloaded one by one. A failure on the way leads to a retry from the top of the chain. The
 * loaded mapping is shared state: the key lookups read it, so they may run only once it is there.
 */
#include "game/services/content/AddressableManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "game/services/network/InternetManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "outside/Bundles.h"

namespace com::brenk::merge_game {

using outside::Bundles;
using outside::Outcome;

REGISTER(AddressableManager)

namespace {
// The constant is there only so that the call is made while globals are set up; the keys
// themselves are looked up when somebody asks for a scene.
const bool kKnowsContent = contentOfScene.Is([](auto& scene) { return Ask(&AddressableManager::KeysOf, scene); });
}

std::vector<std::string> RemoteData::GetRemoteAssetKey() const {
    std::vector<std::string> named = remoteAssetKeys, keys;
    if (Ask(&AddressableManager::IsDownloadAfterKey)) Append(named, afterDownloadKey);
    for (const std::string& key : named) {
        if (!key.ends_with("/*")) {
            keys.push_back(key);
            continue;
        }
        const size_t folder = key.size() - 1;
        for (const std::string& file : Content::List(key.substr(0, folder - 1)))
            if (file.find('/', folder) == file.npos) keys.push_back(file);
    }
    return keys;
}

// A scene without an entry of its own gets that of the gameplay scene. The empty fallback is
// static because a reference to it is returned.
const RemoteData& RemoteDataMapping::GetRemoteData(const std::string& sceneName) const {
    static const RemoteData kNothing;
    const auto& named = remoteDataMapping.Get(sceneName);
    const auto& used = named ? named : remoteDataMapping.Get(BuildInSceneName::GAMEPLAY_SCENE);
    return used ? *used : kNothing;
}

void AddressableManager::OnCreated() {
    Manager::OnCreated();
    addressRemoteConfig = FirebaseRemoteConfig::GetRemoteData("AddressableConfig", addressRemoteConfig);
}

bool AddressableManager::IsDownloadAfterKey() const {
    return DataManager::Level().Value() >= addressRemoteConfig.levelToDownloadBundle;
}

// --- The start: the game goes on once all is there that the scene to play needs ---

void AddressableManager::OnStarted() { InternetManager::WhenThere({this, &AddressableManager::CheckForUpdate}); }

void AddressableManager::CheckForUpdate() {
    const Callback goOn{this, &AddressableManager::CheckForCommonPrefabAndData};
    // An unknown size arrives as 0 bytes and goes on as well: loading the mapping then shows
    // whether there is one to work with.
    const auto take = [=, this](bool, int64_t bytes) {
        if (bytes <= 0) return goOn();
        DownloadBundleDate(REMOTE_DATA_MAPPING, goOn, {this, &AddressableManager::OnFailedToDownload});
    };
    AskWhatIsMissing({REMOTE_DATA_MAPPING}, {this, take});
}

void AddressableManager::CheckForCommonPrefabAndData() {
    LoadAssetAsync<RemoteDataMapping>(REMOTE_DATA_MAPPING, {this, &AddressableManager::AddItemIdToLoadOrDownLoad});
}

void AddressableManager::AddItemIdToLoadOrDownLoad(std::shared_ptr<RemoteDataMapping> mapping) {
    if (!mapping) return OnFailedToDownload();
    // Has to come before `KeysOf`, which reads the mapping.
    remoteData = std::move(mapping);
    auto keys = otherBundles;
    Append(keys, KeysOf(SceneManager::CurrentScene()));
    const Callback done{this, [this] { OnLoadingDone(); }}, failed{this, &AddressableManager::OnFailedToDownload};
    const auto take = [=, this](bool isKnown, int64_t bytes) {
        if (!isKnown) return failed();
        if (bytes <= 0) return done();
        DownloadBundleData(keys, bytes, done, failed);
    };
    AskWhatIsMissing(keys, {this, take});
}

void AddressableManager::OnFailedToDownload() {
    InternetManager::AskToRetry({this, &AddressableManager::CheckForUpdate});
}

// The server's answer and a timer may both call `take`, and whichever is first counts. With all
// files there and a silent server, `then` gets true and 0 after half a second; if the server
// reports 2000 bytes sooner, `then` gets those, and the timer's call does nothing. With a file
// missing no timer is set, and a refusal is passed on as false.
void AddressableManager::AskWhatIsMissing(const std::vector<std::string>& keys, CallbackWith<bool, int64_t> then) {
    constexpr float kPatience = 0.5f;
    const bool areThere =
        std::ranges::all_of(keys, [](const std::string& key) { return Content::Has(ContentFileOf(key)); });
    // Shared, because each copy of `take` must see the same flag.
    const auto isAnswered = std::make_shared<bool>(false);
    const auto take = [=](bool isKnown, int64_t bytes) {
        if (!std::exchange(*isAnswered, true)) then(isKnown || areThere, bytes);
    };
    GetDownloadSize(keys, {this, take});
    if (areThere) Delay(kPatience, {this, [=] { take(false, 0); }});
}

// --- Downloads, one after another ---

void AddressableManager::GetDownloadSize(const std::vector<std::string>& keys, CallbackWith<bool, int64_t> then) {
    // A failure is passed on with 0 bytes, so callers that tell it from "nothing missing" must
    // look at the flag.
    const auto take = [=](const Outcome& outcome, int64_t bytes) { then(bool(outcome), outcome ? bytes : 0); };
    Bundles::Get().MissingBytes(keys, {Instance.Get(), take});
}

void AddressableManager::DownloadBundleData(std::vector<std::string> keys, int64_t totalBytes, Callback onSuccess,
                                            Callback onFailed) {
    // Every step of the run reads this list by index, so it must stay unchanged until the run has
    // ended.
    bundleNeedToDownload = std::move(keys);
    if (auto* loading = GlobalUIManager::Find<LoadingView>()) loading->Show();
    DownloadOtherBundles(0, totalBytes, std::move(onSuccess), std::move(onFailed));
}

// Each key counts as an equal share of the whole.
void AddressableManager::DownloadOtherBundles(size_t index, int64_t size, Callback onSuccess, Callback onFailed) {
    if (index >= bundleNeedToDownload.size()) return onSuccess();
    // With four keys and 200 bytes in all, index 1 shows a quarter and 50 bytes, whatever the
    // first key really weighed.
    const float done = float(index) / float(bundleNeedToDownload.size());
    if (auto* loading = GlobalUIManager::Find<LoadingView>())
        loading->SetDownloadingBar(done, done * float(size), size);
    const std::string& key = bundleNeedToDownload[index];
    const Callback next{this, [=, this] { DownloadOtherBundles(index + 1, size, onSuccess, onFailed); }};
    // Each key is measured again on its own, so one that is already there is passed over without a
    // download. The first failure ends the run, and the keys after it aren't tried. The lambda
    // holds its own copy of the key.
    const auto take = [=, this](bool isKnown, int64_t bytes) {
        if (!isKnown) return onFailed();
        if (bytes <= 0) return next();
        DownloadBundleDate(key, next, onFailed);
    };
    GetDownloadSize({key}, {this, take});
}

void AddressableManager::DownloadBundleDate(const std::string& key, Callback success, Callback failed) {
    const auto take = [=](const Outcome& outcome) { outcome ? success() : failed(); };
    Bundles::Get().Download(key, {this, take});
}

// --- What is there ---

std::vector<std::string> AddressableManager::KeysOf(const std::string& scene) const {
    auto keys = remoteData->GetRemoteData(scene).GetRemoteAssetKey();
    Append(keys, GetSeasonalEventIds());
    return keys;
}

// Events that the mapping doesn't know add nothing. The keys of the others go through the same
// folder and level rules as those of a scene.
std::vector<std::string> AddressableManager::GetSeasonalEventIds() const {
    std::vector<std::string> keys;
    for (const std::string& eventId : DataManager::Instance->GetSeasonalEventItemIds())
        if (const auto event = remoteData->seasonalEventMapping.Get(eventId)) Append(keys, event->GetRemoteAssetKey());
    return keys;
}

}  // namespace com::brenk::merge_game
