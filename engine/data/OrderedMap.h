#pragma once

#include <bit>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <stdexcept>
#include <utility>
#include <vector>

namespace engine {

// A map that keeps the order in which its entries came. A replaced value keeps its place.
template <class Key, class Value> class OrderedMap {
public:
    using Entry = std::pair<Key, Value>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<Entry> list) {
        for (const Entry& entry : list) (*this)[entry.first] = entry.second;
    }

    auto begin() { return entries.begin(); }
    auto end() { return entries.end(); }
    auto begin() const { return entries.begin(); }
    auto end() const { return entries.end(); }
    size_t size() const { return entries.size(); }
    bool empty() const { return entries.empty(); }
    Entry& front() { return entries.front(); }
    Entry& back() { return entries.back(); }
    const Entry& front() const { return entries.front(); }
    const Entry& back() const { return entries.back(); }
    void clear() { entries.clear(), places.clear(); }
    void shrink_to_fit() { entries.shrink_to_fit(); }

    template <class Asked> bool Has(const Asked& key) const { return PlaceOf(key) < entries.size(); }
    template <class Asked> Value* Find(const Asked& key) {
        size_t place = PlaceOf(key);
        return place < entries.size() ? &entries[place].second : nullptr;
    }
    template <class Asked> const Value* Find(const Asked& key) const {
        return const_cast<OrderedMap*>(this)->Find(key);
    }
    // The value, or `fallback` when the key is missing.
    template <class Asked> Value Get(const Asked& key, Value fallback = {}) const {
        const Value* found = Find(key);
        return found ? *found : std::move(fallback);
    }
    template <class Asked> Value& at(const Asked& key) {
        if (Value* found = Find(key)) return *found;
        throw std::out_of_range("a map has no such key");
    }
    template <class Asked> const Value& at(const Asked& key) const { return const_cast<OrderedMap*>(this)->at(key); }

    Value& operator[](const Key& key) {
        if (Value* found = Find(key)) return *found;
        entries.emplace_back(key, Value{});
        if (entries.size() * 2 > places.size())
            places.clear();
        else
            AddPlace(entries.size() - 1);
        return entries.back().second;
    }

    bool Remove(const Key& key) {
        size_t place = PlaceOf(key);
        if (place >= entries.size()) return false;
        entries.erase(entries.begin() + long(place));
        places.clear();
        return true;
    }

private:
    static constexpr size_t kLarge = 24;  // from here on a look-up beside the entries pays

    template <class Asked> size_t PlaceOf(const Asked& key) const {
        if (entries.size() < kLarge) {
            size_t place = 0;
            while (place < entries.size() && !(entries[place].first == key)) ++place;
            return place;
        }
        if (places.empty()) {
            places.resize(std::bit_ceil(entries.size() * 4));
            for (size_t i = 0; i < entries.size(); ++i) AddPlace(i);
        }
        size_t slot = SlotOf(Key(key));
        while (places[slot] && !(entries[places[slot] - 1].first == key)) slot = SlotAfter(slot);
        return places[slot] ? places[slot] - 1 : entries.size();
    }

    void AddPlace(size_t place) const {
        size_t slot = SlotOf(entries[place].first);
        while (places[slot]) slot = SlotAfter(slot);
        places[slot] = uint32_t(place + 1);
    }
    size_t SlotOf(const Key& key) const {
        const uint64_t spread = std::hash<Key>()(key) * 0x9E3779B97F4A7C15ull;
        return size_t(spread >> 32) & (places.size() - 1);
    }
    size_t SlotAfter(size_t slot) const { return (slot + 1) & (places.size() - 1); }

    std::vector<Entry> entries;
    // A look-up by hash: places of entries, counted from 1, in twice as many slots or more. Empty until the map is
    // large. Written by hand: the standard one costs every file that lists such a field a tenth of a second.
    mutable std::vector<uint32_t> places;
};

}  // namespace engine
