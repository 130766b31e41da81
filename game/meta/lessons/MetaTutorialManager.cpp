#include "game/meta/lessons/MetaTutorialManager.h"

#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaTutorialManager)

void MetaTutorialManager::OnStarted() {
    if (!isTutorialPlayed) InitAllTutorials();
}

void MetaTutorialManager::TellOfStep(int tutorialId, int step) {
    Tell(&AnalyticsEventManager::ZovuruRizuvev_Tutorial, tutorialId, step);
}

}  // namespace com::brenk::merge_game
