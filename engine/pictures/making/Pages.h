#pragma once

#include <array>
#include <functional>
#include <glm/glm.hpp>
#include <memory>
#include <string>

#include "engine/pictures/making/PixelCache.h"

struct SDL_Renderer;
struct SDL_Texture;

namespace engine {

// Where something drawn lies on the pages. When they are tidied it moves, or is gone: then it is to be put there again.
struct Spot {
    int page = -1;             // none: there is nothing to see
    glm::vec2 min{0}, max{0};  // in parts of the page, from its top left
    glm::ivec2 pixels{0};
    std::array<int, 3> notes{};
    int seen = 0;  // the frame in which it was drawn last
    bool isGone = false;
};

// The large textures that all pictures and letters share, so that a whole screen is a handful of draw calls.
class Pages {
public:
    static void Open(SDL_Renderer* renderer);
    static void Close();

    static std::shared_ptr<Spot> Put(const Pixels& pixels);

    // `draw` runs only when no earlier start of the game has kept its result. The key is everything that decides it.
    // Any thread may call them.
    static Pixels Drawn(const std::string& key, const std::function<Pixels()>& draw);
    static void Keep(const std::string& key, const std::function<Pixels()>& draw);  // for later

    // Around each frame. What is seen together lies on one page: when the last frame took many draw calls, and that can
    // be mended, it is gathered there.
    static void Begin(int drawCalls);
    static void Settle();  // what was put there since the last call can be drawn from now on
    static void Finish();  // waits until all is drawn, so that the driver lets go of what it was drawn from
    static void MarkSeen(Spot& spot) { spot.seen = frame; }

    static Spot White(int page);  // plain white, on this page if there is one
    static SDL_Texture* Texture(int page);

    // The pixels per unit of the UI that things are drawn for. Another one empties the pages.
    static float Detail();
    static void SetDetail(float wanted);
    static uint32_t Edition();  // a spot is good only as long as this stays the same
    static void Clear();

private:
    static void Tidy();

    static inline int frame = 0;
};

}  // namespace engine
