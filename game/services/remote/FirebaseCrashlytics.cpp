/*
 * Hands the device's id to the crash service as "user" before the watch for crashes begins, all in
 * one call of `Init`.
 */
#include "game/services/remote/FirebaseCrashlytics.h"

#include "game/services/device/DeviceManager.h"
#include "outside/Reports.h"

namespace com::brenk::merge_game {

REGISTER(FirebaseCrashlytics)

void FirebaseCrashlytics::Init() {
    auto& reports = outside::Reports::Get();
    reports.Write(outside::Reports::Service::Crashes, "user", {{"id", DeviceManager::GetDeviceID()}});
    reports.WatchForCrashes();
}

}  // namespace com::brenk::merge_game
