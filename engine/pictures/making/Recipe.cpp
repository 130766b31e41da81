/*
 * Turns descriptions in JSON into layers and draws them into a bitmap. A new recipe reads its
 * layers, drops those of which nothing could be seen, and works out its size and border. Draw then
 * goes through the layers in order: each is drawn into a piece of its own, blurred, and put over
 * the result, after its shadow if it has one. A layer may show another recipe, which Recipe::Find
 * makes at the first request and keeps until Forget. Find, Names and Forget share two maps without
 * a lock, so they mustn't run at the same time; Draw changes nothing in the recipe.
 */
#include "engine/pictures/making/Recipe.h"

#include <SDL_image.h>

#include <algorithm>
#include <filesystem>
#include <map>

#include "engine/app/Log.h"
#include "engine/data/Content.h"
#include "engine/pictures/making/Shapes.h"

namespace engine {

using glm::ivec2;
using glm::vec2;
using glm::vec4;

// --- Reading ---

Color Fill::At(float part) const {
    // With three colours, 0.75 gives place 1.5: halfway between the second and the third. At 1
    // both indices are the last colour. The list must not be empty, as its size less one would
    // wrap around.
    const float place = std::clamp(part, 0.f, 1.f) * float(colors.size() - 1);
    const size_t first = std::min(size_t(place), colors.size() - 1), second = std::min(first + 1, colors.size() - 1);
    return Blend(colors[first], colors[second], place - float(first));
}

// Null keeps the colours there are. An empty list gives one white, so that At has something to
// read.
void Fill::ReadFrom(const Json& from) {
    if (from.IsNull()) return;
    colors.assign(from.IsList() ? std::max<size_t>(from.AsList().size(), 1) : 1, Color::White);
    if (!from.IsList()) return colors[0].ReadFrom(from);
    for (size_t i = 0; i < from.AsList().size(); ++i) colors[i].ReadFrom(from[i]);
}

// One colour is written as a list too; ReadFrom takes either form.
void Fill::WriteTo(JsonWriter& to) const {
    to.BeginList();
    for (const Color& color : colors) color.WriteTo(to);
    to.EndList();
}

namespace {

constexpr float kPlainSize = 100;  // of a shape that doesn't say it

// A picture of several layers.
struct Whole {
    // 0 leaves it to Complete.
    vec2 size{0};
    std::optional<float> border;  // a panel: so much of each side keeps its size
    std::vector<Layer> layers;
    FIELDS(size, border, layers)
};

// A picture of one layer says all in one place.
struct Single : Layer {
    std::optional<float> border;
    FIELDS_OF(Layer, border)
};

bool SaysWhat(const Layer& layer) { return layer.shape || !layer.picture.empty() || !layer.image.empty(); }

std::string ImagePath(const Layer& layer) { return Content::PathOf(layer.image); }

// Reads the file anew at each call: for the check, perhaps for the size, and again for each
// drawing.
Bitmap ReadImage(const Layer& layer) {
    const std::string path = ImagePath(layer);
    return Bitmap::FromImage(path.empty() ? nullptr : IMG_Load(path.c_str()));
}

// Where nothing would be seen of a layer, one error line says why.
bool CanBeDrawn(const Layer& layer, const Json& from) {
    // Needs `other` to be set before. A picture that contains itself ends here too: while a is
    // being made from b, and b from a, the inner request for a finds null and b loses that layer.
    if (!SaysWhat(layer))
        Mistake(from, "expected a \"shape\", \"picture\" or \"image\"");
    else if (!layer.image.empty() && ReadImage(layer).IsEmpty())
        Mistake(from, Text("the image \"", layer.image, "\" is missing or damaged"));
    else if (!layer.picture.empty() && !layer.other)
        NoSuch("picture", layer.picture, Recipe::Names(), from);
    else
        return true;
    return false;
}

}  // namespace

// Takes three forms: a text is the path of an image, an object without "layers" is one layer, and
// one with them is a whole picture. The JSON is kept as text for Key.
Recipe::Recipe(const Json& from) : text(from.Write()) {
    Whole whole;
    if (from.IsText()) {
        Layer only;
        only.image = from.Text();
        whole.layers = {only};
    } else if (from["layers"].IsNull()) {
        Single only;
        FromJson(from, only);
        whole = {only.size, only.border, {only}};
    } else {
        FromJson(from, whole);
    }
    layers.reserve(whole.layers.size());
    for (Layer& layer : whole.layers) {
        // Must come before Complete, as SpanOf measures the points of a polygon but not those of a
        // curve.
        if (layer.shape == Shape::Curve) MakePolygon(layer);
        layer.other = Find(layer.picture);
        if (CanBeDrawn(layer, from)) layers.push_back(std::move(layer));
    }
    size = whole.size;
    border = whole.border.value_or(0);
    // A border of 0 still makes a panel; without any, Complete decides.
    isPanel = whole.border.has_value();
    Complete();
}

// Works out what content left open: the size, and what of a plain box keeps its size when it is stretched.
void Recipe::Complete() {
    // The first layer that can tell a size decides. The points of a polygon lie around the middle,
    // so the farther side counts twice: from -10 to 30 is 60 wide. A box or an ellipse without a
    // size tells nothing.
    for (Layer& layer : layers) {
        if (size != vec2(0)) break;
        if (layer.size != vec2(0))
            size = layer.size;
        else if (!layer.image.empty())
            size = [&](const Bitmap& image) { return vec2(image.Width(), image.Height()); }(ReadImage(layer));
        else if (layer.other)
            size = layer.other->size;
        else if (layer.shape == Shape::Polygon || layer.shape == Shape::Bubbles)
            size = 2.f * glm::max(SpanOf(layer, {}).max, -SpanOf(layer, {}).min);
    }
    if (size == vec2(0)) size = vec2(kPlainSize);
    // Never 0 from here on, as other code divides by it.
    size = glm::clamp(size, vec2(1), vec2(2000));
    // Such a layer then follows the picture's size as Draw rounds it to whole pixels, and counts
    // as a plain box below.
    for (Layer& layer : layers)
        if (layer.size == size) layer.size = vec2(0);

    // all_of is true for no layers at all, hence the first test.
    const bool areAllBoxes = !layers.empty() && std::ranges::all_of(layers, [&](const Layer& layer) {
        return layer.shape == Shape::Box && layer.rotate == 0 && layer.size == vec2(0);
    });
    if (isPanel || !areAllBoxes) return;
    isPanel = true;
    // The layer that needs most decides. A box of 200 by 100 with a corner of 24 and an outline of
    // 4 gets 28.
    for (const Layer& layer : layers)
        border = std::max(border, std::min(layer.corner, std::min(size.x, size.y) / 2) + layer.inset + layer.outline +
                                      std::max(std::abs(layer.at.x), std::abs(layer.at.y)) + layer.blur);
    // Two borders must fit into the shorter side.
    border = std::min(border, std::min(size.x, size.y) / 2);
}

// --- All recipes of the content ---

namespace {

// Where a picture stands in content.
struct Source {
    // The entry stays text until Find wants it, so pictures that nobody uses aren't made into
    // recipes. File and line serve the error messages.
    std::string file;
    Json::Entry entry;
    Json Read() const { return Json::Parse(entry.text, nullptr, file, entry.line); }
};
// Empty until the first search, and again after Forget.
std::optional<std::map<std::string, Source, std::less<>>> sources;
// Layers and callers hold plain pointers to these recipes; the unique_ptr keeps them in place
// while others are added.
std::map<std::string, std::unique_ptr<Recipe>, std::less<>> recipes;

void FindSources() {
    sources.emplace();
    for (const std::string& file : Content::List("pictures"))
        for (Json::Entry& entry : Content::ReadEntries(file)) {
            const Source source{file + ".json", std::move(entry)};
            // The first one of a name wins. It is copied rather than moved, as the message below
            // still needs the text when the name was taken.
            const auto& [first, isNew] = sources->emplace(source.entry.name, source);
            if (isNew) continue;
            const std::string other = first->second.Read().Place();
            Mistake(source.Read(), Text("there are two pictures \"", source.entry.name, "\"; the other one: ", other));
        }
}

}  // namespace

const Recipe* Recipe::Find(std::string_view name) {
    if (auto found = recipes.find(name); found != recipes.end()) return found->second.get();
    if (!sources) FindSources();
    auto source = sources->find(name);
    if (source == sources->end()) return nullptr;
    recipes[std::string(name)];  // a picture that contains itself finds nothing here
    auto made = std::make_unique<Recipe>(source->second.Read());
    // The recipe is found in `recipes` from now on. The entry itself stays, for Names.
    source->second.entry.text = {};  // nobody asks twice
    return (recipes[std::string(name)] = std::move(made)).get();
}

std::vector<std::string> Recipe::Names() {
    std::vector<std::string> names;
    for (const auto& [name, source] : *sources) names.push_back(name);
    return names;
}

// Ends the life of each recipe that Find gave out, so no pointer to one may be used afterwards.
// The next Find reads content again.
void Recipe::Forget() {
    sources.reset();
    recipes.clear();
}

// An image adds the time it was last written, so a changed file gives another key. Another picture
// adds its whole key, and with it all that it contains.
std::string Recipe::Key() const {
    std::string key = text;
    for (const Layer& layer : layers) {
        std::error_code error;
        if (!layer.image.empty())
            key += Text(layer.image,
                        int64_t(std::filesystem::last_write_time(ImagePath(layer), error).time_since_epoch().count()));
        if (layer.other) key += layer.other->Key();
    }
    return key;
}

// A picture of 200 by 100 units that reaches nowhere beyond its box gives 4000 / 200 = 20.
float Recipe::FinestDetail() const {
    constexpr float kMostPixels = 4000;  // on a side: more don't fit on a page
    const vec2 whole = size + 2.f * Reach();
    return kMostPixels / std::max(whole.x, whole.y);
}

// --- Drawing ---

namespace {

// The piece of a picture that one of its layers covers: nothing of that layer is seen outside of it.
struct Piece {
    ivec2 from;
    Bitmap bitmap;

