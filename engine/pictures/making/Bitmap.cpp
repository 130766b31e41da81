/*
 * Turns SDL surfaces into floating-point pixels, resamples and blurs them, and packs them into
 * bytes. FromImage multiplies colours with opacity after reading, and the sampling and blurring
 * rely on that: a plain sum or mean of such pixels weighs each colour by its opacity. ToBytes
 * divides the opacity out again at the end.
 */
#include "engine/pictures/making/Bitmap.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "engine/pictures/Color.h"

namespace engine {

using glm::vec2;
using glm::vec3;
using glm::vec4;

Bitmap Bitmap::FromColoredGlyph(SDL_Surface* surface) {
    SDL_Surface* plain = surface ? SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_RGBA32, 0) : nullptr;
    // The conversion made a copy, so the original goes here, before the check, and is released on
    // failure too.
    SDL_FreeSurface(surface);
    if (!plain) return {};
    Bitmap read(plain->w, plain->h);
    for (int y = 0; y < read.height; ++y) {
        const auto* row = static_cast<const uint8_t*>(plain->pixels) + y * plain->pitch;
        for (int x = 0; x < read.width; ++x, row += 4) read.At(x, y) = vec4(row[0], row[1], row[2], row[3]) / 255.f;
    }
    SDL_FreeSurface(plain);
    return read;
}

Bitmap Bitmap::FromImage(SDL_Surface* surface) {
    Bitmap read = FromColoredGlyph(surface);
    for (vec4& pixel : read.pixels) pixel = vec4(vec3(pixel) * pixel.a, pixel.a);
    return read;
}

vec4 Bitmap::Sample(vec2 point) const {
    // Pixel centres lie at halves: 2.5 gives corner 2 and part 0, so pixel 2 alone, while 3.0
    // gives part 0.5, half each of 2 and 3.
    const vec2 corner = glm::floor(point - 0.5f);
    const vec2 part = point - 0.5f - corner;
    const auto at = [&](int x, int y) { return x < 0 || y < 0 || x >= width || y >= height ? vec4(0) : At(x, y); };
    const int x = int(corner.x), y = int(corner.y);
    return glm::mix(glm::mix(at(x, y), at(x + 1, y), part.x), glm::mix(at(x, y + 1), at(x + 1, y + 1), part.x), part.y);
}

vec4 Bitmap::Mean(vec2 corner, vec2 across, vec2 down) const {
    // One sample per pixel of length, so 2.5 takes three; the 0.01 keeps a length of 3.001 from
    // taking a fourth.
    const int columns = std::max(1, int(std::ceil(glm::length(across) - 0.01f)));
    const int rows = std::max(1, int(std::ceil(glm::length(down) - 0.01f)));
    vec4 sum(0);
    for (int i = 0; i < rows; ++i)
        for (int j = 0; j < columns; ++j)
            sum += Sample(corner + across * ((float(j) + 0.5f) / float(columns)) +
                          down * ((float(i) + 0.5f) / float(rows)));
    return sum / float(columns * rows);
}

namespace {

// The running mean along a row or column of `count` pixels that lie `step` apart.
void BlurLine(vec4* line, int count, size_t step, int reach, std::vector<vec4>& copy) {
    copy.resize(size_t(count));
    // The line is overwritten as the window moves along, but the old values still have to be
    // subtracted.
    for (int i = 0; i < count; ++i) copy[size_t(i)] = line[size_t(i) * step];
    vec4 sum(0);
    for (int i = 0; i < std::min(reach, count); ++i) sum += copy[size_t(i)];
    for (int i = 0; i < count; ++i) {
        if (i + reach < count) sum += copy[size_t(i + reach)];
        if (i - reach - 1 >= 0) sum -= copy[size_t(i - reach - 1)];
        // Divided by the full window even at the ends, so edges fade as if clear pixels lay
        // beyond. The maximum removes small negatives that rounding can leave in the running sum.
        line[size_t(i) * step] = glm::max(sum / float(2 * reach + 1), vec4(0));
    }
}

constexpr int kMeans = 3;  // so many plain means in a row look like one soft blur
// A radius of 4 gives 2, and three means then spread 6 pixels; below 1 it gives 0, and Blur does
// nothing.
int ReachOfMean(float radius) { return int(std::lround(radius / 2)); }

}  // namespace

int Bitmap::ReachOfBlur(float radius) { return kMeans * ReachOfMean(radius); }

void Bitmap::Blur(float radius) {
    const int reach = ReachOfMean(radius);
    if (reach < 1 || IsEmpty()) return;
    std::vector<vec4> copy;
    for (int turn = 0; turn < kMeans; ++turn) {
        for (int y = 0; y < height; ++y) BlurLine(&At(0, y), width, 1, reach, copy);
        for (int x = 0; x < width; ++x) BlurLine(&At(x, 0), height, size_t(width), reach, copy);
    }
}

namespace {

constexpr float kClear = 0.002f;

// A sum is enough, as ToBytes divides by the summed opacity; more opaque neighbours count for
// more.
vec4 NeighboursColor(const Bitmap& bitmap, int x, int y) {
    vec4 sum(0);
    for (int i = std::max(0, y - 1); i <= std::min(bitmap.Height() - 1, y + 1); ++i)
        for (int j = std::max(0, x - 1); j <= std::min(bitmap.Width() - 1, x + 1); ++j) sum += bitmap.At(j, i);
    return sum;
}

}  // namespace

std::vector<uint32_t> Bitmap::ToBytes() const {
    std::vector<uint32_t> bytes(pixels.size());
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const vec4& pixel = At(x, y);
            const vec4 color = pixel.a > kClear ? pixel : NeighboursColor(*this, x, y);
            // Only the colour may be borrowed, the opacity written is the pixel's own. The zero
            // avoids a division when the neighbours are clear too.
            const vec4 pure = color.a > 0 ? color / color.a : vec4(0);
            bytes[size_t(y) * size_t(width) + size_t(x)] = ToPixel({pure.r, pure.g, pure.b, pixel.a});
        }
    return bytes;
}

}  // namespace engine
