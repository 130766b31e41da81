#pragma once

#include <memory>

#include "engine/Engine.h"

struct SDL_Surface;

// What a player sees at this moment. Points are window pixels, origin bottom left.
class Sight {
public:
    Sight();
    explicit operator bool() const { return bool(picture); }
    engine::vec3 At(engine::vec2 point) const;  // its colour

private:
    std::shared_ptr<SDL_Surface> picture;
};
