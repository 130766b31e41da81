#pragma once

#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/managers/Manager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/time/SpinActiveTimeData.h"

namespace com::brenk::merge_game {

// Remembers for each scene when something waits there: full energy, a free chest, a spin.
class CrossSceneNotificationManager : public Manager<CrossSceneNotificationManager> {
public:
    bool isSpinAnnounced = false;  // in this run

    // For the scene that is played.
    void SaveSpinTime(DateTime time) { Save(SceneManager::CurrentScene() + spinAvailable, time); }
    void SaveChestTime(DateTime time) { Save(SceneManager::CurrentScene() + chestAvailable, time); }

    // From now on it is remembered when the energy that is spent in this scene will be full again.
    void WatchEnergy(const std::string& sceneName, CurrencyTimeBase& energy);

    bool IsSpinAvailable(const std::string& sceneName) const;
    bool IsChestAvailable(const std::string& sceneName) const { return HasCome(sceneName + chestAvailable); }
    bool IsEnergyFull(const std::string& sceneName) const { return HasCome(sceneName + energyFull); }

    void OnStarted() override;

    FIELDS_OF(Manager<CrossSceneNotificationManager>, spinTimeSlot, spinAvailable, chestAvailable, energyFull)

private:
    static void Save(const std::string& key, DateTime time);
    static bool HasCome(const std::string& key);
    bool IsBetweenTimeSlot(DateTime time) const;

    std::vector<SpinActiveTimeData> spinTimeSlot;
    std::string spinAvailable = "_SpinAvailable";
    std::string chestAvailable = "_ChestAvailable";
    std::string energyFull = "_EnergyFull";
};

}  // namespace com::brenk::merge_game
