/*
 * Holds the four service components and the routine that starts them once there is internet. The
 * static lookups of `FirebaseRemoteConfig` find their component through `remoteConfig` of this
 * manager's instance, so until it exists they see neither fetched records nor the defaults kept
 * there.
 */
#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/analytics/FirebaseAnalytics.h"
#include "game/services/notifications/FirebaseCloudMessaging.h"
#include "game/services/remote/FirebaseCrashlytics.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

// Makes the services ready one after another: remote records, crash reports, analytics, messages.
class FirebaseManager : public Manager<FirebaseManager> {
public:
    Ref<FirebaseCrashlytics> crashlytics;
    Ref<FirebaseRemoteConfig> remoteConfig;
    Ref<FirebaseAnalytics> firebaseAnalytics;
    Ref<FirebaseCloudMessaging> firebaseCloudMessaging;

    void OnStarted() override;

    FIELDS_OF(Manager<FirebaseManager>, crashlytics, remoteConfig, firebaseAnalytics, firebaseCloudMessaging)

private:
    void OnInternetCheckFinish();
    Routine LoadAllFirebaseComponent();
};

}  // namespace com::brenk::merge_game
