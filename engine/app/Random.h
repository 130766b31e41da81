#pragma once

#include <algorithm>
#include <cstdint>
#include <utility>
#include <vector>

namespace engine {

// The one source of chance.
class Random {
public:
    static void Seed(uint64_t seed);
    static int Range(int from, int to);        // up to but not including `to`; `from` when both are equal
    static float Range(float from, float to);  // both ends count
    static float Part() { return Range(0.f, 1.f); }

    template <class List> static auto& Pick(List& list) { return list.at(size_t(Range(0, int(list.size())))); }

    // A stable sort by one fresh random key per element.
    template <class T> static void Shuffle(std::vector<T>& list) {
        std::vector<std::pair<float, T>> keyed;
        for (T& one : list) keyed.emplace_back(Part(), std::move(one));
        std::ranges::stable_sort(keyed, [](auto& a, auto& b) { return a.first < b.first; });
        for (size_t i = 0; i < list.size(); ++i) list[i] = std::move(keyed[i].second);
    }

    // An index, drawn as often as its weight says; -1 when no weight is above 0.
    static int Weighted(const std::vector<int>& weights);
};

}  // namespace engine
