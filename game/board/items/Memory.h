#pragma once

#include "game/core/realm/CellConfig.h"

namespace com::brenk::merge_game {

// What an item remembers from one start of the game to the next. An item names each value once, for both ways:
//
//   void Well::Remember(Memory memory) {
//       GivingItem::Remember(memory);
//       memory.Keep("HarvestCount", turnsLeft);
//       memory.KeepIfAny("PendingReward", pendingReward);
//   }
class Memory {
public:
    static Memory ReadFrom(const FieldMap& record) { return {&record, nullptr}; }
    static Memory WriteTo(FieldMap& record) { return {nullptr, &record}; }

    // A value that the record lacks stays as it is.
    template <class T> void Keep(const char* key, T& value) const {
        if (to) return WriteOnly(key, ToJson(value));
        const Json* found = from->Find(key);
        if (found && !found->IsNull()) FromJson(*found, value);
    }

    // `Keep` for values that are seldom there: a no, a time that wasn't set and an empty list aren't written.
    template <class T> void KeepIfAny(const char* key, T& value) const {
        if (from || IsAny(value)) Keep(key, value);
    }

    // For values that aren't read here: they follow from others, or were read before, as a `LargeItem`'s place.
    void WriteOnly(const char* key, Json value) const {
        if (to) (*to)[key] = std::move(value);
    }

private:
    Memory(const FieldMap* from, FieldMap* to) : from(from), to(to) {}

    template <class T> static bool IsAny(const T& value) {
        if constexpr (requires { value.empty(); })
            return !value.empty();
        else
            return bool(value);
    }

    const FieldMap* from;
    FieldMap* to;
};

}  // namespace com::brenk::merge_game
