#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/scenes/Loading.h"
#include "game/services/content/RemoteData.h"

namespace com::brenk::merge_game {

// From which level of the player on the content for those who have come far is needed.
struct AddressableRemoteConfig {
    int levelToDownloadBundle = 0;
    FIELDS(levelToDownloadBundle)
};

// Loads content by its key. What didn't come with the game is brought onto the device first: at the start all that the
// scene to play needs, and later what a journey needs.
class AddressableManager : public Manager<AddressableManager> {
public:
    // Calls back in a later frame with the asset; with none when there is no such asset.
    template <class Asset>
    static void LoadAssetAsync(const std::string& key, CallbackWith<std::shared_ptr<Asset>> then) {
        if (!Instance) return;
        AnswerLater({Instance.Get(), [=] { then(LoadAsset<Asset>(key)); }});
    }
    // The same at once, for what is on the device.
    template <class Asset> static std::shared_ptr<Asset> LoadAsset(const std::string& key) {
        return Content::Load<Asset>(ContentFileOf(key));
    }

    // Calls back with true, and how many bytes of these keys aren't on the device yet; with false when nobody knows.
    static void GetDownloadSize(const std::vector<std::string>& keys, CallbackWith<bool, int64_t> then);

    // The same, but a player who has all of it on the device needs no server: one that refuses or is silent has nothing
    // new for him.
    void AskWhatIsMissing(const std::vector<std::string>& keys, CallbackWith<bool, int64_t> then);

    // Brings content onto the device, one key after another, behind the loading view, which stays.
    void DownloadBundleData(std::vector<std::string> keys, int64_t totalBytes, Callback onSuccess, Callback onFailed);
    bool IsDownloadAfterKey() const;  // whether the player needs what is for those who have come far

    // All that a scene needs, and what the player has of past seasons.
    std::vector<std::string> KeysOf(const std::string& scene) const;

    // The keys of all seasonal events that the player has played.
    std::vector<std::string> GetSeasonalEventIds() const;
    const RemoteDataMapping& RemoteData() const { return *remoteData; }

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<AddressableManager>, otherBundles, addressRemoteConfig)

private:
    static constexpr const char* REMOTE_DATA_MAPPING = "RemoteDataMapping";

    // At the start, in this order.
    void CheckForUpdate();
    void CheckForCommonPrefabAndData();
    void AddItemIdToLoadOrDownLoad(std::shared_ptr<RemoteDataMapping> mapping);
    void OnFailedToDownload();

    void DownloadOtherBundles(size_t index, int64_t size, Callback onSuccess, Callback onFailed);
    void DownloadBundleDate(const std::string& key, Callback success, Callback failed);

    std::vector<std::string> otherBundles;  // that every start needs
    AddressableRemoteConfig addressRemoteConfig;
    std::shared_ptr<RemoteDataMapping> remoteData;
    std::vector<std::string> bundleNeedToDownload;
};

}  // namespace com::brenk::merge_game
