#pragma once

#include <vector>

#include "engine/pictures/Color.h"

namespace engine {

// A colour that changes while time goes from 0 to 1. In content: [[0, "#00000000"], [1, "#000000b0"]]
class Gradient {
public:
    struct ColorKey {
        float time;
        Color color;  // its opacity stands in the other list
    };
    struct AlphaKey {
        float time, alpha;
    };

    Gradient() = default;
    Gradient(std::vector<ColorKey> colors, std::vector<AlphaKey> alphas);

    Color At(float time) const;
    Color operator()(float time) const { return At(time); }

    const std::vector<ColorKey>& Colors() const { return colors; }
    const std::vector<AlphaKey>& Alphas() const { return alphas; }

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;

private:
    std::vector<ColorKey> colors;  // both by time; none: white, and opaque
    std::vector<AlphaKey> alphas;
};

}  // namespace engine
