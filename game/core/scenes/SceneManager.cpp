/*
 * Changes scenes in routines that wait frame by frame until a load or unload is done and then call
 * back. The wanted scene is remembered as soon as its loading begins, while `loadedScene` is set
 * only at the end of it. A restart takes another way: it opens the restart scene, and from then on
 * `LoadScene` turns every call away.
 */
#include "game/core/scenes/SceneManager.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/Loading.h"
#include "game/core/scenes/SceneLoadingView.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/views/GlobalUIManager.h"

namespace com::brenk::merge_game {

REGISTER(SceneManager)

namespace {
constexpr const char* kLastLoadedScene = "LastLoadedSceneName";
}

// Before any scene has been remembered, this is the main scene.
std::string SceneManager::CurrentScene() {
    return PlayerPrefbsHelper::GetString(kLastLoadedScene, BuildInSceneName::GAMEPLAY_SCENE);
}

void SceneManager::SetCurrentScene(const std::string& sceneName) {
    PlayerPrefbsHelper::SetString(kLastLoadedScene, sceneName);
}

void SceneManager::OnCreated() {
    Manager::OnCreated();
    buildInScene = {BuildInSceneName::GAMEPLAY_SCENE, BuildInSceneName::CUT_SCENE_SCENE, BuildInSceneName::INTRO_SCENE,
                    BuildInSceneName::RESTART_SCENE};
}

bool SceneManager::IsBuildIn(const std::string& sceneName) const { return Contains(buildInScene, sceneName); }

void SceneManager::LoadScene(const std::string& sceneName, Callback onLoaded, bool) {
    if (isRestarting) return;  // the new game opens its scene itself
    SetCurrentScene(sceneName);
    Tell(&ResourceManager::LoadAllAssets, sceneName);
    loadingBegins(sceneName);
    Start(Load(sceneName, std::move(onLoaded)));
}

Routine SceneManager::Load(std::string sceneName, Callback onLoaded) {
    // A scene that already stands isn't loaded a second time; the empty `SceneLoad` leaves nothing
    // to wait for. The built-in ones are loaded without this check.
    const bool isThere = !IsBuildIn(sceneName) && Scenes::IsLoaded(sceneName);
    const SceneLoad load = isThere ? SceneLoad() : Scenes::Load(sceneName);
    while (!load.IsDone()) co_await NextFrame();
    // The main scene is left out, since falling back from it to itself could go on without end.
    if (load.HasFailed() && sceneName != BuildInSceneName::GAMEPLAY_SCENE) {
        LoadScene(BuildInSceneName::GAMEPLAY_SCENE, onLoaded);  // rather than locking the player out
        co_return;
    }
    loadedScene = sceneName;
    onLoaded();
    loadingEnds();
}

void SceneManager::UnloadScene(const std::string& sceneName, Callback onUnloaded, bool showOverlay) {
    Start(Unload(sceneName, Uncover(std::move(onUnloaded), showOverlay), showOverlay));
}

// Wraps a callback so that the cover is lifted just before it runs; without a cover it comes back
// unchanged.
Callback SceneManager::Uncover(Callback then, bool isCovered) {
    if (!isCovered) return then;
    const auto uncover = [=] {
        GlobalUIManager::Instance->HideView<SceneLoadingView>();
        then();
    };
    return {this, uncover};
}

Routine SceneManager::Unload(std::string sceneName, Callback onUnloaded, bool showOverlay) {
    if (auto* cover = showOverlay ? GlobalUIManager::Find<SceneLoadingView>() : nullptr) {
        cover->Show();
        while (cover->HideCalled()) co_await NextFrame();  // the cover is still opening
    }
    const bool isGone = !IsBuildIn(sceneName) && !Scenes::IsLoaded(sceneName);
    const SceneLoad unload = isGone ? SceneLoad() : Scenes::Unload(sceneName);
    while (!unload.IsDone()) co_await NextFrame();
    // Unloading some other scene leaves the record of the standing one alone.
    if (loadedScene == sceneName) loadedScene.clear();
    onUnloaded();
    // Comes after the callback, so what the callback itself starts on the `CoroutineRunner` is
    // stopped as well.
    CoroutineRunner::instance().AllCoroutiesStop();
}

void SceneManager::UnloadLastLoadedScene(Callback onUnloaded, bool showOverlay) {
    // Until a load has finished there is no `loadedScene`, and the remembered name stands in.
    UnloadScene(loadedScene.empty() ? CurrentScene() : loadedScene, std::move(onUnloaded), showOverlay);
}

void SceneManager::LoadLastLoadedScene(Callback onLoaded, bool) { LoadScene(CurrentScene(), std::move(onLoaded)); }

void SceneManager::UnloadAndLoadScene(const std::string& toUnload, const std::string& toLoad, Callback onLoaded,
                                      bool showOverlay) {
    // The cover is lifted only after loading, so it hides the gap between the two scenes. That is
    // why this calls `Unload` directly: `UnloadScene` would lift it in between.
    const auto load = [=, this] { LoadScene(toLoad, Uncover(onLoaded, showOverlay)); };
    Start(Unload(toUnload, {this, load}, showOverlay));
}

void SceneManager::RestartGame() {
    PlayerPrefbsHelper::OnRestart();  // again where a new start is under way: progress may have been wiped since
    // `exchange` gives back the old value: the first call gets false and goes on, a second gets
    // true and leaves, so the restart scene is loaded once.
    if (std::exchange(isRestarting, true)) return;
    Scenes::Load(BuildInSceneName::RESTART_SCENE);
}

}  // namespace com::brenk::merge_game