    // An end that lies before the start gives an empty piece.
    Piece(ivec2 from, ivec2 end) : from(from), bitmap(std::max(end.x - from.x, 0), std::max(end.y - from.y, 0)) {}
    ivec2 End() const { return from + ivec2(bitmap.Width(), bitmap.Height()); }
    vec4& At(int x, int y) { return bitmap.At(x - from.x, y - from.y); }  // a pixel of the picture
    const vec4& At(int x, int y) const { return bitmap.At(x - from.x, y - from.y); }
};

// Draws one layer of a picture, whose middle is the layer's as well.
class LayerDrawing {
public:
    LayerDrawing(const Layer& layer, vec2 pictureSize, ivec2 picturePixels, float pixelsPerUnit)
        : layer(layer),
          whole(picturePixels),
          pixelsPerUnit(pixelsPerUnit),
          size(layer.size == vec2(0) ? pictureSize : layer.size) {
        // The inset is taken from both sides. The smallest size keeps later divisions away from 0.
        size = glm::max(size - 2 * layer.inset, vec2(0.01f));
        const float turn = glm::radians(layer.rotate);
        // The layer's own axes as seen in the picture, where y is up: at 90 degrees `right` points
        // up and `up` points left.
        right = vec2(std::cos(turn), std::sin(turn));
        up = vec2(-right.y, right.x);
        // Must follow the line that derives `up`, or the flip would turn that over as well.
        if (layer.flip) right = -right;
    }

