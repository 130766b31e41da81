#include "game/services/performance/PerformanceManager.h"

namespace com::brenk::merge_game {

void PerformanceManager::LoadAssert(const std::string&) { NotBuiltYet("PerformanceManager::LoadAssert"); }

void PerformanceManager::LoadScene(const std::string&) { NotBuiltYet("PerformanceManager::LoadScene"); }

void PerformanceManager::CleanupLoadingScreen() { NotBuiltYet("PerformanceManager::CleanupLoadingScreen"); }

}  // namespace com::brenk::merge_game
