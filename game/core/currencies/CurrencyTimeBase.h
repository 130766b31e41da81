#pragma once

#include "game/core/currencies/Currency.h"
#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

inline Hook<bool()> isSeasonPassHeld;  // and its season runs

// A currency that refills by itself, unit by unit, up to its cap (`defaultValue`): while the game runs, in the
// background and while it is closed.
class CurrencyTimeBase : public Currency {
public:
    DateTime LastUpdateTime();
    void SetLastUpdateTime(DateTime moment);
    DateTime LastUpdateTimeSaved() const;  // what has really reached the store

    using Currency::SetValue;
    void SetValue(int value, DateTime lastUpdate);
    void Init() override;  // what has grown since the last time comes in, and it goes on growing
    void OnDestroyed() override;
    void RemoveAllCallback() override;
    void Add(int amount, Callback onSpent = {}, vec3 position = vec3(0)) override;
    bool IsSufficentValue(int amount) override;  // leads who lacks some to where there is more
    virtual int UnitTimeUpdate() const { return std::max(unitTimeUpdate, 1); }  // seconds a unit

    void StartTimer();
    void StopTimer();
    void PauseTimer();  // freezes the refilling until `ResumeTimer`
    void ResumeTimer();

    // Called with the time left until the next unit, each second.
    void RegisterTimerTick(CallbackWith<TimeSpan> callback) { onTimerTick.Add(std::move(callback)); }
    void RemoveTimerTick(const CallbackWith<TimeSpan>& callback) { onTimerTick.Remove(callback); }
    // Called with (whether it runs now, false).
    void RegisterTimerStartOrStop(CallbackWith<bool, bool> callback) { onTimerStartOrStop.Add(std::move(callback)); }
    void RemoveTimerStartOrStop(const CallbackWith<bool, bool>& callback) { onTimerStartOrStop.Remove(callback); }
    // Called with the units that time has just added.
    void RegisterOnCurrencyUpdateByTimer(CallbackWith<int> callback) {
        onCurrencyUpdateByTimer.Add(std::move(callback));
    }
    void RemoveOnCurrencyUpdateByTimer(const CallbackWith<int>& callback) { onCurrencyUpdateByTimer.Remove(callback); }

    int unitTimeUpdate = 120;

    FIELDS_OF(Currency, unitTimeUpdate)

private:
    static Routine CountDown(RoutineHost host, Ref<CurrencyTimeBase> currency);
    void CatchUp();
    void BeginUnit(DateTime at);
    void Grow();
    void OnValueChange(int value);
    void OnPause(bool paused, TimeSpan away);
    std::string TimeKey() const { return key + "_Time"; }

    Countdown nextUnit;
    TimeSpan leftAtPause;
    bool isInit = false;
    bool canStartTimer = false;
    RoutineRun countdown;
    Listeners<bool, bool> onTimerStartOrStop;
    Listeners<TimeSpan> onTimerTick;
    Listeners<int> onCurrencyUpdateByTimer;
};

// The main game's energy. Its cap is higher while a seasonal pass is held.
class CurrencyTimeBaseEnergy : public CurrencyTimeBase {
public:
    CurrencyTimeBaseEnergy() { spending = Doing::SpendEnergy; }
    void Init() override;
    void OnSeasonalPass(bool isEventActive, bool isPassActive);  // a higher cap comes filled

    int seasonalEventDefaultEnergy = 150;
    int defaultEnergyValue = 100;

    FIELDS_OF(CurrencyTimeBase, seasonalEventDefaultEnergy, defaultEnergyValue)
};

}  // namespace com::brenk::merge_game