    Piece Draw() const {
        // A layer that has a shape as well as an image shows the shape.
        Piece drawn = layer.shape ? DrawShape() : DrawImage();
        drawn.bitmap.Blur(layer.blur * pixelsPerUnit);
        return drawn;
    }

    Piece DrawShadow(const Piece& of) const {
        const vec4 dark = Multiplied(layer.shadowColor);
        // Whole pixels, so that the shadow can copy the layer's alpha without mixing neighbours.
        // Pixels count downwards: a shadow of (0, -4) at 2 pixels per unit moves by 8 rows down.
        const ivec2 way(glm::round(layer.shadow * vec2(1, -1) * pixelsPerUnit));
        const float blur = layer.shadowBlur * pixelsPerUnit;
        Piece shadow = Within(of.from + way, of.End() + way, blur);
        // Within has cut the shadow off at the picture's edge, but the moved layer may reach
        // beyond it.
        const ivec2 first = glm::max(of.from + way, shadow.from), end = glm::min(of.End() + way, shadow.End());
        for (int y = first.y; y < end.y; ++y)
            for (int x = first.x; x < end.x; ++x) shadow.At(x, y) = dark * of.At(x - way.x, y - way.y).a;
        shadow.bitmap.Blur(blur);
        return shadow;
    }

private:
    static constexpr int kSquare = 8;  // pixels

