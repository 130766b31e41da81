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

// Who began to play elsewhere hasn't got yet what has grown meanwhile. It comes first: it stops at the cap, and what is
// added doesn't.
void CurrencyTimeBase::Add(int amount, Callback onSpent, vec3 position) {
    if (!isInit) Init();
    if (amount >= 0)
        Currency::Add(amount, {}, position);
    else
        Spend(-amount, onSpent, position);
}

bool CurrencyTimeBase::IsSufficentValue(int amount) {
    if (Value() >= amount) return true;
    offerMissing(Counted::Energy, amount - Value());
    return false;
}

// What came in while the game was closed. Nothing when the clock was set back; then the unit under way goes on.
void CurrencyTimeBase::CatchUp() {
    if (Value() >= defaultValue) return;
    const double elapsed = (TimeManager::Now() - LastUpdateTime()).TotalSeconds();
    const auto units = int64_t(std::floor(elapsed / UnitTimeUpdate()));
    const int rest = int(elapsed - double(units) * UnitTimeUpdate());
    if (units >= 1) {
        if (Value() + units < defaultValue)
            Add(int(units));
        else
            SetValue(defaultValue);
    }
    if (units != 0) SetLastUpdateTime(TimeManager::Now() - TimeSpan::Seconds(rest));
    if (Value() >= defaultValue) return;
    time = UnitTimeUpdate() - std::max(rest, 0);
    StartTimer();
}

// --- The countdown ---

void CurrencyTimeBase::StartTimer() {
    StopTimer();
    countdown.Restart(CountDown(*DataManager::Instance, this));
}

void CurrencyTimeBase::StopTimer() { countdown.Stop(); }

Routine CurrencyTimeBase::CountDown(RoutineHost, Ref<CurrencyTimeBase> currency) {
    currency->onTimerStartOrStop.Raise(true, false);
    for (int left = currency->time; left > 0;) {
        currency->onTimerTick.Raise(TimeSpan::Seconds(--left));
        --currency->time;
        co_await Seconds(1);
    }
    currency->countdown = {};  // the change of the amount starts the next one
    currency->SetAmount(currency->Value() + 1);
    currency->onCurrencyUpdateByTimer.Raise(1);
}

// Starts the refilling when the amount falls below the cap and ends it when the cap is reached. A change in between
// keeps the schedule.
void CurrencyTimeBase::OnValueChange(int value) {
    const bool isFull = value >= defaultValue;
    if (!countdown.IsRunning() && canStartTimer) {
        SetLastUpdateTime(TimeManager::Now());
        if (isFull) return onTimerStartOrStop.Raise(false, false);
        time = UnitTimeUpdate();
        StartTimer();
    } else if (isFull && countdown.IsRunning()) {
        onTimerStartOrStop.Raise(false, false);
        StopTimer();
    }
}

void CurrencyTimeBase::PauseTimer() {
    if (Value() >= defaultValue) return;
    canStartTimer = false;
    StopTimer();
    onTimerStartOrStop.Raise(false, false);
}

void CurrencyTimeBase::ResumeTimer() {
    if (Value() >= defaultValue) return;
    canStartTimer = true;
    StartTimer();
}

// What came in while the game was in the background.
void CurrencyTimeBase::OnPause(bool paused, TimeSpan away) {
    if (paused || Value() >= defaultValue) return;
    const auto seconds = int64_t(away.TotalSeconds());
    StopTimer();
    if (seconds < time) {
        time -= int(seconds);
        return StartTimer();
    }
    const int64_t over = seconds - time;  // past the end of the unit that was under way
    const int64_t gained = over / UnitTimeUpdate() + 1;
    const int before = Value();
    if (before + gained >= defaultValue) {
        SetAmount(defaultValue);
        onCurrencyUpdateByTimer.Raise(defaultValue - before);
        return SetLastUpdateTime(TimeManager::Now());
    }
    SetAmount(before + int(gained));
    onCurrencyUpdateByTimer.Raise(int(gained));
    time = UnitTimeUpdate() - int(over % UnitTimeUpdate());
    SetLastUpdateTime(TimeManager::Now() - TimeSpan::Seconds(UnitTimeUpdate() - time));
    StartTimer();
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
