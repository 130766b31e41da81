/*
 * Sets the frame rate at once, then waits frame by frame until FirebaseManager is loaded before it
 * fetches the developers' ids and picks the log filter by them.
 */
#include "game/services/device/DeviceManager.h"

#include "game/services/remote/FirebaseManager.h"
#include "outside/Secrets.h"

namespace com::brenk::merge_game {

REGISTER(DeviceManager)

std::string DeviceManager::GetDeviceID() {
    constexpr size_t kSpokenOf = 30;
    return outside::Secrets::Get().DeviceId().substr(0, kSpokenOf);
}

bool DeviceManager::IsDeveloper() const { return Contains(deviceIds, GetDeviceID()); }

void DeviceManager::OnCreated() {
    Manager::OnCreated();
    Device::targetFrameRate = tergetFPS;
    Start(LearnDevelopers());
}

Routine DeviceManager::LearnDevelopers() {
    while (!Ask(&FirebaseManager::IsLoaded)) co_await NextFrame();
    deviceIds = FirebaseRemoteConfig::GetRemoteData("DeveloperDeviceIds", deviceIds);
    SetLogFilter(IsDeveloper() || isLogEnable ? LogFilter::Everything : LogFilter::ErrorsOnly);
    // Set last, so whoever sees IsInit() return true finds the list and the log filter already
    // settled.
    isInit = true;
}

}  // namespace com::brenk::merge_game
