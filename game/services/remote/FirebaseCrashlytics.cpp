#include "game/services/remote/FirebaseCrashlytics.h"

#include "game/services/device/DeviceManager.h"
#include "outside/Reports.h"

namespace com::brenk::merge_game {

REGISTER(FirebaseCrashlytics)

void FirebaseCrashlytics::Init() {
    outside::Reports::Get().Write(outside::Reports::Service::Crashes, "user", {{"id", DeviceManager::GetDeviceID()}});
}

}  // namespace com::brenk::merge_game
