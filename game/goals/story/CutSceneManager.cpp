/*
 * Runs the opening film and then loads the main game. OnStarted launches Play, which warms up the
 * pictures, lifts the loading curtain, plays the film to its end and moves on. Meanwhile the
 * player's presses resume the director or skip, and both ways out meet in LoadGamePlayScene.
 */
#include "game/goals/story/CutSceneManager.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/goals/story/PlayableDirector.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(CutSceneManager)

void CutSceneManager::OnStarted() {
    Tell(&AnalyticsEventManager::LogEvent_Cinematic_Step, step);
    Start(Play());
}

Routine CutSceneManager::Play() {
    co_await Rehearse();
    const Ref<LoadingView> curtain = ResourceManager::Instance->GetLoadingView();
    if (curtain) curtain->Hide();
    while (curtain && curtain->IsActive()) co_await NextFrame();

    playableDirector->Play();
    while (playableDirector->IsPlaying()) co_await NextFrame();
    // The end of the film stays in view for a moment before the scene changes.
    co_await Seconds(3);
    Tell(&AnalyticsEventManager::LogEvent_Cinematic_Step, ++step);
    LoadGamePlayScene();
}

// What is drawn for the first time takes a moment, which would be felt amid the film. So all of it is shown once behind
// the curtain, too pale to be seen.
Routine CutSceneManager::Rehearse() {
    constexpr float kPale = 0.05f;
    constexpr size_t kInOneFrame = 6;
    std::vector<Ref<Group>> hidden;
    for (Group* group : playableDirector->object.GetAllBelow<Group>())
        if (group->alpha == 0) hidden.push_back(group);
    // Spread over frames to avoid one long hitch. The wait comes after indices 0, 6, 12 and so on,
    // so 14 groups appear as 1, 6, 6 and 1.
    for (size_t i = 0; i < hidden.size(); ++i) {
        hidden[i]->alpha = kPale;
        if (i % kInOneFrame == 0) co_await NextFrame();
    }
    // Gives the last batch a frame to be drawn before all are hidden again.
    co_await NextFrame();
    for (const auto& group : hidden) group->alpha = 0;
}

void CutSceneManager::ResumeTimeLine() {
    // Presses within three seconds of an accepted one are ignored, so a double tap doesn't also
    // hurry the next shot.
    if (coolDown.IsRunning()) return;
    coolDown.StartOnce(CoolDown());
    playableDirector->Resume();
    // The second accepted press takes the skip button away.
    if (++step == 2) SkipButton->SetActive(false);
    Tell(&AnalyticsEventManager::LogEvent_Cinematic_Step, step);
}

Routine CutSceneManager::CoolDown() { co_await RealSeconds(3); }

void CutSceneManager::OnSkipButton() {
    Tell(&AnalyticsEventManager::LogEvent_Cinematic_Skip, step);
    LoadGamePlayScene();
}

void CutSceneManager::LoadGamePlayScene() {
    // Play keeps running after a skip and may arrive here too, so only the first call loads the
    // scene.
    if (std::exchange(isOver, true)) return;
    DataManager::Instance->SetCutScenePlayed(true);
    SceneManager::Instance->UnloadAndLoadScene(BuildInSceneName::CUT_SCENE_SCENE, BuildInSceneName::GAMEPLAY_SCENE, {},
                                               true);
}

}  // namespace com::brenk::merge_game
