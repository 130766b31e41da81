#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <vector>

struct SDL_Surface;

namespace engine {

// Pixels in the making, row by row from the top. Their colours are already multiplied with their opacity, so that they
// can be blurred and blended as they are.
class Bitmap {
public:
    Bitmap() = default;
    Bitmap(int width, int height) : width(width), height(height), pixels(size_t(width) * size_t(height)) {}

    // Both take the surface over; a null one gives an empty bitmap. Coloured glyphs come with their colours multiplied.
    static Bitmap FromImage(SDL_Surface* surface);
    static Bitmap FromColoredGlyph(SDL_Surface* surface);

    int Width() const { return width; }
    int Height() const { return height; }
    bool IsEmpty() const { return pixels.empty(); }
    glm::vec4& At(int x, int y) { return pixels[size_t(y) * size_t(width) + size_t(x)]; }
    const glm::vec4& At(int x, int y) const { return const_cast<Bitmap*>(this)->At(x, y); }

    // The colour at a point, blended from the nearest four pixels, or the mean of a parallelogram. Clear outside.
    glm::vec4 Sample(glm::vec2 point) const;
    glm::vec4 Mean(glm::vec2 corner, glm::vec2 across, glm::vec2 down) const;

    void Blur(float radius);
    static int ReachOfBlur(float radius);  // pixels that it adds on each side

    // The pixels as a page holds them: one byte for each of red, green, blue and opacity. Clear ones take the colour
    // of their neighbours, so that no dark rim shows where a picture is drawn smaller.
    std::vector<uint32_t> ToBytes() const;

private:
    int width = 0;
    int height = 0;
    std::vector<glm::vec4> pixels;
};

}  // namespace engine
