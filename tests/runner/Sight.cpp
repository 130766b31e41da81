/*
 * Takes a picture of the screen through a file and looks up colours in it. After a failed load the
 * object is false, and At mustn't be called.
 */
#include "tests/runner/Sight.h"

#include <SDL2/SDL_image.h>

using namespace engine;

Sight::Sight() {
    const std::string file = std::string(Settings::Folder()) + "/seen.png";
    Screen::SavePicture(file);
    SDL_Surface* loaded = IMG_Load(file.c_str());
    if (!loaded) return;
    picture = {SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGBA32, 0), SDL_FreeSurface};
    SDL_FreeSurface(loaded);
}

vec3 Sight::At(vec2 point) const {
    // Rows count from the top: of 600 rows, y 0 is row 599.
    const int x = std::clamp(int(point.x), 0, picture->w - 1),
              y = std::clamp(picture->h - 1 - int(point.y), 0, picture->h - 1);
    const auto* pixel = static_cast<const uint8_t*>(picture->pixels) + y * picture->pitch + x * 4;
    return vec3(pixel[0], pixel[1], pixel[2]) / 255.f;
}
