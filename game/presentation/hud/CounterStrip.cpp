#include "game/presentation/hud/CounterStrip.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(CounterStrip)

namespace {

// 1,250
std::string Grouped(int number) {
    std::string digits = std::to_string(number);
    for (int at = int(digits.size()) - 3; at > (number < 0 ? 1 : 0); at -= 3) digits.insert(size_t(at), ",");
    return digits;
}

std::array<Currency*, 6> Currencies() {
    return {&DataManager::Coin(),   &DataManager::Gems(), &DataManager::Keys(),
            &DataManager::Energy(), &DataManager::XP(),   &DataManager::Level()};
}

}  // namespace

void CounterStrip::OnStarted() {
    if (!DataManager::Instance) return;
    for (Currency* currency : Currencies()) currency->RegisterOnCurrencyChangeEvent({this, &CounterStrip::Show});
    Show();

    auto* views = GameplayUIManager::Instance.Get();
    auto* flights = views ? views->GetView<VFXView>() : nullptr;
    if (!flights) return;
    flights->xpAnimation->endPos = xpIcon;
    flights->energyAnimation->endPos = energyIcon;
    flights->coinAnimation->endPos = coinIcon;
    flights->gemsAnimation->endPos = gemsIcon;
    flights->keysAnimation->endPos = keysIcon;
    flights->coinAnimation->RegisterObjectAnimationComplete({this, &CounterStrip::OnCoins});
    flights->xpAnimation->RegisterObjectAnimationComplete({this, &CounterStrip::OnXp});
}

void CounterStrip::OnDestroyed() {
    catchUp.Cancel();
    if (!DataManager::Instance) return;
    for (Currency* currency : Currencies()) currency->RemoveOnCurrencyChangeEvent({this, &CounterStrip::Show});
}

void CounterStrip::Show(int) {
    const int has = DataManager::XP().Value(), needs = DataManager::XP().TergetXp();
    const int nowLevel = DataManager::Level().Value();
    if (std::exchange(shownLevel, nowLevel) != nowLevel) experience = {};
    experience.Own(has);
    coins.Own(DataManager::Coin().Value());

    level->text = Text(nowLevel + 1);
    xp->text = Text(experience.shown, "/", needs);
    xpFilling->fillAmount = needs > 0 ? Clamp01(float(experience.shown) / float(needs)) : 1;
    energy->text = Text(DataManager::Energy().Value(), "/", DataManager::Energy().defaultValue);
    coin->text = Grouped(coins.shown);
    gems->text = Grouped(DataManager::Gems().Value());
    keys->text = Grouped(DataManager::Keys().Value());

    if (experience.shown == has && coins.shown == DataManager::Coin().Value()) return;
    constexpr float kLongestFlight = 4;
    catchUp.Cancel();
    catchUp = Delay(kLongestFlight, {this, &CounterStrip::ShowAll});
}

void CounterStrip::ShowAll() {
    coins = experience = {};
    Show();
}

void CounterStrip::OnCoins(int brought, bool) {
    coins.Bring(brought, DataManager::Coin().Value());
    Show();
}

void CounterStrip::OnXp(int brought, bool) {
    experience.Bring(brought, DataManager::XP().Value());
    Show();
}

}  // namespace com::brenk::merge_game
