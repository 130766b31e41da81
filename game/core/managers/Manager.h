#pragma once

#include "game/Game.h"
#include "game/core/managers/ManagerInstanceLoader.h"

namespace com::brenk::merge_game {

// A long-lived coordinator, of which a scene holds one. The first copy becomes `Instance`; a later one removes itself.
template <class T> class Manager : public Component {
public:
    static inline Ref<T> Instance;

    void OnCreated() override {
        managerInstanceLoader = object.Get<ManagerInstanceLoader>();
        OnLoadingStart();
        if (Instance)
            object.Destroy();
        else
            Instance = static_cast<T*>(this);
    }

    void OnDestroyed() override {
        if (Instance == static_cast<T*>(this)) Instance = nullptr;
    }

    bool IsLoaded() const { return !managerInstanceLoader || managerInstanceLoader->loaded; }

    void OnLoadingStart() {
        if (managerInstanceLoader) managerInstanceLoader->OnLoadingStart();
    }

    // A manager with a manual loader calls this when its own start-up work is finished.
    void OnLoadingDone() {
        if (managerInstanceLoader) managerInstanceLoader->OnLoadingDone();
    }

    FIELDS_OF(Component)

private:
    Ref<ManagerInstanceLoader> managerInstanceLoader;
};

template <class T> using SerializedManager = Manager<T>;

}  // namespace com::brenk::merge_game
