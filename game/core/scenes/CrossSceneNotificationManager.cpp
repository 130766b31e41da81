/*
 * Notes moments as text under keys made of a scene's name and a suffix, and answers by comparing
 * them with the present time. So a scene can be asked about while another one is played.
 */
#include "game/core/scenes/CrossSceneNotificationManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

REGISTER(CrossSceneNotificationManager)

namespace {
// Empty when the key isn't in the store or its text can't be read as a time; `HasCome` then
// answers no.
std::optional<DateTime> NotedTime(const std::string& key) {
    DateTime time;
    if (!PlayerPrefbsHelper::HasKey(key) || !FromText(PlayerPrefbsHelper::GetString(key, ""), time)) return {};
    return time;
}
}  // namespace

void CrossSceneNotificationManager::OnStarted() {
    WatchEnergy(BuildInSceneName::GAMEPLAY_SCENE, DataManager::Energy());
}

void CrossSceneNotificationManager::WatchEnergy(const std::string& sceneName, CurrencyTimeBase& energy) {
    // The key is copied, but the energy is held by reference and must live as long as this
    // listener may be called.
    const auto note = [this, &energy, key = sceneName + energyFull](int value) {
        // With a default of 100, a value of 40 and 120 seconds a unit, 60 are missing and the
        // noted time is 7200 seconds ahead. More than the default counts as none missing.
        const int missing = std::max(energy.defaultValue - value, 0);
        Save(key, TimeManager::Now() + TimeSpan::Seconds(double(missing) * energy.UnitTimeUpdate()));
    };
    energy.RegisterOnCurrencyChangeEvent({this, note});
}

void CrossSceneNotificationManager::Save(const std::string& key, DateTime time) {
    PlayerPrefbsHelper::SetString(key, ToText(time));
}

bool CrossSceneNotificationManager::HasCome(const std::string& key) {
    const auto time = NotedTime(key);
    return time && *time < TimeManager::Now();
}

// The noted time is that of the next spin. From then on it waits, but only in the hours in which the wheel may be spun.
bool CrossSceneNotificationManager::IsSpinAvailable(const std::string& sceneName) const {
    return HasCome(sceneName + spinAvailable) && IsBetweenTimeSlot(TimeManager::Now());
}

bool CrossSceneNotificationManager::IsBetweenTimeSlot(DateTime time) const {
    return std::ranges::any_of(spinTimeSlot, [&](auto& slot) { return slot.IsTimeInSlot(time); });
}

}  // namespace com::brenk::merge_game
