/*
 * Keeps a manager's ready flag: `auto_` sets it at creation, `Manual` clears it in
 * `OnLoadingStart` and sets it in `OnLoadingDone`.
 */
#include "game/core/managers/ManagerInstanceLoader.h"

namespace com::brenk::merge_game {

REGISTER(ManagerInstanceLoader)

void ManagerInstanceLoader::OnCreated() {
    if (loadingType == LoadingType::auto_) loaded = true;
}

void ManagerInstanceLoader::OnLoadingStart() {
    if (loadingType == LoadingType::Manual) loaded = false;
}

void ManagerInstanceLoader::OnLoadingDone() {
    if (loadingType == LoadingType::Manual) loaded = true;
}

}  // namespace com::brenk::merge_game
