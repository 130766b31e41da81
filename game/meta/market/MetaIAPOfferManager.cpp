/*
 * Puts the button of one offer on the screen and passes purchases on to analytics. Outside the
 * lessons the button comes at the start; during them it comes some seconds after the last one, and
 * the offer is then also shown.
 */
#include "game/meta/market/MetaIAPOfferManager.h"

#include "game/core/views/Greetings.h"
#include "game/core/views/Lessons.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/purchases/IAPManager.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaIAPOfferManager)

void MetaIAPOfferManager::OnStarted() {
    // Registered before the lesson check, so purchases are reported on both paths.
    Tell(&IAPManager::RegisterOnPurchase,
         {this, [](const std::string& product) { Tell(&AnalyticsEventManager::ZovuruRizuvev_IAP, product); }});
    if (!isInLesson()) return Tell(&IAPOfferManager::AddButton, offerId);
    Tell(&TutorialManager::RegisterOnTutorialComplete, {this, &MetaIAPOfferManager::OnLessonOver});
}

void MetaIAPOfferManager::OnLessonOver(int lesson) {
    constexpr float kSecondsToLookAround = 8;
    // Other lessons change nothing; when `lastLesson` ends, the offer starts 8 seconds later.
    if (lesson == lastLesson) Delay(kSecondsToLookAround, {this, &MetaIAPOfferManager::StartMetaStarterOffer});
}

void MetaIAPOfferManager::StartMetaStarterOffer() {
    Tell(&IAPOfferManager::AddButton, offerId);
    Tell(&Greetings::Add, {this, [this] { Tell(&IAPOfferManager::ShowIAPOffer, offerId, {}); }});
}

}  // namespace com::brenk::merge_game
