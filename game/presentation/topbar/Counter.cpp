/*
 * Shows owned amounts on the top bar, but holds back what was earned until its icons have landed.
 * OnEarned() raises `earned`, OnArrived() and CatchUp() raise `brought`, and OnFrame() writes the
 * owned value less the gap between them. LevelCounter turns the experience into a level and a bar.
 */
#include "game/presentation/topbar/Counter.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/BaseView.h"
#include "game/presentation/effects/CurrencyAnimation.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(Counter)
REGISTER(LevelCounter)

namespace {
constexpr float kLongestFlight = 4;  // what no icon has brought by then counts all the same
constexpr float kCountSeconds = 0.65f;
}  // namespace

void Counter::OnStarted() {
    if (!DataManager::Instance) return;
    CurrencyOf(of).RegisterOnCurrencyChangeEvent({this, &Counter::Show});
    CurrencyAnimation* flight = FlightOf(of);
    // Without a flight the earned event isn't listened to, so nothing is held back.
    if (!flight) return;
    flight->endPos = icon;
    flight->RegisterObjectAnimationComplete({this, &Counter::OnArrived});
    CurrencyOf(of).RegisterOnCurrencyEarnedEvent({this, &Counter::OnEarned});
}

void Counter::OnEarned(int more, vec3) {
    earned += more;
    // Each routine carries the total of its own moment: after earning 30 and then 20, the first
    // raises `brought` to 30 at least, the second to 50.
    Start(CatchUp(earned));
    Show();
}

// A window may keep what it shows until it closes.
Routine Counter::CatchUp(int upTo) {
    co_await Until([] { return !BaseView::IsBlockingViewOpen(); });
    co_await Seconds(kLongestFlight);
    brought = std::max(brought, upTo);
    Show();
}

void Counter::OnArrived(int more, bool) {
    // Capped, because icons that land after CatchUp() has counted them would count twice.
    brought = std::min(brought + more, earned);
    Show();
}

void Counter::ShowAllOwned() {
    brought = earned;
    Show();
}

void Counter::OnFrame() {
    // With 120 owned, 50 earned and 20 brought, 90 is shown.
    if (std::exchange(isOutdated, false)) Write(CurrencyOf(of).Value() - (earned - brought));
}

// What is under way may be spent already.
void Counter::Write(int owned) {
    const int now = std::max(owned, 0);
    // Only a drop that can be seen is counted down; a rise is written at once.
    if (now < seen && object.IsActiveInHierarchy()) return counting.Restart(CountDown(now));
    counting.Stop();
    WriteNumber(now);
}

Routine Counter::CountDown(int to) {
    // `seen` follows every number written, so a restarted count goes on from where the last one
    // stood.
    const int from = seen;
    co_await Progress(kCountSeconds, [=, this](float part) {
        WriteNumber(int(std::lround(std::lerp(float(from), float(to), std::min(part, 1.f)))));
    });
    WriteNumber(to);
}

void Counter::WriteNumber(int number) {
    seen = number;
    if (of != Counted::Energy) {
        amount->text = Grouped(number);
        return;
    }
    const int cap = DataManager::Energy().defaultValue;
    amount->text = number > cap ? Text("<color=green>", number, "</color>/", cap) : Text(number, "/", cap);
}

// --- The level ---

void LevelCounter::OnStarted() {
    Counter::OnStarted();
    if (DataManager::Instance) DataManager::Level().RegisterOnCurrencyChangeEvent({this, &LevelCounter::Show});
}

void LevelCounter::Hold(int before) {
    // The first hold wins, so several new levels in a row keep the oldest number.
    if (!held) held = before;
}

void LevelCounter::Release() {
    held.reset();
    Show();
}

// A new level shows when the experience that made it arrives.
void LevelCounter::Write(int owned) {
    // Below 0, the level has already used experience that is still in flight. Each step back adds
    // that level's cost: -20 with a cost of 100 becomes 80 of 100, one level lower.
    int now = DataManager::Level().Value();
    while (owned < 0 && now > 0) owned += DataManager::XP().TergetXp(--now);
    // A held level shows a full bar, as its whole cost counts as owned.
    if (held && now > *held) owned = DataManager::XP().TergetXp(now = *held);
    const int needed = DataManager::XP().TergetXp(now);
    // On the first write `reached` is still negative, so the level is written at once; later a
    // higher one is left to OnBarFull().
    const bool isNew = std::exchange(reached, now) >= 0 && now > shown;
    progress = Text(std::max(owned, 0), "/", needed);
    if (!isNew) WriteLevel();
    filling->FillAnimation(Clamp01(float(owned) / float(needed)), {this, &LevelCounter::OnBarFull});
}

void LevelCounter::WriteLevel() {
    shown = reached;
    // Levels count from 0 but are shown from 1.
    level->text = Text(shown + 1);
    amount->text = progress;
}

void LevelCounter::OnBarFull() {
    if (shown == reached) return;
    WriteLevel();
    PunchScale(icon.Get(), vec3(0.45f, 0.45f, 0), 0.9f, 3, 0.4f);
}

}  // namespace com::brenk::merge_game
