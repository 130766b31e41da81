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

    // What the record lacks stays as it is.
    template <class T> void Keep(const char* key, T& value) const {
        if (to) return WriteOnly(key, ToJson(value));
        const Json* found = from->Find(key);
        if (found && !found->IsNull()) FromJson(*found, value);
    }

    // The same for what is seldom there: a yes, a time that was set, a list with something in it.
    template <class T> void KeepIfAny(const char* key, T& value) const {
        if (from || IsAny(value)) Keep(key, value);
    }

    // What others want to know, and follows from the rest.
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
