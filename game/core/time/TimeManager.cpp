#include "game/core/time/TimeManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

REGISTER(TimeManager)

namespace {
constexpr const char* LAST_SEEN = "LastSeen";
constexpr const char* CLOCK_SET_BACK = "ClockSetBack";
constexpr const char* CLOCK_LOST = "ClockLost";

const DateTime kOldest(2026, 1, 1);  // nobody played before

// The clock went back by more than any journey sets it. If it goes forward by about as much afterwards, it had lost its
// time, as with an empty battery: it began anew in 1970, or on the day when the device's system was made.
struct Loss {
    DateTime from, to;
    int64_t setBack = 0;  // until then

    FIELDS(from, to, setBack)
};
std::vector<Loss> losses;  // the earliest first
}  // namespace

void TimeManager::OnCreated() {
    Manager::OnCreated();
    lastFrame = lastSeen = Now();
    lastSaved = {};
    FromText(PlayerPrefbsHelper::GetString(LAST_SEEN, ""), lastSeen);
    setBack = PlayerPrefbsHelper::GetInt(CLOCK_SET_BACK, 0);  // as older games wrote it
    FromText(PlayerPrefbsHelper::GetString(CLOCK_SET_BACK, ""), setBack);
    losses.clear();
    FromText(PlayerPrefbsHelper::GetString(CLOCK_LOST, ""), losses);
    constexpr int64_t kCentury = 100ll * 365 * 24 * 60 * 60;  // more than any such clock lacks
    if (lastSeen < kOldest && !PlayerPrefbsHelper::HasKey(LAST_SEEN)) setBack = kCentury;
    if (lastSeen < kOldest && losses.empty()) losses = {{kOldest, lastSeen}};
    Start(Tick());
    OnLoadingDone();
}

Routine TimeManager::Tick() {
    for (;;) {
        co_await Seconds(1);
        InvokeTimerTickEvent(Now());
    }
}

void TimeManager::OnDestroyed() {
    Manager::OnDestroyed();
    SetBack();
    SaveLastSeen();
}

// A clock that lost its time and is set right again ends nothing. The hours for which the battery was empty count.
TimeSpan TimeManager::SetBack() {
    constexpr TimeSpan kDay = TimeSpan::Days(1);
    const DateTime now = Now(), before = std::exchange(lastSeen, now);
    const int64_t back = std::llround((before - now).TotalSeconds());
    // It goes forward by about as much, and to about where it had been.
    const auto isMadeGood = [=](const Loss& loss) {
        const double gone = (loss.from - loss.to).TotalSeconds();
        return gone + double(back) < gone / 10 && (loss.from - now).TotalSeconds() < gone / 10;
    };
    const auto lost = std::ranges::find_if(losses, isMadeGood);
    const bool isRightAgain = lost != losses.end();
    if (isRightAgain) {
        setBack = std::max(setBack + back, lost->setBack);
        lost->to = now;  // it may have some way left
        losses.erase(lost + 1, losses.end());
    } else if (back > 0) {
        if (before - now > kDay) losses.push_back({before, now, setBack});
        setBack += back;
    }
    std::erase_if(losses, [=](const Loss& loss) { return loss.from - now < kDay; });
    if (back > 0 || isRightAgain) SaveLastSeen();
    return TimeSpan::Seconds(double(setBack));
}

void TimeManager::RestoreSetBack(int64_t seconds) {
    setBack = seconds;
    for (Loss& loss : losses) loss.setBack = seconds;
    SaveLastSeen();
}

void TimeManager::SaveLastSeen() {
    lastSaved = lastSeen;
    PlayerPrefbsHelper::SetStringAnyway(LAST_SEEN, ToText(lastSeen));
    PlayerPrefbsHelper::SetStringAnyway(CLOCK_SET_BACK, ToText(setBack));
    PlayerPrefbsHelper::SetStringAnyway(CLOCK_LOST, ToText(losses));
}

void TimeManager::OnPaused(bool paused) {
    lastFrame = Now();
    SetBack();
    if (paused) {
        SaveLastSeen();
        pauseTime = lastFrame;
    }
    if (!pauseTime) return;  // a return without a pause says nothing of the time away
    TellPause(paused, lastFrame - *pauseTime);
    if (!paused) pauseTime.reset();
}

// A computer that falls asleep tells of no pause: the clock has jumped when it wakes. A game that is killed says no
// farewell: it remembers now and then how late it is, and after a pause before anything begins that takes time.
void TimeManager::OnFrame() {
    constexpr TimeSpan kLongestFrame = TimeSpan::Seconds(2), kRemembered = TimeSpan::Seconds(60);
    SetBack();
    const DateTime now = Now();
    if (now - lastSaved >= kRemembered) SaveLastSeen();
    const TimeSpan passed = now - std::exchange(lastFrame, now);
    if (passed < kLongestFrame) return;
    TellPause(true, {});
    TellPause(false, passed);
}

// A clock that was set back meanwhile takes nothing away.
void TimeManager::TellPause(bool paused, TimeSpan away) { OnTimerPause(paused, std::max(away, TimeSpan())); }

}  // namespace com::brenk::merge_game
