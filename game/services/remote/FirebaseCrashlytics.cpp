#include "game/services/remote/FirebaseCrashlytics.h"

#include "game/services/device/DeviceManager.h"
#include "outside/Reports.h"

namespace com::brenk::merge_game {

REGISTER(FirebaseCrashlytics)

namespace {
void Write(const char* what, const std::string& text) {
    outside::Reports::Get().Write(outside::Reports::Service::Crashes, what, {{"text", text}});
}
}  // namespace

void FirebaseCrashlytics::Init() {
    isInit = true;
    Write("user", DeviceManager::GetDeviceID());
}

void FirebaseCrashlytics::LogCaughtException(const std::exception& exception) { Write("caught", exception.what()); }

void FirebaseCrashlytics::WriteCustomLog(const std::string& text) { Write("log", text); }

}  // namespace com::brenk::merge_game
