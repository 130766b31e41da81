#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/content/RemoteData.h"

namespace com::brenk::merge_game {

// Loads content by its key. All of it is packaged with the game so far, so nothing needs to be downloaded.
class AddressableManager : public Manager<AddressableManager> {
public:
    // Calls back in a later frame with the asset; with none when there is no such asset.
    template <class Asset>
    static void LoadAssetAsync(const std::string& key, CallbackWith<std::shared_ptr<Asset>> then) {
        if (!Instance) return;
        AnswerLater({Instance.Get(), [=] { then(Content::Load<Asset>(FileOf(key))); }});
    }

    // A scene that is loaded already, or that isn't, does nothing and never calls back; what is returned is done then.
    static SceneLoad LoadScene(const std::string& sceneName, Callback onSceneLoadDone = {});
    static SceneLoad UnloadScene(const std::string& sceneName, Callback onSceneUnloadingDone = {});

    // Calls back with whether all of it can be had, and how many bytes of it aren't on the device yet.
    static void GetDownloadSize(const std::vector<std::string>& keys, CallbackWith<bool, int64_t> then);

    // Brings it onto the device, behind the loading view.
    void DownloadBundleData(const std::vector<std::string>& keys, int64_t totalBytes, Callback onSuccess,
                            Callback onFailed);

    // The keys of all seasonal events that the player has played.
    std::vector<std::string> GetSeasonalEventIds() const;
    const RemoteDataMapping& RemoteData() const { return *remoteData; }

    void OnCreated() override;

    FIELDS_OF(Manager<AddressableManager>)

private:
    static constexpr const char* REMOTE_DATA_MAPPING = "RemoteDataMapping";

    static std::string FileOf(const std::string& key);
    void KeepMapping(std::shared_ptr<RemoteDataMapping> mapping);

    std::shared_ptr<RemoteDataMapping> remoteData;
};

}  // namespace com::brenk::merge_game