    // With room for what a blur adds, as far as the picture reaches.
    Piece Within(ivec2 from, ivec2 end, float blur) const {
        const int room = Bitmap::ReachOfBlur(blur);
        // What lies outside the picture altogether shrinks to an empty piece.
        return {glm::clamp(from - room, ivec2(0), whole), glm::clamp(end + room, ivec2(0), whole)};
    }

    // The point of the layer's own space under the top left corner of one of the picture's pixels.
    vec2 ToOwn(vec2 pixel) const {
        // In a picture of 100 by 100 pixels at 2 per unit, pixel (70, 30) lies 10 units right of
        // the middle and 10 above it. Then the layer's place is taken off and its turn undone.
        const vec2 way = (pixel - vec2(whole) / 2.f) * vec2(1, -1) / pixelsPerUnit - layer.at;
        return {glm::dot(way, right), glm::dot(way, up)};
    }

    // The piece that a box of the layer's own space covers.
    Piece Around(const Span& span) const {
        const vec2 middle = (span.min + span.max) / 2.f, half = (span.max - span.min) / 2.f;
        const vec2 at = (right * middle.x + up * middle.y + layer.at) * vec2(1, -1) * pixelsPerUnit + vec2(whole) / 2.f;
        // The upright box around a turned one: half sides of 10 and 10 at 45 degrees reach about
        // 14.1 each way. One more pixel leaves room for the soft edge.
        const vec2 reach = (glm::abs(right) * half.x + glm::abs(up) * half.y) * pixelsPerUnit + 1.f;
        return Within(glm::floor(at - reach), glm::ceil(at + reach), layer.blur * pixelsPerUnit);
    }

    Piece DrawShape() const {
        const Span span = SpanOf(layer, size / 2.f);
        Piece piece = Around(span);
        const ivec2 end = piece.End();
        for (int y = piece.from.y; y < end.y; y += kSquare)
            for (int x = piece.from.x; x < end.x; x += kSquare)
                DrawSquare(piece, span, {x, y}, glm::min(ivec2(x, y) + kSquare, end));
        return piece;
    }

