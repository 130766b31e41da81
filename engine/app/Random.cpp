/*
 * Draws whole numbers, fractions and weighted choices from one shared generator, seeded by the
 * system until Seed sets a repeatable start.
 */
#include "engine/app/Random.h"

#include <cmath>
#include <random>

namespace engine {

namespace {

std::mt19937_64& Source() {
    static std::mt19937_64 source{std::random_device()()};
    return source;
}

}  // namespace

void Random::Seed(uint64_t seed) { Source().seed(seed); }

int Random::Range(int from, int to) {
    return from >= to ? from : std::uniform_int_distribution<int>(from, to - 1)(Source());
}

float Random::Range(float from, float to) {
    constexpr uint32_t kSteps = 1u << 24;
    return std::lerp(from, to, float(std::uniform_int_distribution<uint32_t>(0, kSteps)(Source())) / kSteps);
}

int Random::Weighted(const std::vector<int>& weights) {
    int64_t total = 0;
    for (int weight : weights) total += std::max(weight, 0);
    if (total == 0) return -1;

    // With weights 2, 0, 3, a draw of 0 or 1 gives index 0 and 2 to 4 give index 2; a weight of 0
    // is passed over.
    int64_t left = std::uniform_int_distribution<int64_t>(0, total - 1)(Source());
    int index = 0;
    while ((left -= std::max(weights[size_t(index)], 0)) >= 0) ++index;
    return index;
}

}  // namespace engine
