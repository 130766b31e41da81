/*
 * Keeps amounts in the settings and tells listeners about gains, spending and changes. `Add`
 * writes the new amount and then raises the earned or spent event itself, while the change event
 * comes back from the store through `OnStoreChange`, once `Init` has registered it. Coins, gems
 * and keys send their spending through `Spend`, which checks the amount first.
 */
#include "game/core/currencies/Currency.h"

#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

// Nobody owes anything, whatever was saved.
int Currency::Value() const { return std::max(PlayerPrefbsHelper::GetInt(key, defaultValue), 0); }
void Currency::SetAmount(int value) { PlayerPrefbsHelper::SetInt(key, value); }
int Currency::SavedValue() const { return PlayerPrefbsHelper::GetSavedInt(key, defaultValue); }

void Currency::Init() { PlayerPrefbsHelper::RegisterEvent(key, {this, &Currency::OnStoreChange}); }
void Currency::OnDestroyed() { PlayerPrefbsHelper::DeregisterEvent(key, {this, &Currency::OnStoreChange}); }
void Currency::OnStoreChange() { onCurrencyChange.Raise(Value()); }

void Currency::RemoveAllCallback() {
    onCurrencyChange.Clear();
    onCurrencySpend.Clear();
    onCurrencyEarned.Clear();
}

void Currency::Add(int amount, Callback, vec3 position) {
    // Summed in 64 bits, so a large gain stops at INT32_MAX instead of overflowing, and a loss
    // stops at 0.
    SetAmount(int(std::clamp<int64_t>(int64_t(Value()) + amount, 0, INT32_MAX)));
    if (amount >= 1)
        onCurrencyEarned.Raise(amount, position);
    else
        onCurrencySpend.Raise(-amount, position);
    const auto deed = amount < 0 ? spending : earning;
    // An amount of 0 is no deed, though it raises the spend event above.
    if (deed && amount != 0) Report({.what = *deed, .count = std::abs(amount), .where = position});
}

bool Currency::Spend(int amount, const Callback& onSpent, vec3 position) {
    if (Value() < amount) return false;
    // Names the base's `Add` on purpose: the virtual one would lead from `CurrencyCoin::Add` back
    // into `Spend` without end.
    Currency::Add(-amount, {}, position);
    onSpent();
    return true;
}

void CurrencyCoin::Add(int amount, Callback onSpent, vec3 position) {
    if (amount > 0) return Currency::Add(amount, {}, position);
    // A failed `Spend` leaves the amount as it was, so this is what is lacking: 20 for a price of
    // 50 with 30 at hand.
    if (!Spend(-amount, onSpent, position)) offerMissing(Counted::Coins, -amount - Value());
}

void CurrencyGems::Add(int amount, Callback onSpent, vec3 position) {
    if (amount > 0) return Currency::Add(amount, {}, position);
    if (!Spend(-amount, onSpent, position)) offerMissing(Counted::Gems, -amount - Value());
}

// Lacking keys bring no offer; the caller only notices that `onSpent` isn't called.
void CurrencyKeys::Add(int amount, Callback onSpent, vec3 position) {
    if (amount > 0)
        Currency::Add(amount, {}, position);
    else
        Spend(-amount, onSpent, position);
}

int XP::TergetXp(int ofLevel) const {
    if (listOfXp.empty()) return INT32_MAX;
    return listOfXp[size_t(std::clamp(ofLevel, 0, int(listOfXp.size()) - 1))];
}

void XP::Add(int amount, Callback, vec3 position) {
    // At the top, gains are dropped rather than saved up.
    if (IsAtTheTop()) return;
    Currency::Add(amount, {}, position);
    UpdateLevel();
}

void XP::UpdateLevel() {
    const int target = TergetXp();
    if (Value() < target) return;
    // With 130 of 100 needed, 30 stay. `SetValue` raises no spend event, and the target was read
    // before the level changes it.
    SetValue(Value() - target);
    level->Add(1);
}

// From 70 of 100 this adds 30, and `UpdateLevel` then raises the level and leaves 0.
void XP::ForceUpdateLevel() { Add(TergetXp() - Value()); }

}  // namespace com::brenk::merge_game
