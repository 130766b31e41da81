/*
 * Gives a colour for a time from two lists of keys, one for the colour and one for its opacity,
 * which may have different times. The constructor sorts both, as the search in Between needs.
 * Reading splits each key of the content over the two lists; writing joins them again by sampling
 * the gradient at the times of both.
 */
#include "engine/motion/Gradient.h"

#include <algorithm>
#include <set>

#include "engine/data/Fields.h"
#include "engine/motion/Vectors.h"

namespace engine {

namespace {

template <class Key> void SortByTime(std::vector<Key>& keys) { std::ranges::stable_sort(keys, {}, &Key::time); }

// What `mix(key, next, part)` gives between the two keys about a time. `keys` is never empty.
template <class Key, class Mix> auto Between(const std::vector<Key>& keys, float time, Mix mix) {
    auto next = std::ranges::upper_bound(keys, time, {}, &Key::time);
    // Outside the keys the end key is mixed with itself, which keeps its value.
    if (next == keys.begin()) return mix(*next, *next, 0);
    if (next == keys.end()) return mix(keys.back(), keys.back(), 0);
    // The next key is strictly later, so this never divides by zero. Between keys at 0.2 and 0.6,
    // time 0.3 gives 0.25.
    return mix(next[-1], *next, (time - next[-1].time) / (next->time - next[-1].time));
}

}  // namespace

Gradient::Gradient(std::vector<ColorKey> colorKeys, std::vector<AlphaKey> alphaKeys)
    : colors(std::move(colorKeys)), alphas(std::move(alphaKeys)) {
    SortByTime(colors);
    SortByTime(alphas);
}

Color Gradient::At(float time) const {
    Color color;
    if (!colors.empty())
        color = Between(colors, Clamp01(time), [](const ColorKey& from, const ColorKey& to, float part) {
            // Opacity comes from the other list alone; whatever a colour key holds is dropped.
            return Blend(from.color, to.color, part).WithAlpha(1);
        });
    if (!alphas.empty())
        color.a = Between(alphas, Clamp01(time), [](const AlphaKey& from, const AlphaKey& to, float part) {
            return Blend(from.alpha, to.alpha, part);
        });
    return color;
}

void Gradient::ReadFrom(const Json& from) {
    // Filled apart and assigned at the end, so a bad key leaves the present gradient untouched.
    Gradient read;
    for (const Json& key : from.AsList()) {
        Color color;
        if (!key[0].IsNumber() || !Color::FromText(key[1].Text(), color))
            return Expected("a key of a gradient: [time, colour]", key);
        const float time = float(key[0].Number());
        read.colors.push_back({time, color});
        read.alphas.push_back({time, color.a});
    }
    if (read.colors.empty()) return Expected("a gradient: a list of times and colours", from);
    *this = Gradient(std::move(read.colors), std::move(read.alphas));
}

void Gradient::WriteTo(JsonWriter& to) const {
    // Sorted and without repeats: colours at 0 and 1 with opacities at 0, 0.5 and 1 give three
    // keys.
    std::set<float> times;
    for (const ColorKey& key : colors) times.insert(key.time);
    for (const AlphaKey& key : alphas) times.insert(key.time);
    to.BeginList();
    for (float time : times) {
        to.BeginList();
        to.Number(time);
        At(time).WriteTo(to);
        to.EndList();
    }
    to.EndList();
}

}  // namespace engine
