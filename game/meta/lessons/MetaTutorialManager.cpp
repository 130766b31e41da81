/*
 * Sets up the lessons at the start unless they have been played, sends each step it is told of to
 * analytics, and lets the shopkeeper speak in the market.
 */
#include "game/meta/lessons/MetaTutorialManager.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/market/MarketView.h"
#include "game/shop/market/Shopkeeper.h"

namespace com::brenk::merge_game {

REGISTER(MetaTutorialManager)

void MetaTutorialManager::OnStarted() {
    if (!isTutorialPlayed) InitAllTutorials();
}

void MetaTutorialManager::TellOfStep(int tutorialId, int step) {
    Tell(&AnalyticsEventManager::ZovuruRizuvev_Tutorial, tutorialId, step);
}

void MetaTutorialManager::SayInMarket(const std::string& term) {
    // Without a market view the words are simply dropped.
    if (auto* market = GameplayUIManager::Find<MarketView>()) market->object.NeedBelow<Shopkeeper>().Say(term, "Talk");
}

}  // namespace com::brenk::merge_game
