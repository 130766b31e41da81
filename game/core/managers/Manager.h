#pragma once

#include "game/Game.h"
#include "game/core/managers/ManagerInstanceLoader.h"

namespace com::brenk::merge_game {

// A long-lived coordinator, of which a scene holds one. The first copy becomes `Instance`; a later one removes itself.
//
// Always there, so `DataManager::Instance->...` needs no question: TimeManager, DataManager, SceneManager,
// EventSystemHelper, GlobalUIManager, SoundManager, AddressableManager and ResourceManager. The boot scene holds them
// and waits for them. On a board there are also those of content/board/AnyBoard.json, the AreaManager and the
// GameplayUIManager. All others are told by `Tell` and asked by `Ask`, and so are all in an `OnDestroyed`.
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

// Tells a manager something, if there is one:
//   Tell(&StoryManager::StartStory, areaUnlockStory.Get(areaId));
template <class T, class Result, class... Args>
void Tell(Result (T::*operation)(Args...), std::type_identity_t<Args>... args) {
    if (T* there = T::Instance.Get()) (there->*operation)(std::forward<Args>(args)...);
}

// Asks a manager something. One that isn't there answers with false, 0 or whatever is empty.
template <class T, class Answer, class... Args>
Answer Ask(Answer (T::*question)(Args...), std::type_identity_t<Args>... args) {
    T* there = T::Instance.Get();
    return there ? (there->*question)(std::forward<Args>(args)...) : Answer();
}
template <class T, class Answer, class... Args>
Answer Ask(Answer (T::*question)(Args...) const, std::type_identity_t<Args>... args) {
    const T* there = T::Instance.Get();
    return there ? (there->*question)(std::forward<Args>(args)...) : Answer();
}

}  // namespace com::brenk::merge_game
