#include "game/core/currencies/Counted.h"

#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

Currency& CurrencyOf(Counted of) {
    switch (of) {
        case Counted::Coins:
            return DataManager::Coin();
        case Counted::Gems:
            return DataManager::Gems();
        case Counted::Keys:
            return DataManager::Keys();
        case Counted::Energy:
            return DataManager::Energy();
        case Counted::Experience:
            break;
    }
    return DataManager::XP();
}

int IconOf(Counted of) {
    static constexpr int kIcons[] = {3, 4, 7, 0, 6};
    return kIcons[size_t(of)];
}

std::string Grouped(int number) {
    std::string digits = std::to_string(number);
    const int first = number < 0;
    for (int at = int(digits.size()) - 3; at > first; at -= 3) digits.insert(size_t(at), 1, ',');
    return digits;
}

}  // namespace com::brenk::merge_game
