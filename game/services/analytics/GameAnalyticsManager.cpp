/*
 * Passes design texts and rewarded films on to two separate report services, Design and Ads,
 * without any test of its own; the developer check lies with AnalyticsEventManager.
 */
#include "game/services/analytics/GameAnalyticsManager.h"

#include "game/services/network/InternetManager.h"
#include "outside/Reports.h"

namespace com::brenk::merge_game {

REGISTER(GameAnalyticsManager)

void GameAnalyticsManager::OnCreated() {
    Manager::OnCreated();
    // OnLoadingDone isn't called directly but handed to InternetManager, which decides when it
    // runs.
    InternetManager::WhenThere({this, [this] { OnLoadingDone(); }});
}

void GameAnalyticsManager::LogDesignEvent(const std::string& text) {
    outside::Reports::Get().Write(outside::Reports::Service::Design, text);
}

void GameAnalyticsManager::LogAdEvent(const std::string& placement) {
    outside::Reports::Get().Write(outside::Reports::Service::Ads, "RewardReceived",
                                  {{"type", "RewardedVideo"}, {"placement", placement}});
}

}  // namespace com::brenk::merge_game
