#include "game/presentation/hud/CounterStrip.h"

#include "game/core/save/DataManager.h"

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
    return {&DataManager::Coin(), &DataManager::Gems(), &DataManager::Keys(),
            &DataManager::Energy(), &DataManager::XP(), &DataManager::Level()};
}

}  // namespace

void CounterStrip::OnStarted() {
    if (!DataManager::Instance) return;
    for (Currency* currency : Currencies()) currency->RegisterOnCurrencyChangeEvent({this, &CounterStrip::Show});
    Show();
}

void CounterStrip::OnDestroyed() {
    if (!DataManager::Instance) return;
    for (Currency* currency : Currencies()) currency->RemoveOnCurrencyChangeEvent({this, &CounterStrip::Show});
}

void CounterStrip::Show(int) {
    const int has = DataManager::XP().Value(), needs = DataManager::XP().TergetXp();
    level->text = Text(DataManager::Level().Value() + 1);
    xp->text = Text(has, "/", needs);
    xpFilling->fillAmount = needs > 0 ? Clamp01(float(has) / float(needs)) : 1;
    energy->text = Text(DataManager::Energy().Value(), "/", DataManager::Energy().defaultValue);
    coin->text = Grouped(DataManager::Coin().Value());
    gems->text = Grouped(DataManager::Gems().Value());
    keys->text = Grouped(DataManager::Keys().Value());
}

}  // namespace com::brenk::merge_game