    // Most squares lie far from the shape's edge, where it doesn't matter how far.
    void DrawSquare(Piece& piece, const Span& span, ivec2 from, ivec2 end) const {
        // From the middle of a square to its corner it is about 0.71 of its side. The 1 covers the
        // soft edge, so beyond this reach a square is wholly in or out.
        constexpr float kReach = 1 + kSquare * 0.71f;
        const float rim = layer.outline * pixelsPerUnit;
        const float middle = ToEdge(vec2(from) + kSquare / 2.f);
        // An ellipse's distance is good near the edge alone, so all of its squares are worked out
        // in full. An outline moves the inner limit further in.
        const bool isNear = layer.shape == Shape::Ellipse || (middle < kReach && middle > -kReach - rim);
        if (!isNear && middle > 0) return;
        for (int y = from.y; y < end.y; ++y)
            for (int x = from.x; x < end.x; ++x) {
                const vec2 pixel = vec2(x, y) + 0.5f;
                const float distance = isNear ? ToEdge(pixel) : middle;
                // The edge is one pixel wide: half covered at 0, full from -0.5 inwards.
                const float seen = std::clamp(0.5f - distance, 0.f, 1.f);
                if (seen == 0) continue;
                // The fill starts where the outline ends. With a rim of 4, a distance of -2 shows
                // the outline and -6 the fill.
                const float filled = rim > 0 ? std::clamp(0.5f - distance - rim, 0.f, 1.f) : 1;
                // Measured along the layer's own height, so the colours turn with it.
                const Color fill = layer.fill.At((span.max.y - ToOwn(pixel).y) / (span.max.y - span.min.y));
                piece.At(x, y) = glm::mix(Multiplied(layer.outlineColor), Multiplied(fill), filled) * seen;
            }
    }

    // In pixels, negative inside.
    float ToEdge(vec2 pixel) const { return DistanceTo(layer, size / 2.f, ToOwn(pixel)) * pixelsPerUnit; }

    Piece DrawImage() const {
        const auto [source, margin] = Source();
        // The image can have gone since the recipe was made.
        if (source.IsEmpty()) return {ivec2(0), ivec2(0)};
        const vec4& crop = layer.crop;
        const vec2 box = vec2(source.Width(), source.Height()) - 2.f * vec2(margin);
        // The crop counts from the bottom, pixels from the top. From a box of 100 by 100 without
        // margin, {0.25, 0, 1, 0.5} takes 75 by 50 pixels, starting at (25, 50).
        const vec2 begin = vec2(margin) + vec2(crop.x, 1 - crop.w) * box;
        const vec2 taken = vec2(crop.z - crop.x, crop.w - crop.y) * box;
        // Source pixels per unit. The larger ratio lets all of it fit: 200 by 100 pixels in a size
        // of 50 by 50 give 4, so it is drawn 50 by 25.
        const float scale = std::max(taken.x / size.x, taken.y / size.y);  // it keeps its shape
        const auto toSource = [&](vec2 pixel) { return begin + taken / 2.f + ToOwn(pixel) * vec2(1, -1) * scale; };
        // One step in the picture is the same step in the source everywhere, so two points are
        // enough to find it.
        const vec2 across = toSource({1, 0}) - toSource({0, 0}), down = toSource({0, 1}) - toSource({0, 0});

        // What lies around the box of another picture is seen as well, but not beyond a cut.
        const vec2 first = begin - 1.f - vec2(crop.x > 0 ? 0 : margin.x, crop.w < 1 ? 0 : margin.y);
        const vec2 last = begin + taken + 1.f + vec2(crop.z < 1 ? 0 : margin.x, crop.y > 0 ? 0 : margin.y);
        const vec2 reach = (taken / 2.f + 1.f + vec2(margin)) / scale;
        Piece piece = Around({-reach, reach});
        const ivec2 end = piece.End();
        for (int y = piece.from.y; y < end.y; ++y)
            for (int x = piece.from.x; x < end.x; ++x) {
                // A pixel of the picture covers a slanted patch of the source, with this corner
                // and the sides `across` and `down`.
                const vec2 corner = toSource({x, y}), middle = corner + (across + down) / 2.f;
                if (glm::any(glm::lessThan(middle, first)) || glm::any(glm::greaterThan(middle, last))) continue;
                piece.At(x, y) = source.Mean(corner, across, down) * Multiplied(layer.tint);
            }
        return piece;
    }

