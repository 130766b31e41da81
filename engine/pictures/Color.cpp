/*
 * Reads colours from names or hex digits and writes them back as "#rrggbbaa". Both ways of reading
 * go through one number with red in the highest byte, the reverse of ToPixel's order.
 */
#include "engine/pictures/Color.h"

#include <charconv>
#include <cstdio>
#include <string>
#include <utility>

#include "engine/data/Fields.h"

namespace engine {

namespace {

constexpr std::pair<std::string_view, uint32_t> kNames[] = {
    {"white", 0xffffffff},  {"black", 0x000000ff}, {"clear", 0xffffff00},  {"grey", 0x808080ff},
    {"red", 0xe8453cff},    {"green", 0x4caf50ff}, {"blue", 0x3f8efcff},   {"yellow", 0xffd54fff},
    {"orange", 0xff9800ff}, {"brown", 0x6b4024ff}, {"purple", 0x9c5fd6ff}, {"pink", 0xff8ab5ff}};

Color FromBytes(uint32_t rgba) {
    const auto part = [&](int shift) { return float(rgba >> shift & 0xff) / 255; };
    return {part(24), part(16), part(8), part(0)};
}

}  // namespace

bool Color::FromText(std::string_view text, Color& color) {
    for (auto& [name, rgba] : kNames)
        if (name == text) return color = FromBytes(rgba), true;
    // The length counts the "#": six digits, or eight with opacity.
    if ((text.size() != 7 && text.size() != 9) || text[0] != '#') return false;
    uint32_t rgba = 0;
    const auto read = std::from_chars(text.data() + 1, text.data() + text.size(), rgba, 16);
    // Parsing stops at the first character that is no hex digit, so the end must be reached too.
    // `color` is untouched on failure.
    if (read.ec != std::errc() || read.ptr != text.data() + text.size()) return false;
    // Six digits get full opacity: "#ffcc00" becomes 0xffcc00ff.
    color = FromBytes(text.size() == 7 ? rgba << 8 | 0xff : rgba);
    return true;
}

void Color::ReadFrom(const Json& from) {
    if (from.IsNull()) return;
    if (!from.IsText() || !FromText(from.Text(), *this)) Expected("a colour like \"#ffcc00\"", from);
}

void Color::WriteTo(JsonWriter& to) const {
    // Room for "#", eight digits and the closing zero.
    char text[10];
    std::snprintf(text, sizeof(text), "#%02x%02x%02x%02x", ToByte(r), ToByte(g), ToByte(b), ToByte(a));
    to.Text(text);
}

}  // namespace engine
