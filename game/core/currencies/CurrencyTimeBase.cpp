#include "game/core/currencies/CurrencyTimeBase.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

namespace {

// The year 1, as an empty record has it, is long enough ago for all to be full.
DateTime ParseMoment(const std::string& text) {
    DateTime moment;
    return FromText(text, moment) ? moment : TimeManager::Now();
}

}  // namespace

// --- The moment at which the current unit began ---

DateTime CurrencyTimeBase::LastUpdateTime() { return ParseMoment(PlayerPrefbsHelper::GetString(TimeKey(), "")); }

void CurrencyTimeBase::SetLastUpdateTime(DateTime moment) { PlayerPrefbsHelper::SetString(TimeKey(), ToText(moment)); }

DateTime CurrencyTimeBase::LastUpdateTimeSaved() const {
    return ParseMoment(PlayerPrefbsHelper::GetSavedString(TimeKey(), ""));
}

void CurrencyTimeBase::SetValue(int value, DateTime lastUpdate) {
    StopTimer();  // it counts for the old amount
    SetValue(value);
    SetLastUpdateTime(lastUpdate);
}

// --- From the start to the end ---

void CurrencyTimeBase::Init() {
    isInit = true;
    Currency::Init();
    CatchUp();
    RegisterOnCurrencyChangeEvent({this, &CurrencyTimeBase::OnValueChange});
    canStartTimer = true;
    TimeManager::Instance->RegisterOnTimerPause({this, &CurrencyTimeBase::OnPause});
}

void CurrencyTimeBase::OnDestroyed() {
    Currency::OnDestroyed();
    StopTimer();
    RemoveOnCurrencyChangeEvent({this, &CurrencyTimeBase::OnValueChange});
    Tell(&TimeManager::DeregisterOnTimerPause, {this, &CurrencyTimeBase::OnPause});
}

void CurrencyTimeBase::RemoveAllCallback() {
    Currency::RemoveAllCallback();
    onTimerStartOrStop.Clear();
    onTimerTick.Clear();
    onCurrencyUpdateByTimer.Clear();
}

// If the game has started on another island, what has grown meanwhile hasn't come in yet. That has to come first:
// growing stops at the cap, and adding doesn't.
void CurrencyTimeBase::Add(int amount, Callback onSpent, vec3 position) {
    if (!isInit) Init();
    if (amount > 0)
        Currency::Add(amount, {}, position);
    else
        Spend(-amount, onSpent, position);
}

bool CurrencyTimeBase::IsSufficentValue(int amount) {
    if (Value() >= amount) return true;
    offerMissing(Counted::Energy, amount - Value());
    return false;
}

// Adds what came in while the game was closed. If the clock now tells an earlier time than then, nothing came in, and
// the next unit takes no longer than any other.
void CurrencyTimeBase::CatchUp() {
    if (Value() >= defaultValue) return;
    const DateTime last = LastUpdateTime();
    const double units = std::floor((TimeManager::Now() - last).TotalSeconds() / UnitTimeUpdate());
    if (units >= 1) {
        if (Value() + units < defaultValue)
            Add(int(units));
        else
            SetValue(defaultValue);
    }
    BeginUnit(last + TimeSpan::Seconds(units * UnitTimeUpdate()));
}

// --- The countdown ---

void CurrencyTimeBase::BeginUnit(DateTime at) {
    SetLastUpdateTime(at);
    nextUnit = at + TimeSpan::Seconds(UnitTimeUpdate());
    if (Value() < defaultValue) StartTimer();
}

void CurrencyTimeBase::StartTimer() { countdown.Restart(CountDown(*DataManager::Instance, this)); }
void CurrencyTimeBase::StopTimer() { countdown.Stop(); }

// By the device's clock: where nobody sees the window there may be one frame a second, and hardly any game time.
Routine CurrencyTimeBase::CountDown(RoutineHost, Ref<CurrencyTimeBase> currency) {
    currency->onTimerStartOrStop.Raise(true, false);
    while (const double left = currency->nextUnit.Left().TotalSeconds()) {
        const double then = std::ceil(left) - 1;
        currency->onTimerTick.Raise(TimeSpan::Seconds(then));
        co_await Seconds(float(left - then));
    }
    currency->Grow();
}

// After a long time away, or without a frame, several units come at once.
void CurrencyTimeBase::Grow() {
    const DateTime end = nextUnit.End();
    const auto more = int64_t((TimeManager::Now() - end).TotalSeconds()) / UnitTimeUpdate();
    const auto gained = int(std::clamp<int64_t>(defaultValue - Value(), 0, 1 + more));
    SetAmount(Value() + gained);
    onCurrencyUpdateByTimer.Raise(gained);
    if (Value() < defaultValue) BeginUnit(end + TimeSpan::Seconds(double(more * UnitTimeUpdate())));
}

// Starts the refilling when the amount falls below the cap and ends it when the cap is reached. A change in between
// keeps the schedule.
void CurrencyTimeBase::OnValueChange(int value) {
    const bool isFull = value >= defaultValue;
    if (isFull) onTimerStartOrStop.Raise(false, false);
    if (!countdown.IsRunning() && canStartTimer)
        BeginUnit(TimeManager::Now());
    else if (isFull)
        StopTimer();
}

void CurrencyTimeBase::PauseTimer() {
    if (!countdown.IsRunning()) return;
    canStartTimer = false;
    leftAtPause = nextUnit.Left();
    StopTimer();
    onTimerStartOrStop.Raise(false, false);
}

void CurrencyTimeBase::ResumeTimer() {
    if (std::exchange(canStartTimer, true)) return;
    BeginUnit(TimeManager::Now() + leftAtPause - TimeSpan::Seconds(UnitTimeUpdate()));
}

// Who comes back sees at once what came in meanwhile.
void CurrencyTimeBase::OnPause(bool paused, TimeSpan) {
    if (!paused && countdown.IsRunning()) StartTimer();
}

// --- The main game's energy ---

void CurrencyTimeBaseEnergy::Init() {
    defaultValue = isSeasonPassHeld() ? seasonalEventDefaultEnergy : defaultEnergyValue;
    CurrencyTimeBase::Init();
}

void CurrencyTimeBaseEnergy::OnSeasonalPass(bool isEventActive, bool isPassActive) {
    defaultValue = isEventActive && isPassActive ? seasonalEventDefaultEnergy : defaultEnergyValue;
    Add(std::max(defaultValue - Value(), 0));
}

}  // namespace com::brenk::merge_game
