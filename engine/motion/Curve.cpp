/*
 * Gives a value for a time, from a named ease or from keys joined by cubics; an empty list of keys
 * means that the ease counts. The constructor sorts the keys and fills in missing slopes, so At
 * only has to search and interpolate. ReadFrom builds its keyed curves through the same
 * constructor.
 */
#include "engine/motion/Curve.h"

#include <algorithm>
#include <cmath>
#include <glm/gtc/constants.hpp>

#include "engine/motion/Vectors.h"

namespace engine {

namespace {

// Four parabolas of equal steepness. The arcs are tried from the last to the first, so the first
// match is the right one: 0.5 lies past 4/11 and gives 0.75 + 0.015625.
float BounceOut(float t) {
    struct Arc {
        float begin, low, height;
    };
    for (const Arc& arc :
         {Arc{10 / 11.f, 21 / 22.f, 0.984375f}, {8 / 11.f, 9 / 11.f, 0.9375f}, {4 / 11.f, 6 / 11.f, 0.75f}})
        if (t >= arc.begin) return 7.5625f * (t - arc.low) * (t - arc.low) + arc.height;
    return 7.5625f * t * t;
}

float InOutExpo(float u) {
    // The formula misses the ends slightly, giving about 0.0005 at 0, so they are returned as they
    // are.
    if (u <= 0 || u >= 1) return u;
    return u < 0.5f ? std::exp2(20 * u - 10) / 2 : 1 - std::exp2(10 - 20 * u) / 2;
}

float EaseAt(Ease ease, float u) {
    const float left = 1 - u;
    const float quarterTurn = glm::half_pi<float>() * u;
    switch (ease) {
        case Ease::OutQuad:
            return 1 - left * left;
        case Ease::InCubic:
            return u * u * u;
        case Ease::OutCubic:
            return 1 - left * left * left;
        case Ease::InSine:
            return 1 - std::cos(quarterTurn);
        case Ease::OutSine:
            return std::sin(quarterTurn);
        case Ease::InOutExpo:
            return InOutExpo(u);
        case Ease::InBack:
            // Negative until u is about 0.63: at 0.5 it gives about -0.088, a short move backwards
            // first.
            return u * u * (2.70158f * u - 1.70158f);
        case Ease::InBounce:
            return 1 - BounceOut(left);
        default:
            return u;
    }
}

// The cubic that leaves one key and enters the next with their slopes.
float Between(const Curve::Key& from, const Curve::Key& to, float time) {
    // Never 0 here, as At picks a next key later than `time` and a previous one that isn't. Slopes
    // are per unit of time, hence their factor `length` below.
    const float length = to.time - from.time;
    const float u = (time - from.time) / length;
    const float left = 1 - u;
    return left * left * ((1 + 2 * u) * from.value + u * length * from.slopeOut) +
           u * u * ((1 + 2 * left) * to.value - left * length * to.slopeIn);
}

}  // namespace

// Replaces each NaN slope by that of the line to the neighbour. In [0, 0], [0.6, 1.2], [1, 1] the
// middle key gets 2 in and -0.5 out. Keys at the same time get 0 instead of a division by zero.
void Curve::Straighten(std::vector<Key>& keys) {
    for (size_t i = 0; i < keys.size(); ++i) {
        auto& key = keys[i];
        const auto slopeTo = [&](const Key& other) {
            return other.time == key.time ? 0 : (other.value - key.value) / (other.time - key.time);
        };
        if (std::isnan(key.slopeIn)) key.slopeIn = i > 0 ? slopeTo(keys[i - 1]) : 0;
        if (std::isnan(key.slopeOut)) key.slopeOut = i + 1 < keys.size() ? slopeTo(keys[i + 1]) : 0;
    }
}

Curve::Curve(std::vector<Key> list) : ease(Ease::Linear), keys(std::move(list)) {
    // Stable, so keys of equal time keep their order and make a jump; at that very time the later
    // one counts.
    std::ranges::stable_sort(keys, {}, &Key::time);
    Straighten(keys);
}

float Curve::At(float time) const {
    if (keys.empty()) return EaseAt(ease, Clamp01(time));
    auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    if (next == keys.begin()) return keys.front().value;
    if (next == keys.end()) return keys.back().value;
    return Between(next[-1], *next, time);
}

void Curve::ReadFrom(const Json& from) {
    if (from.IsText()) {
        keys.clear();
        return FromJson(from, ease);
    }
    std::vector<Key> list;
    for (const Json& key : from.AsList()) {
        std::vector<float> numbers;
        for (const Json& number : key.AsList())
            if (number.IsNumber()) numbers.push_back(float(number.Number()));
        // Entries that aren't numbers were left out above, so a differing count reveals them.
        if (numbers.size() < 2 || numbers.size() > 4 || numbers.size() != key.AsList().size())
            return Expected("a key of a curve: [time, value], with up to two slopes", key);
        // A third number also becomes the fourth, the slope out; with two numbers both slopes
        // become NaN for Straighten to fill.
        numbers.resize(4, numbers.size() > 2 ? numbers[2] : kStraight);
        list.emplace_back(numbers[0], numbers[1], numbers[2], numbers[3]);
    }
    if (list.empty()) return Expected("a curve: the name of an ease, or a list of keys", from);
    *this = Curve(std::move(list));
}

void Curve::WriteTo(JsonWriter& to) const {
    if (keys.empty()) return to.Text(detail::WriteKey(ease));
    to.BeginList();
    for (const Key& key : keys) {
        to.BeginList();
        // The slopes are written as filled in, so straight lines come back as keys with four
        // numbers.
        for (float number : {key.time, key.value, key.slopeIn, key.slopeOut}) to.Number(number);
        to.EndList();
    }
    to.EndList();
}

}  // namespace engine
