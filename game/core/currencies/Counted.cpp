/*
 * Finds the currency and icon for a `Counted`, and writes numbers with separators. Coins, gems and
 * keys come from `DataManager` wherever the player is; energy and experience depend on the current
 * realm.
 */
#include "game/core/currencies/Counted.h"

#include "game/core/save/DataManager.h"
#include "game/core/text/Constant.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

namespace {

// Stands for a currency that isn't counted where the player is: nobody ever has any.
class Uncounted : public Currency {
public:
    // Experience given where none is counted is dropped, so callers needn't check for it.
    void Add(int, Callback, vec3) override {}
};

Currency& ExperienceHere() {
    // Static, because a reference to it is handed out.
    static Uncounted none;
    XP* experience = Realm::Here().OwnExperience();
    return experience ? *experience : static_cast<Currency&>(none);
}

}  // namespace

Currency& CurrencyOf(Counted of) {
    switch (of) {
        case Counted::Coins:
            return DataManager::Coin();
        case Counted::Gems:
            return DataManager::Gems();
        case Counted::Keys:
            return DataManager::Keys();
        case Counted::Energy:
            return Realm::Here().OwnEnergy();
        case Counted::Experience:
            break;
    }
    return ExperienceHere();
}

const char* IconOf(Counted of) {
    // Indexed by the enum's value, so the order must be that of `Counted`.
    static constexpr const char* kIcons[] = {Constant::CoinIcon, Constant::GemsIcon, Constant::KeyIcon,
                                             Constant::EnergyIcon, Constant::XPIcon};
    return kIcons[size_t(of)];
}

std::string Grouped(int number) {
    std::string digits = std::to_string(number);
    const int first = number < 0;
    const std::string between = MergeLocalization::GetTranslate("Between thousands");
    // Goes from right to left, so an insertion doesn't shift the places still to come: 1234567 is
    // split at 4, then at 1. `first` keeps a separator from following the minus sign, as in -100.
    for (int at = int(digits.size()) - 3; at > first; at -= 3) digits.insert(size_t(at), between);
    return digits;
}

}  // namespace com::brenk::merge_game
