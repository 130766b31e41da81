#include "game/presentation/hud/Counter.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"
#include "game/presentation/levelup/LevelUpView.h"

namespace com::brenk::merge_game {

REGISTER(Counter)
REGISTER(LevelCounter)

namespace {

constexpr float kLongestFlight = 4;  // what no icon has brought by then counts all the same

struct Source {
    Currency& (*currency)();
    Ref<CurrencyAnimation> VFXView::*flight;
    int icon;
};

const Source& SourceOf(Counted of) {
    static const Source sources[] = {
        {[]() -> Currency& { return DataManager::Coin(); }, &VFXView::coinAnimation, 3},
        {[]() -> Currency& { return DataManager::Gems(); }, &VFXView::gemsAnimation, 4},
        {[]() -> Currency& { return DataManager::Keys(); }, &VFXView::keysAnimation, 7},
        {[]() -> Currency& { return DataManager::Energy(); }, &VFXView::energyAnimation, 0},
        {[]() -> Currency& { return DataManager::XP(); }, &VFXView::xpAnimation, 6},
    };
    return sources[size_t(of)];
}

}  // namespace

Currency& CurrencyOf(Counted of) { return SourceOf(of).currency(); }
int IconOf(Counted of) { return SourceOf(of).icon; }

CurrencyAnimation* FlightOf(Counted of) {
    auto* flights = GameplayUIManager::Find<VFXView>();
    return flights ? (flights->*SourceOf(of).flight).Get() : nullptr;
}

std::string Grouped(int number) {
    std::string digits = std::to_string(number);
    for (int at = int(digits.size()) - 3; at > 0; at -= 3) digits.insert(size_t(at), ",");
    return digits;
}

void Counter::OnStarted() {
    if (!DataManager::Instance) return;
    CurrencyOf(of).RegisterOnCurrencyChangeEvent({this, &Counter::Show});
    Show();
    CurrencyAnimation* flight = FlightOf(of);
    if (!flight) return;
    flight->endPos = icon;
    flight->RegisterObjectAnimationComplete({this, &Counter::OnArrived});
    CurrencyOf(of).RegisterOnCurrencyEarnedEvent({this, &Counter::OnEarned});
}

void Counter::OnDestroyed() {
    if (!DataManager::Instance) return;
    CurrencyOf(of).RemoveOnCurrencyChangeEvent({this, &Counter::Show});
    CurrencyOf(of).RemoveOnCurrencyEarnedEvent({this, &Counter::OnEarned});
}

void Counter::OnEarned(int more, vec3) {
    earned += more;
    const auto catchUp = [this, now = earned] {
        brought = std::max(brought, now);
        Show();
    };
    DelayInGameTime(kLongestFlight, {this, catchUp});
    Show();
}

void Counter::OnArrived(int more, bool) {
    brought = std::min(brought + more, earned);
    Show();
}

void Counter::Show(int) { Write(CurrencyOf(of).Value() - (earned - brought)); }

void Counter::Write(int owned) {
    const int shown = std::max(owned, 0);  // what is under way may be spent already
    amount->text = of == Counted::Energy ? Text(shown, "/", DataManager::Energy().defaultValue) : Grouped(shown);
}

// --- The level ---

void LevelCounter::OnStarted() {
    Counter::OnStarted();
    if (!DataManager::Instance) return;
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, &LevelCounter::Show});
    DataManager::Level().RegisterOnCurrencyEarnedEvent({this, &LevelCounter::OnNewLevel});
}

void LevelCounter::OnDestroyed() {
    Counter::OnDestroyed();
    if (!DataManager::Instance) return;
    DataManager::Level().RemoveOnCurrencyChangeEvent({this, &LevelCounter::Show});
    DataManager::Level().RemoveOnCurrencyEarnedEvent({this, &LevelCounter::OnNewLevel});
}

// A new level shows when the experience that made it arrives.
void LevelCounter::Write(int owned) {
    int reached = DataManager::Level().Value();
    while (owned < 0 && reached > 0) owned += DataManager::XP().TergetXp(--reached);
    const int needed = DataManager::XP().TergetXp(reached);
    if (std::exchange(shown, reached) < reached) PunchScale(icon.Get(), vec3(0.7f, 0.7f, 0), 1.2f, 5, 0.3f);
    level->text = Text(reached + 1);
    amount->text = Text(std::max(owned, 0), "/", needed);
    filling->fillAmount = Clamp01(float(owned) / float(needed));
}

// What the level gives is the player's at once, also for one who leaves in the middle of the feast.
void LevelCounter::OnNewLevel(int, vec3) {
    const int reached = DataManager::Level().Value();
    if (const auto* reward = Ask(&ResourceManager::GetLevelUpRewards, reached + 1)) reward->GiveReward();
    if (auto* feast = GameplayUIManager::Find<LevelUpView>()) feast->Show(reached, {});
}

}  // namespace com::brenk::merge_game
