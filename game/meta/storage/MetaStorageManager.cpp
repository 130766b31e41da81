#include "game/meta/storage/MetaStorageManager.h"

namespace com::brenk::merge_game {

bool MetaStorageManager::IsStorageViewActive() const {
    return NotBuiltYet("MetaStorageManager::IsStorageViewActive"), false;
}

bool MetaStorageManager::IsvalidItemToPutInStorage(int) const {
    return NotBuiltYet("MetaStorageManager::IsvalidItemToPutInStorage"), false;
}

void MetaStorageManager::RegisterOnStorageOpenClose(CallbackWith<bool>) {
    NotBuiltYet("MetaStorageManager::RegisterOnStorageOpenClose");
}

void MetaStorageManager::DeregisterOnStorageOpenClose(const CallbackWith<bool>&) {
    NotBuiltYet("MetaStorageManager::DeregisterOnStorageOpenClose");
}

}  // namespace com::brenk::merge_game
