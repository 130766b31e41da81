#pragma once

#include <algorithm>
#include <cstdint>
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

// The colour that lies `part` of the way from one to the other.
inline Color Blend(const Color& from, const Color& to, float part) {
    const auto mix = [part](float a, float b) { return a * (1 - part) + b * part; };
    return {mix(from.r, to.r), mix(from.g, to.g), mix(from.b, to.b), mix(from.a, to.a)};
}

// A colour as pixels hold it: a byte for each part, red in the lowest.
inline uint8_t ToByte(float part) { return uint8_t(std::clamp(part, 0.f, 1.f) * 255 + 0.5f); }
inline uint32_t ToPixel(const Color& color) {
    return uint32_t(ToByte(color.r)) | uint32_t(ToByte(color.g)) << 8 | uint32_t(ToByte(color.b)) << 16 |
           uint32_t(ToByte(color.a)) << 24;
}

inline Color FromPixel(uint32_t pixel) {
    const auto part = [pixel](int shift) { return float(pixel >> shift & 0xff) / 255; };
    return {part(0), part(8), part(16), part(24)};
}

inline constexpr Color Color::White{1, 1, 1, 1};
inline constexpr Color Color::Black{0, 0, 0, 1};
inline constexpr Color Color::Clear{1, 1, 1, 0};

}  // namespace engine
