#pragma once

#include <cmath>
#include <vector>

#include "engine/data/Fields.h"

namespace engine {

// How a motion spreads over its time.
enum class Ease { Linear, OutQuad, InCubic, OutCubic, InSine, OutSine, InOutExpo, InBack, InBounce };

// A value that changes over time, usually while time goes from 0 to 1. Before its first and after its last key it keeps
// the end value. In content it is one of
//   "InOutExpo"                           an ease
//   [[0, 0], [0.6, 1.2], [1, 1]]          keys of time and value, with straight lines between them
//   [[0, 0, 0], [0.5, 1, 0], [1, 0, 0]]   the same with the slope at each key, for a round curve; a fourth number is
//                                         the slope out of the key, where it differs from the one into it
class Curve {
public:
    struct Key {
        Key(float time, float value) : Key(time, value, kStraight) {}
        Key(float time, float value, float slope) : Key(time, value, slope, slope) {}
        Key(float time, float value, float slopeIn, float slopeOut)
            : time(time), value(value), slopeIn(slopeIn), slopeOut(slopeOut) {}

        float time, value, slopeIn, slopeOut;
    };

    Curve(Ease ease = Ease::Linear) : ease(ease) {}
    explicit Curve(std::vector<Key> keys);

    float At(float time) const;
    float operator()(float time) const { return At(time); }

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;

private:
    static constexpr float kStraight = NAN;  // towards the neighbouring key
    static void Straighten(std::vector<Key>& keys);

    Ease ease;
    std::vector<Key> keys;  // by time; none: the ease alone
};

}  // namespace engine
