#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The content that one scene or seasonal event needs, by keys. "items/*" stands for all files right in that folder.
struct RemoteData {
    std::vector<std::string> remoteAssetKeys;
    std::vector<std::string> afterDownloadKey;  // only for players who have come far enough

    std::vector<std::string> GetRemoteAssetKey() const;

    FIELDS(remoteAssetKeys, afterDownloadKey)
};

// Which content each scene and each seasonal event needs.
struct RemoteDataMapping {
    OrderedMap<std::string, std::shared_ptr<RemoteData>> remoteDataMapping;
    OrderedMap<std::string, std::shared_ptr<RemoteData>> seasonalEventMapping;

    // A scene without an entry needs what the main game needs.
    const RemoteData& GetRemoteData(const std::string& sceneName) const;

    FIELDS(remoteDataMapping, seasonalEventMapping)
};

}  // namespace com::brenk::merge_game
