#include "game/core/realm/GuestRealm.h"

#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

REGISTER(GuestRealm)

void GuestRealm::OnCreated() {
    visit.emplace(*this);
    LoadPlayerData(record);
    OwnEnergy().Init();  // the game may have begun here: then the main island's hasn't grown yet
    if (xP) xP->Init(), xP->level->Init();
}

void GuestRealm::OnDestroyed() {
    if (energy) energy->OnDestroyed();
    if (xP) xP->OnDestroyed(), xP->level->OnDestroyed();
}

CurrencyTimeBase& GuestRealm::OwnEnergy() { return energy ? *energy : DataManager::Energy(); }

}  // namespace com::brenk::merge_game