    Recipe::Drawn Source() const {
        if (!layer.image.empty()) return {ReadImage(layer)};
        // Draws the other picture for the size it is shown at: 100 units shown as 50, at 4 pixels
        // per unit, are drawn at 2.
        const vec2 scale = size / layer.other->Size();
        return layer.other->Draw(pixelsPerUnit * std::max(scale.x, scale.y));
    }

    // Colours are multiplied by their alpha, which PutOver counts on, and so clear pixels add no
    // colour when pixels are mixed.
    static vec4 Multiplied(const Color& color) { return vec4(color.r, color.g, color.b, 1) * color.a; }

    // Not a copy: the recipe's layer must outlive the drawing.
    const Layer& layer;
    ivec2 whole;
    float pixelsPerUnit;
    vec2 size, right, up;
};

void PutOver(Bitmap& below, const Piece& above, bool onlyInside) {
    const ivec2 end = above.End();
    for (int y = above.from.y; y < end.y; ++y)
        for (int x = above.from.x; x < end.x; ++x) {
            vec4& pixel = below.At(x, y);
            // With `onlyInside`, what is clear below stays clear. Pieces were cut to the picture
            // when they were made, so no bounds are checked here.
            const vec4 added = above.At(x, y) * (onlyInside ? pixel.a : 1.f);
            pixel = pixel * (1 - added.a) + added;
        }
}

}  // namespace

// One reach for both sides of each axis, in units and at least 0, so the margin made from it
// leaves the box in the middle.
vec2 Recipe::Reach() const {
    vec2 reach(0);
    for (const Layer& layer : layers) {
        const vec2 half = (layer.size == vec2(0) ? size : layer.size) / 2.f - layer.inset;
        const Span span = layer.shape ? SpanOf(layer, half) : Span{-half, half};
        vec2 far = glm::max(glm::abs(span.min), glm::abs(span.max));
        // The other picture's reach grows or shrinks with it.
        if (layer.other) far += layer.other->Reach() * (2.f * half / layer.other->size);
        // A circle holds the layer at whatever angle: 30 and 40 become 50 both ways.
        if (layer.rotate != 0) far = vec2(glm::length(far));
        far += glm::abs(layer.at) + layer.blur * 1.5f;
        if (layer.shadowColor.a > 0) far = glm::max(far, far + glm::abs(layer.shadow) + layer.shadowBlur * 1.5f);
        reach = glm::max(reach, far - size / 2.f);
    }
    return reach;
}

Recipe::Drawn Recipe::Draw(float pixelsPerUnit) const {
    const ivec2 box = glm::max(ivec2(glm::round(size * pixelsPerUnit)), ivec2(1));
    Drawn drawn;
    // The 0.01 forgives rounding: a reach of 3.00001 pixels counts as 3 and not as 4, before the
    // rim is added.
    drawn.margin = ivec2(glm::ceil(Reach() * pixelsPerUnit - 0.01f)) + 1;  // a clear rim keeps tilted edges smooth
    const ivec2 pixels = box + 2 * drawn.margin;
    drawn.bitmap = Bitmap(pixels.x, pixels.y);
    // 33.3 units at 2 pixels each are 66.6, so the box has 67 pixels and the layers are drawn for
    // 33.5 units.
    const vec2 evenSize = vec2(box) / pixelsPerUnit;  // the size at which edges lie between pixels
    for (const Layer& layer : layers) {
        const LayerDrawing drawing(layer, evenSize, pixels, pixelsPerUnit);
        const Piece added = drawing.Draw();
        // The shadow is made from the finished, blurred layer but must be put down first, to lie
        // under it.
        if (layer.shadowColor.a > 0) PutOver(drawn.bitmap, drawing.DrawShadow(added), false);
        PutOver(drawn.bitmap, added, layer.inside);
    }
    return drawn;
}

}  // namespace engine
