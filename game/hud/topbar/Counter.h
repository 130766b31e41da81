#pragma once

#include "game/core/currencies/Counted.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/FillBarAnimation.h"

namespace com::brenk::merge_game {

class CurrencyAnimation;

// How much the player has of something, at the top of the screen. What is earned counts when its icons arrive, what is
// spent is counted down at once. So it always ends on what is owned, whatever else happens meanwhile.
class Counter : public Component, public Speaker {
public:
    void OnStarted() override;
    void OnFrame() override;
    void ShowAllOwned();  // nothing is on its way any more
    void ShowMore();      // opens where there is more of it
    void SayAnew() override { Show(); }

    FIELDS_OF(Component, of, amount, icon)
    OPERATIONS(ShowMore)

protected:
    virtual int Owned() const;
    virtual void Write(int owned);  // without what is still under way
    virtual std::string Shown(int number) const { return Grouped(number); }
    void Show(int = 0) { isOutdated = true; }

    void CountWith(CurrencyAnimation& flight);  // which brings what is earned
    void OnEarned(int more, vec3 place = vec3(0));

    Ref<Label> amount;
    Ref<GameObject> icon;  // where the icons land

private:
    void OnArrived(int more, bool isLast);
    Routine CatchUp(int upTo);
    void WriteNumber(int number);
    Routine CountDown(int to);

    Counted of = Counted::Coins;
    int earned = 0;   // since the scene began
    int brought = 0;  // of it, by icons
    int seen = 0;
    bool isOutdated = true;  // for `OnFrame`, as a change and what was earned are told one after the other
    RoutineRun counting;
};

// The energy that is spent here, with its cap, how long the next unit takes, and whether there is some for nothing.
class EnergyCounter : public Counter {
public:
    void OnStarted() override;

    FIELDS_OF(Counter, timerObject, timerText, energyNotifyIcon)

private:
    std::string Shown(int number) const override;
    void OnTick(TimeSpan left);
    void OnTimer(bool isRunning, bool) { timerObject->SetActive(isRunning); }
    Routine ShowWhatIsFree();

    Ref<GameObject> timerObject;
    Ref<Label> timerText;
    Ref<GameObject> energyNotifyIcon;
};

// The player's experience, and the level that it makes. A bar that runs full brings the new number. A new level is paid
// at once and celebrated in a window; until that closes the bar stays full, with the old number. Where nobody rises in
// level there is none of it.
class LevelCounter : public Counter {
public:
    void OnXPAddButton();

    void OnStarted() override;

    FIELDS_OF(Counter, level, filling, addXpButton)
    OPERATIONS(OnXPAddButton)

private:
    void OnNewLevel(int levels, vec3 place);
    void OnCelebrated() { newLevel.Restart(ShowNewLevel()); }
    Routine ShowNewLevel();
    void Write(int owned) override;
    void WriteLevel();
    void OnBarFull();

    Ref<Label> level;
    Ref<FillBarAnimation> filling;
    Ref<GameObject> addXpButton;  // for developers
    int reached = -1;             // the level that the bar belongs to; -1: none yet, so the first is no news
    int shown = 0;
    std::string progress;     // in the bar, once that has come so far
    std::optional<int> held;  // the level before the one that is celebrated
    RoutineRun newLevel;
};

}  // namespace com::brenk::merge_game
