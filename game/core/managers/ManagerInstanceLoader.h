#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

enum class LoadingType { auto_, Manual };

// Tells whether the manager on the same object is ready.
class ManagerInstanceLoader : public Component {
public:
    LoadingType loadingType = LoadingType::auto_;
    bool loaded = false;

    void OnCreated() override;
    void OnLoadingStart();
    void OnLoadingDone();

    FIELDS_OF(Component, loadingType)
};

}  // namespace com::brenk::merge_game
