#pragma once

#include <memory>
#include <optional>

#include "engine/data/Fields.h"
#include "engine/pictures/Color.h"
#include "engine/pictures/making/Bitmap.h"

namespace engine {

enum class Shape { Box, Ellipse, Polygon, Curve, Bubbles };

// One colour, or several from top to bottom.
struct Fill {
    std::vector<Color> colors{Color::White};

    Color At(float part) const;  // from 0 at the top to 1 at the bottom

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;
};

class Recipe;

// One of the things that a picture is put together from. Lengths are units of the UI, points lie around the picture's
// middle, y is up.
struct Layer {
    // What it is: one of these three.
    std::optional<Shape> shape;
    std::string picture;            // another picture by its name
    std::string image;              // a file below content
    const Recipe* other = nullptr;  // the other picture

    // Where it is.
    glm::vec2 at{0};
    glm::vec2 size{0};  // 0: as large as the picture
    float inset = 0;    // smaller by so much on each side
    float rotate = 0;   // degrees, to the left
    bool flip = false;  // left and right

    // How an image or another picture looks.
    Color tint = Color::White;
    glm::vec4 crop{0, 0, 1, 1};  // the piece that is taken: left, bottom, right, top

    // How a shape looks.
    Fill fill;
    float corner = 0;                // its radius; a polygon grows by it
    std::vector<glm::vec2> points;   // of a polygon, or on a curve, where one that is given twice is a sharp corner
    std::vector<glm::vec3> bubbles;  // x, y, radius: they melt into one
    float outline = 0;               // width, within the shape
    Color outlineColor{0.42f, 0.25f, 0.14f, 1};

    float blur = 0;
    bool inside = false;  // seen only on what the layers before it have drawn
    glm::vec2 shadow{0};  // where it falls
    float shadowBlur = 0;
    Color shadowColor{0, 0, 0, 0};

    FIELDS(shape, picture, image, at, size, inset, rotate, flip, tint, crop, fill, corner, points, bubbles, outline,
           outlineColor, blur, inside, shadow, shadowBlur, shadowColor)
};

// How a picture is made. Once it is found, any thread may draw it. A line of content/pictures says it:
//   "photo": "images/Photo.png",
//   "cream panel": { "shape": "Box", "corner": 24, "fill": ["#fffdf5", "#f3e3c3"], "outline": 4 },
//   "two ears": { "size": 128, "layers": [ { "picture": "ear", "rotate": 20 }, { "picture": "ear", "rotate": -20 } ] }
class Recipe {
public:
    static const Recipe* Find(std::string_view name);  // none when content has no such picture
    static std::vector<std::string> Names();           // after a `Find`
    static void Forget();

    // A picture drawn at some number of pixels per unit. Its box is what `Size` measures; shadows reach beyond it.
    struct Drawn {
        Bitmap bitmap;
        glm::ivec2 margin{0};  // around the box, on each side
    };
    Drawn Draw(float pixelsPerUnit) const;

    glm::vec2 Size() const { return size; }
    float Border() const { return border; }  // of a panel: how large its corners are, which keep their size
    bool IsPanel() const { return isPanel; }
    float FinestDetail() const;  // pixels per unit beyond which it is too large for a page
    std::string Key() const;     // all that decides how it looks

    explicit Recipe(const Json& from);

private:
    void Complete();
    glm::vec2 Reach() const;  // how far its layers reach beyond its box

    glm::vec2 size{0};
    std::vector<Layer> layers;
    float border = 0;
    bool isPanel = false;
    std::string text;
};

}  // namespace engine
