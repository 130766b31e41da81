#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Keeps things of the other island until they are needed.
class MetaStorageManager : public Manager<MetaStorageManager> {
public:
    bool IsStorageViewActive() const;
    bool IsvalidItemToPutInStorage(int itemId) const;

    // Told whether it is open.
    void RegisterOnStorageOpenClose(CallbackWith<bool> callback);
    void DeregisterOnStorageOpenClose(const CallbackWith<bool>& callback);

    FIELDS_OF(Manager<MetaStorageManager>)
};

}  // namespace com::brenk::merge_game
