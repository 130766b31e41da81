#pragma once

#include "game/core/currencies/Counted.h"
#include "game/core/deeds/Deeds.h"
#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

// Leads a player who lacks so much of a currency to where there is more.
inline Hook<void(Counted, int)> offerMissing;

// Something the player has an amount of. The amount itself lives in the settings under `key`.
class Currency : public Referable {
public:
    int Value() const;
    void SetAmount(int value);  // raises no earned or spent event
    int SavedValue() const;     // what has really reached the store

    virtual void Init();         // from here on change listeners are called
    virtual void OnDestroyed();  // until here
    // Spending is adding a negative amount. `onSpent` is called only after a successful spend; `position` is the place
    // in the world where it happened, for effects.
    virtual void Add(int amount, Callback onSpent = {}, vec3 position = vec3(0));
    virtual void Delete() { SetAmount(defaultValue); }
    virtual void SetValue(int value) { SetAmount(value); }
    virtual void RemoveAllCallback();
    virtual bool IsSufficentValue(int amount) { return Value() >= amount; }

    // Called with the new amount.
    void RegisterOnCurrencyChangeEvent(CallbackWith<int> callback) { onCurrencyChange.Add(std::move(callback)); }
    void RemoveOnCurrencyChangeEvent(const CallbackWith<int>& callback) { onCurrencyChange.Remove(callback); }
    // Called with the amount and where it happened.
    void RegisterOnCurrencyEarnedEvent(CallbackWith<int, vec3> callback) { onCurrencyEarned.Add(std::move(callback)); }
    void RemoveOnCurrencyEarnedEvent(const CallbackWith<int, vec3>& callback) { onCurrencyEarned.Remove(callback); }
    void RegisterOnCurrencySpendEvent(CallbackWith<int, vec3> callback) { onCurrencySpend.Add(std::move(callback)); }
    void RemoveOnCurrencySpendEvent(const CallbackWith<int, vec3>& callback) { onCurrencySpend.Remove(callback); }

    std::string key;
    int defaultValue = 0;

    FIELDS(key, defaultValue)

protected:
    // The deed that is reported when some is earned or spent; none: nobody counts that.
    std::optional<Doing> earning, spending;

    // Spends when there is enough, and tells whether it did.
    bool Spend(int amount, const Callback& onSpent, vec3 position);

private:
    void OnStoreChange();

    Listeners<int> onCurrencyChange;
    Listeners<int, vec3> onCurrencySpend;
    Listeners<int, vec3> onCurrencyEarned;
};

// Coins. Who lacks some is shown an offer, or the market.
class CurrencyCoin : public Currency {
public:
    CurrencyCoin() { earning = Doing::EarnCoins, spending = Doing::SpendCoins; }
    void Add(int amount, Callback onSpent = {}, vec3 position = vec3(0)) override;
    FIELDS_OF(Currency)
};

// Gems. Who lacks some is shown an offer, or the gem shop.
class CurrencyGems : public Currency {
public:
    CurrencyGems() { spending = Doing::SpendGems; }
    void Add(int amount, Callback onSpent = {}, vec3 position = vec3(0)) override;
    FIELDS_OF(Currency)
};

// Keys, which open areas.
class CurrencyKeys : public Currency {
public:
    void Add(int amount, Callback onSpent = {}, vec3 position = vec3(0)) override;
    FIELDS_OF(Currency)
};

// The player's level, counted from 0 and shown from 1.
class PlayerLevel : public Currency {
public:
    FIELDS_OF(Currency)
};

// Experience: enough of it raises the level.
class XP : public Currency {
public:
    std::shared_ptr<PlayerLevel> level = std::make_shared<PlayerLevel>();
    std::vector<int> listOfXp;   // entry n is needed to leave level n
    bool endsWithTable = false;  // nobody rises beyond `listOfXp`; else its last entry counts for all levels beyond

    int TergetXp() const { return TergetXp(level->Value()); }
    int TergetXp(int ofLevel) const;
    bool IsAtTheTop() const { return endsWithTable && level->Value() >= int(listOfXp.size()); }
    void Add(int amount, Callback onSpent = {}, vec3 position = vec3(0)) override;
    void UpdateLevel();       // one level at most; what is left over stays for the next gain
    void ForceUpdateLevel();  // gives what is missing for the next level

    FIELDS_OF(Currency, level, listOfXp, endsWithTable)
};

}  // namespace com::brenk::merge_game
