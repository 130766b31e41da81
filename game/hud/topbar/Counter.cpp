/*
 * Shows what the player owns, less what is still flying to the counter. Earnings raise `earned`,
 * arriving icons raise `brought`, and the difference is held back until the icons land or CatchUp
 * stops waiting for them. OnFrame passes the result to Write, which counts down when it falls and
 * jumps when it rises. The energy counter adds a cap and a timer; the level counter turns the same
 * number into a level and a bar.
 */
#include "game/hud/topbar/Counter.h"

#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/realm/Realm.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/hud/levelup/LevelUpView.h"
#include "game/presentation/effects/CurrencyAnimation.h"
#include "game/presentation/effects/Give.h"
#include "game/shop/energy/EnergyShopManager.h"
#include "game/shop/offers/OfferMore.h"

namespace com::brenk::merge_game {

REGISTER(Counter)
REGISTER(EnergyCounter)
REGISTER(LevelCounter)

namespace {
constexpr float kLongestFlight = 4;  // what no icon has brought by then counts all the same
constexpr float kCountSeconds = 0.65f;
constexpr float kSecondsToFillBar = 2.3f;  // with the stars of a merge, before the new level is celebrated
}  // namespace

void Counter::OnStarted() {
    CurrencyOf(of).RegisterOnCurrencyChangeEvent({this, &Counter::Show});
    CurrencyAnimation* flight = FlightOf(of);
    // Without a flight no earnings are followed here, so nothing is held back for icons that would
    // never come.
    if (!flight) return;
    CountWith(*flight);
    CurrencyOf(of).RegisterOnCurrencyEarnedEvent({this, &Counter::OnEarned});
}

void Counter::CountWith(CurrencyAnimation& flight) {
    flight.endPos = icon;
    flight.RegisterObjectAnimationComplete({this, &Counter::OnArrived});
}

int Counter::Owned() const { return CurrencyOf(of).Value(); }

void Counter::OnEarned(int more, vec3) {
    earned += more;
    // Each earning gets its own wait, up to the total of this moment. After 30 and then 20, the
    // first wait lifts `brought` to 30 and leaves the later 20 in flight.
    Start(CatchUp(earned));
    Show();
}

// Some windows let what they give fly only when they close.
Routine Counter::CatchUp(int upTo) {
    // If a blocking window has opened during the four seconds, the wait starts over.
    do {
        co_await Until([] { return !BaseView::IsBlockingViewOpen(); });
        co_await Seconds(kLongestFlight);
    } while (BaseView::IsBlockingViewOpen());
    // Icons may have brought more than this by now, and that must not be taken back.
    brought = std::max(brought, upTo);
    Show();
}

void Counter::OnArrived(int more, bool) {
    // Icons that land after CatchUp has counted them would otherwise push the number above what is
    // owned.
    brought = std::min(brought + more, earned);
    Show();
}

void Counter::ShowAllOwned() {
    brought = earned;
    Show();
}

void Counter::ShowMore() { OfferMore(of); }

void Counter::OnFrame() {
    // With 130 owned and 30 in flight this writes 100. If 120 are then spent, 10 - 30 gives -20,
    // which Write shows as 0.
    if (std::exchange(isOutdated, false)) Write(Owned() - (earned - brought));
}

// `owned` is below 0 if the player has already spent what is still on its way to the counter.
void Counter::Write(int owned) {
    const int now = std::max(owned, 0);
    if (now < seen && object.IsActiveInHierarchy()) return counting.Restart(CountDown(now));
    // A countdown that still runs would overwrite the higher number.
    counting.Stop();
    WriteNumber(now);
}

Routine Counter::CountDown(int to) {
    const int from = seen;
    co_await Progress(kCountSeconds, [=, this](float part) {
        // `seen` moves along with each step, so a countdown that is restarted goes on from the
        // number on the screen. From 100 to 40, half way shows 70.
        WriteNumber(int(std::lround(std::lerp(float(from), float(to), std::min(part, 1.f)))));
    });
    WriteNumber(to);
}

void Counter::WriteNumber(int number) {
    seen = number;
    amount->text = Shown(number);
}

// --- Energy ---

void EnergyCounter::OnStarted() {
    Counter::OnStarted();
    CurrencyTimeBase& energy = Realm::Here().OwnEnergy();
    energy.RegisterTimerTick({this, &EnergyCounter::OnTick});
    energy.RegisterTimerStartOrStop({this, &EnergyCounter::OnTimer});
    Start(ShowWhatIsFree());
}

Routine EnergyCounter::ShowWhatIsFree() {
    for (;;) {
        energyNotifyIcon->SetActive(Ask(&EnergyShopManager::HasFreeEnergy));
        co_await Seconds(0.5f);
    }
}

std::string EnergyCounter::Shown(int number) const {
    const int cap = Realm::Here().OwnEnergy().defaultValue;
    // With a cap of 100, 120 is green, while exactly 100 stays plain.
    return number > cap ? Text("<color=green>", number, "</color>/", cap) : Text(number, "/", cap);
}

void EnergyCounter::OnTick(TimeSpan left) {
    timerObject->SetActive(true);
    timerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
}

// --- The level ---

void LevelCounter::OnStarted() {
    const XP* experience = Realm::Here().OwnExperience();
    object.SetActive(experience);
    // Leaves before anything is registered, since Write needs the experience.
    if (!experience) return;
    Counter::OnStarted();
    experience->level->RegisterOnCurrencyChangeEvent({this, &LevelCounter::Show});
    experience->level->RegisterOnCurrencyEarnedEvent({this, &LevelCounter::OnNewLevel});
    addXpButton->SetActive(DataManager::Instance->DevelopmentBuild);
}

void LevelCounter::OnXPAddButton() {
    XP& experience = *Realm::Here().OwnExperience();
    const int target = experience.TergetXp();
    experience.Add(target < 100 ? 10 : target < 1000 ? 100 : 1000);
}

// What is paid may make the next level, which is celebrated after this one.
void LevelCounter::OnNewLevel(int levels, vec3) {
    const int now = Realm::Here().OwnExperience()->level->Value();
    if (auto* view = GameplayUIManager::Find<LevelUpView>()) {
        // Only the first new level sets this: going from 4 to 5 and on to 6 before the celebration
        // ends keeps 4 on show.
        if (!held) held = now - levels;
        GameplayUIManager::LetSee(kSecondsToFillBar);
        view->Show(now, {this, &LevelCounter::OnCelebrated});
    }
    if (const auto* reward = Realm::Here().RewardOfLevel(now)) reward->GiveReward();
}

Routine LevelCounter::ShowNewLevel() {
    const Ref<CurrencyAnimation> stars = FlightOf(Counted::Experience);
    co_await Until([] { return !BaseView::IsBlockingViewOpen() && !BaseView::IsViewInQueue(); });
    // Released before the stars have landed, the bar would move on ahead of them.
    co_await Until([=] { return !stars || !stars->IsAnimationInProgress(); });
    held.reset();
    Show();
}

// A new level shows when the experience that made it arrives.
void LevelCounter::Write(int owned) {
    const XP& experience = *Realm::Here().OwnExperience();
    // Below 0, the experience in flight made the level, so the loop steps back. If level 4 needs
    // 100, a player with 90 who earns 30 has 20 on level 5; 20 - 30 is -10, and adding 100 shows
    // 90 on level 4.
    int now = experience.level->Value();
    while (owned < 0 && now > 0) owned += experience.TergetXp(--now);
    // A held level shows a full bar, as 100/100.
    if (held && now > *held) owned = experience.TergetXp(now = *held);
    const int needed = experience.TergetXp(now);
    const bool isNew = std::exchange(reached, now) >= 0 && now > shown;
    const bool isDone = experience.IsAtTheTop() && now == experience.level->Value();
    progress = isDone ? MergeLocalization::GetTranslate("Highest level") : Text(std::max(owned, 0), "/", needed);
    // A new level keeps its old label and text until the bar has filled; OnBarFull writes them
    // then.
    if (!isNew) WriteLevel();
    filling->FillAnimation(isDone ? 1 : Clamp01(float(owned) / float(needed)), {this, &LevelCounter::OnBarFull});
}

void LevelCounter::WriteLevel() {
    shown = reached;
    level->text = Text(shown + 1);
    amount->text = progress;
}

void LevelCounter::OnBarFull() {
    // The bar also fills without a new level to show, as while one is held.
    if (shown == reached) return;
    WriteLevel();
    PunchScale(icon.Get(), vec3(0.45f, 0.45f, 0), 0.9f, 3, 0.4f);
}

}  // namespace com::brenk::merge_game
