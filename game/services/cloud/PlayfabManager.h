#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/realm/CellConfig.h"

namespace com::brenk::merge_game {

// Keeps a copy of the player's progress in the cloud, key by key.
class PlayfabManager : public Manager<PlayfabManager> {
public:
    void SaveData(const std::string& key, const std::string& json);
    // Under as many keys as it takes.
    void SaveBubbleData(const std::string& keyPrefix, const std::vector<FieldMap>& bubbles);

    // All there is. What waited to be compared with the cloud's copy is settled by that.
    void SaveTutorialDataToPlayfab();
    void ForceSaveLocalDataToServer();              // at once
    void SetNullDataToPlayfab(Callback onDeleted);  // forgets the player

    FIELDS_OF(Manager<PlayfabManager>)
};

}  // namespace com::brenk::merge_game
