#pragma once

#include <array>
#include <glm/glm.hpp>
#include <optional>
#include <vector>

#include "engine/pictures/Color.h"
#include "engine/pictures/Material.h"
#include "engine/pictures/Picture.h"
#include "engine/pictures/Ramp.h"

struct SDL_Renderer;

namespace engine {

struct PictureLook;

struct Box {
    glm::vec2 min{0};
    glm::vec2 max{0};
};

// How something flat lies on the window: takes points of its own x/y plane to window pixels, origin bottom left.
struct Flat {
    glm::vec2 origin{0};
    glm::vec2 right{1, 0};
    glm::vec2 up{0, 1};
    float unit = 1;  // the length of one unit of a picture in it: 1 in the UI, 0.01 in the world

    Flat() = default;
    explicit Flat(const glm::mat4& toWindow, float unit = 1)
        : origin(toWindow[3]), right(toWindow[0]), up(toWindow[1]), unit(unit) {}
    // How an object lies on the window, without multiplying both matrices: most of the product isn't needed.
    Flat(const glm::mat4& toWindow, const glm::mat4& object, float unit)
        : origin(Seen(toWindow, object[3]) + glm::vec2(toWindow[3])),
          right(Seen(toWindow, object[0])),
          up(Seen(toWindow, object[1])),
          unit(unit) {}
    glm::vec2 operator()(glm::vec2 point) const { return origin + right * point.x + up * point.y; }

private:
    static glm::vec2 Seen(const glm::mat4& toWindow, const glm::vec4& way) {
        return glm::vec2(toWindow[0]) * way.x + glm::vec2(toWindow[1]) * way.y + glm::vec2(toWindow[2]) * way.z;
    }
};

// Puts pictures, letters and plain areas on the window, each in front of those before it. All boxes, points and sizes
// are in the units of the `Flat`.
class Painter {
public:
    // Fills the box; a panel keeps its corners at any size. `part` is the piece that is seen, from (0, 0) to (1, 1).
    void Draw(const Picture& picture, const Box& box, const Flat& on, const Color& color = Color::White,
              const Material* material = nullptr, const Box& part = {{0, 0}, {1, 1}});
    void Fill(const Box& box, const Flat& on, const Color& color);

    // The area between four corners, in window pixels, in their order around it. Their colours run into each other.
    struct Corner {
        glm::vec2 at;
        Color color;
    };
    void Fill(const Corner (&corners)[4]);

    // Many areas of the ground at once, filled with the colours of the ramp. Each area names its four corners by their
    // numbers; a corner's tint colours what lies around it.
    struct RampCorner {
        glm::vec2 at;
        float along;
        uint32_t tint = ~0u;  // as pixels hold it
    };
    void Fill(const Ramp& ramp, float pixelsPerUnit, const std::vector<RampCorner>& corners,
              const std::vector<std::array<uint32_t, 4>>& areas);

    // `pen` is where the letter begins on the baseline, `size` the height of a line, `outline` the width of a rim
    // around the letter, drawn alone: draw the rims of a line first and its letters over them.
    void Draw(char32_t letter, float size, glm::vec2 pen, const Flat& on, Color color, float outline = 0);

    // Until `PopClip`, only what lies within the box (and within those pushed before) is seen. It fades towards the
    // edges, over `softEdge`.
    void PushClip(const Box& box, const Flat& on, glm::vec2 softEdge = glm::vec2(0));
    void PopClip();

    // What is drawn from now on has no colours but a sandy grey, like a button that can't be used.
    void SetMuted(bool isMutedNow) { isMuted = isMutedNow; }

    // The sun is at the upper left: what is drawn from now on is in its own colours there, and takes on this one
    // towards the lower right of the box. White: no shade.
    void SetShade(const Color& color, const Box& box = {}, const Flat& on = {});

    // Called by the screen, around all of the above.
    void Begin(glm::vec2 windowSize);
    void Finish(SDL_Renderer* renderer);
    int DrawCalls() const { return int(batches.size()); }

private:
    struct Vertex {
        glm::vec2 position;
        uint32_t color;
        glm::vec2 onPage;
    };
    using Quad = std::array<Vertex, 4>;
    struct Batch {  // what lies on one page, drawn by one call
        int page;
        size_t begin;
    };
    struct Piece;

    // A band of light across a box, leaning to the right.
    struct Light {
        glm::vec2 across;
        float offset;

        Light(const Box& box, const Flat& on, float slide, float lean);
        // 0 in its middle, ±1 at its edges.
        float At(glm::vec2 position) const { return glm::dot(across, position) + offset; }
    };

    void DrawPlain(PictureSource& picture, const Box& box, const Flat& on, uint32_t color, const PictureLook& look,
                   const Box* limits);
    void DrawPanel(PictureSource& picture, const Box& box, const Flat& on, uint32_t color, const PictureLook& look,
                   const Box* limits);
    void Put(int page, Piece piece, const Flat& on, uint32_t color, const Box* limits = nullptr);  // none: all of it
    bool IsNear(const Box& box, const Flat& on) const;
    void PutQuad(int page, const Quad& quad);
    void PutShape(const std::vector<Vertex>& shape);
    void PutLit(const std::vector<Vertex>& quad);
    void CutAtClip(std::vector<Vertex>& shape);
    static void Fade(Vertex& at, float part);
    void PutFading(std::vector<Vertex> shape);
    template <class Depth> static void Cut(std::vector<Vertex>& shape, Depth depth);

    std::vector<Quad> quads;
    std::vector<Batch> batches;
    struct Clip : Box {
        glm::vec2 softEdge{0};
    };
    std::vector<Clip> clips;  // the first one is the window
    bool isMuted = false;

    // Grows from 0 at the upper left of a box to 1 at its lower right.
    struct Shade {
        Color color;
        glm::vec2 across;
        float offset;

        uint32_t On(uint32_t pixel, glm::vec2 position) const;
    };
    std::optional<Shade> shade;
    std::optional<Light> light;  // only while the white shape on which it lies is drawn
};

}  // namespace engine
