#include "game/services/performance/PerformanceManager.h"

#include "game/core/scenes/Loading.h"
#include "game/core/scenes/SceneManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "outside/Reports.h"

namespace com::brenk::merge_game {

REGISTER(PerformanceManager)

namespace {

constexpr int kNoticed = 16;  // milliseconds: what is there within a frame isn't worth a report

// The scenes as the service counts them: all others are one with the boot scene.
int NumberOf(const std::string& scene) {
    if (scene == BuildInSceneName::GAMEPLAY_SCENE) return 2;
    return scene == BuildInSceneName::RESTART_SCENE ? 3 : 1;
}

const bool kMeasures = loadingBegins.Is([](const std::string& name) { Tell(&PerformanceManager::LoadAssert, name); }) &&
                       loadingEnds.Is([] { Tell(&PerformanceManager::CleanupLoadingScreen); });

}  // namespace

void PerformanceManager::LoadAssert(const std::string& assetName) {
    load = {assetName, SceneManager::CurrentScene(), Clock::Now()};
}

void PerformanceManager::CleanupLoadingScreen() {
    const auto done = std::exchange(load, {});
    if (!done || !FirebaseRemoteConfig::IsFeatureEnable("IsEnablePerformanceManager")) return;
    const int milliseconds = int((Clock::Now() - done->since).TotalSeconds() * 1000);
    if (milliseconds < kNoticed) return;
    outside::Reports::Get().Write(outside::Reports::Service::Loading, done->what,
                                  {{"scene", Text(NumberOf(done->scene))}, {"milliseconds", Text(milliseconds)}});
}

}  // namespace com::brenk::merge_game
