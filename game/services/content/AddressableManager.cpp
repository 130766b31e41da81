#include "game/services/content/AddressableManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/scenes/BuildInSceneName.h"

namespace com::brenk::merge_game {

REGISTER(AddressableManager)

std::vector<std::string> RemoteData::GetRemoteAssetKey() const {
    std::vector<std::string> keys;
    for (const auto* some : {&remoteAssetKeys, &afterDownloadKey})
        for (const std::string& key : *some) {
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

const RemoteData& RemoteDataMapping::GetRemoteData(const std::string& sceneName) const {
    static const RemoteData kNothing;
    const auto& named = remoteDataMapping.Get(sceneName);
    const auto& used = named ? named : remoteDataMapping.Get(BuildInSceneName::GAMEPLAY_SCENE);
    return used ? *used : kNothing;
}

void AddressableManager::OnCreated() {
    Manager::OnCreated();
    LoadAssetAsync<RemoteDataMapping>(REMOTE_DATA_MAPPING, {this, &AddressableManager::KeepMapping});
}

void AddressableManager::KeepMapping(std::shared_ptr<RemoteDataMapping> mapping) {
    remoteData = mapping ? mapping : std::make_shared<RemoteDataMapping>();
    OnLoadingDone();
}

// A key is a content file, a scene, or one of the assets.
std::string AddressableManager::FileOf(const std::string& key) {
    for (const char* folder : {"", "scenes/"})
        if (Content::Has(folder + key)) return folder + key;
    return key.find('/') == key.npos ? "assets/" + key : key;
}

SceneLoad AddressableManager::LoadScene(const std::string& sceneName, Callback onSceneLoadDone) {
    return Scenes::IsLoaded(sceneName) ? SceneLoad() : Scenes::Load(sceneName, std::move(onSceneLoadDone));
}

SceneLoad AddressableManager::UnloadScene(const std::string& sceneName, Callback onSceneUnloadingDone) {
    return Scenes::IsLoaded(sceneName) ? Scenes::Unload(sceneName, std::move(onSceneUnloadingDone)) : SceneLoad();
}

void AddressableManager::GetDownloadSize(const std::vector<std::string>& keys, CallbackWith<bool, int64_t> then) {
    const bool isAllThere = std::ranges::all_of(keys, [](auto& key) { return Content::Has(FileOf(key)); });
    AnswerLater({Instance.Get(), [=] { then(isAllThere, 0); }});
}

void AddressableManager::DownloadBundleData(const std::vector<std::string>&, int64_t, Callback, Callback onFailed) {
    NotBuiltYet("AddressableManager::DownloadBundleData");
    onFailed();
}

std::vector<std::string> AddressableManager::GetSeasonalEventIds() const {
    std::vector<std::string> keys;
    for (const std::string& eventId : DataManager::Instance->GetSeasonalEventItemIds())
        if (const auto event = remoteData->seasonalEventMapping.Get(eventId)) Append(keys, event->GetRemoteAssetKey());
    return keys;
}

}  // namespace com::brenk::merge_game
