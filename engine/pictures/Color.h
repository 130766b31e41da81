#pragma once

#include <string_view>

namespace engine {

class Json;
class JsonWriter;

// A colour with its opacity, each part from 0 to 1. Content writes "#rrggbb", "#rrggbbaa" or a name: "white", "red" ...
struct Color {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    static const Color White, Black, Clear;

    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    friend Color operator*(const Color& x, const Color& y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
    friend bool operator==(const Color&, const Color&) = default;

    static bool FromText(std::string_view text, Color& color);  // false for what is no colour

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;
};

inline constexpr Color Color::White{1, 1, 1, 1};
inline constexpr Color Color::Black{0, 0, 0, 1};
inline constexpr Color Color::Clear{1, 1, 1, 0};

}  // namespace engine
