#include "game/core/scenes/RestartManager.h"

#include "game/core/scenes/SceneManager.h"
#include "game/core/ui/EventSystemHelper.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(RestartManager)

void RestartManager::OnCreated() { Start(Restart()); }

// The scene that was played goes first, whatever it is: a boot that was cut short may have opened another one than is
// remembered now. The boot scene, with the managers of the whole game, goes last.
Routine RestartManager::Restart() {
    BaseView::ResetViews();
    for (const std::string& scene : Scenes::Names()) {
        if (scene == Scenes::Boot() || scene == BuildInSceneName::RESTART_SCENE) continue;
        bool isUnloaded = false;
        SceneManager::Instance->UnloadScene(scene, {this, [&isUnloaded] { isUnloaded = true; }});
        while (!isUnloaded) co_await NextFrame();
        co_await NextFrame();  // the waits of the old game end now
    }
    const SceneLoad oldBoot = Scenes::Unload(Scenes::Boot());
    while (!oldBoot.IsDone()) co_await NextFrame();

    // What outlives the scenes begins anew as well.
    Template::Forget();
    GameplayUIManager::SetStopUIInteraction(false);
    EventSystemHelper::SetIntractable(true);

    const SceneLoad newBoot = Scenes::Load(Scenes::Boot());
    while (!newBoot.IsDone()) co_await NextFrame();
    Scenes::Unload(BuildInSceneName::RESTART_SCENE);
}

}  // namespace com::brenk::merge_game
