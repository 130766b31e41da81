#pragma once

#include "game/core/managers/Hook.h"
#include "game/core/managers/Manager.h"
#include "game/core/scenes/BuildInSceneName.h"

namespace com::brenk::merge_game {

// Whether the running scene is still being started, one thing after another.
inline Hook<bool()> isSceneStarting;

// Loads and unloads the one gameplay scene beside the boot scene, and remembers it for the next start.
class SceneManager : public Manager<SceneManager> {
public:
    static std::string CurrentScene();
    static void SetCurrentScene(const std::string& sceneName);

    void LoadScene(const std::string& sceneName, Callback onLoaded = {}, bool showOverlay = false);
    // After `onUnloaded`, all waits of the `CoroutineRunner` are over.
    void UnloadScene(const std::string& sceneName, Callback onUnloaded = {}, bool showOverlay = false);
    void UnloadLastLoadedScene(Callback onUnloaded = {}, bool showOverlay = false);
    void LoadLastLoadedScene(Callback onLoaded = {}, bool showOverlay = false);
    void UnloadAndLoadScene(const std::string& toUnload, const std::string& toLoad, Callback onLoaded = {},
                            bool showOverlay = false);
    void RestartGame();  // the whole game from the beginning, without leaving the program
    bool IsRestarting() const { return isRestarting; }

    void OnCreated() override;

    FIELDS_OF(Manager<SceneManager>)

private:
    Routine Load(std::string sceneName, Callback onLoaded);
    Routine Unload(std::string sceneName, Callback onUnloaded, bool showOverlay);
    Callback Uncover(Callback then, bool isCovered);  // lifts the loading view first
    bool IsBuildIn(const std::string& sceneName) const;

    std::vector<std::string> buildInScene;
    std::string loadedScene;  // the one that really stands, whatever is remembered
    bool isRestarting = false;
};

}  // namespace com::brenk::merge_game
