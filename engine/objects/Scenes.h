#pragma once

#include <string>
#include <vector>

#include "engine/objects/Component.h"

namespace engine {

// A load or an unload under way. Poll it once a frame: `co_await Until([=] { return load.IsDone(); })`.
class SceneLoad {
public:
    bool IsDone() const;
    bool HasFailed() const;

private:
    friend class Scenes;
    struct State;
    std::shared_ptr<State> state;
};

// The scenes that are loaded: the boot scene, which stays until the game restarts, and as a rule one other beside it.
class Scenes {
public:
    // Takes several frames. `done` is called after the scene's first activation, and never when its file is missing:
    // then there is only a failed `SceneLoad` and an error line.
    static SceneLoad Load(std::string_view name, Callback done = {});
    static SceneLoad Unload(std::string_view name, Callback done = {});
    static bool IsLoaded(std::string_view name);
    static std::vector<std::string> Names();

    // Objects made without a parent belong to the boot scene; it is the first one loaded.
    static GameObject& BootRoot();
    static void SetBoot(std::string name);
    static const std::string& Boot();

    // Loads a scene inside the call: the first one, and those of tests.
    static GameObject& Open(const std::string& name);

    static GameObject* Find(std::string_view path);  // among all loaded scenes: "GamePlay/Sea"
    template <class T> static std::vector<T*> All() { return detail::OfClass<T>(Components()); }  // inactive ones too
    template <class T> static T* First() {
        auto all = All<T>();
        return all.empty() ? nullptr : all.front();
    }

    static bool IsBusy();  // something is being loaded or unloaded
    static void Step();    // called once a frame

    // Ends everything, the last scene first. Every object gets its destroyed step.
    static void UnloadAll();

private:
    static SceneLoad Begin(std::string_view name, Callback done, bool isUnload);
    static std::vector<std::shared_ptr<SceneLoad::State>>& UnderWay();
    static std::vector<Component*> Components();
};

}  // namespace engine
