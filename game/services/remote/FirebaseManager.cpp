/*
 * Waits for the internet, then starts the services one by one in a routine that ends with
 * `OnLoadingDone`.
 */
#include "game/services/remote/FirebaseManager.h"

#include "game/services/network/InternetManager.h"

namespace com::brenk::merge_game {

REGISTER(FirebaseManager)

void FirebaseManager::OnStarted() { InternetManager::WhenThere({this, &FirebaseManager::OnInternetCheckFinish}); }

void FirebaseManager::OnInternetCheckFinish() { Start(LoadAllFirebaseComponent()); }

Routine FirebaseManager::LoadAllFirebaseComponent() {
    // Goes first because the flag for push messages is read below. A timer in there sets `isInit`
    // even if no answer comes.
    remoteConfig->Init();
    while (!remoteConfig->isInit) co_await NextFrame();
    crashlytics->Init();
    firebaseAnalytics->Init();
    if (FirebaseRemoteConfig::IsFeatureEnable("PushNotificationEnable")) firebaseCloudMessaging->Init();
    OnLoadingDone();
}

}  // namespace com::brenk::merge_game
