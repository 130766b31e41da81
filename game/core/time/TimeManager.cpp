#include "game/core/time/TimeManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

REGISTER(TimeManager)

namespace {
constexpr const char* LAST_SEEN = "LastSeen";
constexpr const char* CLOCK_SET_BACK = "ClockSetBack";
constexpr const char* CLOCK_LOST = "ClockLost";

const DateTime kOldest(2026, 1, 1);  // nobody played before

// The clock went back by more than any journey sets it. If it goes forward by about as much later on, it had been lost.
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
    constexpr int64_t kCentury = 100ll * 365 * 24 * 60 * 60;  // no lost clock is further behind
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

// Once a lost clock is right again, what its loss had added to `setBack` is taken back.
TimeSpan TimeManager::SetBack() {
    constexpr TimeSpan kDay = TimeSpan::Days(1);
    const DateTime now = Now(), before = std::exchange(lastSeen, now);
    const int64_t back = std::llround((before - now).TotalSeconds());
    // Whether the clock now goes forward by about as much as it had lost, and to about where it had been.
    const auto isMadeGood = [=](const Loss& loss) {
        const double gone = (loss.from - loss.to).TotalSeconds();
        return gone + double(back) < gone / 10 && (loss.from - now).TotalSeconds() < gone / 10;
    };
    const auto lost = std::ranges::find_if(losses, isMadeGood);
    const bool isRightAgain = lost != losses.end();
    if (isRightAgain) {
        setBack = std::max(setBack + back, lost->setBack);
        lost->to = now;  // the clock may have some way left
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
// farewell, so the time is saved now and then, and after a long pause at once, before any wait begins.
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
