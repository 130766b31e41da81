/*
 * Writes a user record with the device's id on Init, and from then on passes each event straight
 * to the Events reports; nothing that came earlier is made up for.
 */
#include "game/services/analytics/FirebaseAnalytics.h"

#include "game/services/device/DeviceManager.h"

namespace com::brenk::merge_game {

REGISTER(FirebaseAnalytics)

void FirebaseAnalytics::Init() {
    isInit = true;
    outside::Reports::Get().Write(outside::Reports::Service::Events, "user",
                                  {{"id", DeviceManager::GetDeviceID()}, {"sign_up_method", "Guest"}});
}

void FirebaseAnalytics::LogEventWithParameters(const std::string& name, const outside::Texts& parameters) {
    if (isInit) outside::Reports::Get().Write(outside::Reports::Service::Events, name, parameters);
}

}  // namespace com::brenk::merge_game
