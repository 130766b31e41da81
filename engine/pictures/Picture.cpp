#include "engine/pictures/Picture.h"

#include <map>

#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/app/SlowFrames.h"
#include "engine/data/DidYouMean.h"
#include "engine/pictures/making/PictureSource.h"

namespace engine {

Picture::Picture(std::string_view name) : source(name.empty() ? nullptr : PictureSource::Find(name)) {
    if (!source && !name.empty())
        LogError(Text("there is no picture \"", name, "\"", DidYouMean(name, Recipe::Names())));
}

bool Picture::Exists(std::string_view name) { return PictureSource::Find(name); }

const std::string& Picture::Name() const {
    static const std::string kNone;
    return source ? source->name : kNone;
}

glm::vec2 Picture::Size() const { return source ? source->size : glm::vec2(0); }

bool Picture::IsPaintedAt(glm::vec2 part) const { return source && source->IsPaintedAt(part); }

void Picture::ReadFrom(const Json& from) {
    if (from.IsNull()) return;
    if (!from.IsText()) return Expected("the name of a picture", from);
    PictureSource* found = from.Text().empty() ? nullptr : PictureSource::Find(from.Text());
    if (!found && !from.Text().empty()) return NoSuch("picture", from.Text(), Recipe::Names(), from);
    source = found;
}

void Picture::WriteTo(JsonWriter& to) const { to.Text(Name()); }

// --- What a name stands for ---

PictureSource* PictureSource::Find(std::string_view name) {
    static std::map<std::string, PictureSource, std::less<>> sources;  // pictures point to them for good
    if (auto found = sources.find(name); found != sources.end()) return &found->second;
    const Recipe* recipe = Recipe::Find(name);
    if (!recipe) return nullptr;
    PictureSource& source = sources[std::string(name)];
    source.name = name;
    source.size = recipe->Size();
    source.border = recipe->Border();
    source.isPanel = recipe->IsPanel();
    source.finest = recipe->FinestDetail();
    Artist::Expect(*recipe);
    return &source;
}

PictureSource::Copies& PictureSource::CopiesOf(const PictureLook& look) {
    if (std::exchange(edition, Pages::Edition()) != Pages::Edition()) copies.clear();
    for (Copies& known : copies)
        if (known.look == look) return known;
    return copies.emplace_back(Copies{look, {}});
}

const PictureSource::Level& PictureSource::At(float pixelsPerUnit, const PictureLook& look) {
    constexpr float kClose = 1.02f;  // nobody sees the difference
    constexpr int kCoarser = 2;      // levels by which another one may stand in
    Level* levels = CopiesOf(look).levels;
    float fineness = Pages::Detail() * 2;
    int at = 0;
    for (; at < kLevels - 1; ++at, fineness /= 2)
        if (pixelsPerUnit > fineness / 2 * kClose && finest > fineness / 2) break;
    const int last = std::min(at + kCoarser, kLevels - 1);
    for (;; ++at, fineness /= 2) {
        Level& level = levels[at];
        if (level.IsThere()) break;
        level.pixelsPerUnit = std::min(fineness, finest);
        if (at == last || IsReady(level, look, at == 0)) {
            Draw(level, look);
            break;
        }
        if (at > 0 && levels[at - 1].IsThere()) {  // a finer one is as good
            --at;
            break;
        }
    }
    Pages::MarkSeen(*levels[at].spot);
    return levels[at];
}

namespace {

// Pictures that come to the screen at once take turns, so that no frame is long. The first one always comes.
bool HasTurn(float pixels) {
    constexpr float kInOneFrame = 100'000;
    static int frame = 0;
    static float taken = 0;
    const int now = Clock::FrameNumber();
    if (std::exchange(frame, now) != now) taken = 0;
    if (taken > 0 && taken + pixels > kInOneFrame) return false;
    taken += pixels;
    return true;
}

// `dark` and `light` are what the darkest and the brightest parts become.
void SetTones(Pixels& pixels, const Color& dark, const Color& light) {
    constexpr uint32_t kRed = 77, kGreen = 150, kBlue = 28;  // parts of 255 in how bright a pixel is
    uint32_t tones[256];
    for (int i = 0; i < 256; ++i) tones[i] = ToPixel(Blend(dark, light, float(i) / 255).WithAlpha(0));
    for (uint32_t& pixel : pixels.bytes) {
        const uint32_t red = pixel & 0xff, green = pixel >> 8 & 0xff, blue = pixel >> 16 & 0xff;
        pixel = tones[(red * kRed + green * kGreen + blue * kBlue + 127) / 255] | (pixel & 0xff000000);
    }
}

std::string KeyOf(const Recipe& recipe, float pixelsPerUnit) { return Text(recipe.Key(), " ", pixelsPerUnit); }

Pixels DrawAnew(const Recipe& recipe, float pixelsPerUnit) {
    const auto [bitmap, margin] = recipe.Draw(pixelsPerUnit);
    return {bitmap.Width(), bitmap.Height(), {margin.x, margin.y}, bitmap.ToBytes()};
}

Pixels Drawn(const Recipe& recipe, float pixelsPerUnit, const PictureLook& look) {
    Pixels pixels = Pages::Drawn(KeyOf(recipe, pixelsPerUnit), [&] { return DrawAnew(recipe, pixelsPerUnit); });
    if (look.isToned) SetTones(pixels, FromPixel(look.dark), FromPixel(look.light));
    return pixels;
}

}  // namespace

// A thumbnail is fine enough for a finger.
bool PictureSource::IsPaintedAt(glm::vec2 part) {
    constexpr float kAcross = 32;
    constexpr uint32_t kSeen = 128;
    const Recipe* recipe = thumbnail.bytes.empty() ? Recipe::Find(name) : nullptr;
    if (recipe) thumbnail = DrawAnew(*recipe, kAcross / std::max(size.x, size.y));
    const glm::ivec2 whole(thumbnail.width, thumbnail.height), margin(thumbnail.notes[0], thumbnail.notes[1]);
    const glm::ivec2 at(glm::floor(glm::vec2(margin) + glm::vec2(part.x, 1 - part.y) * glm::vec2(whole - 2 * margin)));
    if (glm::any(glm::lessThan(at, glm::ivec2(0))) || glm::any(glm::greaterThanEqual(at, whole))) return false;
    return thumbnail.bytes[size_t(at.y * whole.x + at.x)] >> 24 >= kSeen;
}

// A level that takes long is left to the `Artist`, and a coarser one stands in for it until he is done. The finest one
// is needed only by a picture that rests: many pass through it for a moment, as when they bounce.
bool PictureSource::IsReady(Level& level, const PictureLook& look, bool isFinest) const {
    constexpr int kMoment = 10;       // frames
    constexpr float kSmall = 40'000;  // pixels that are read from the cache
    constexpr float kToDraw = 20;     // times as long as that
    const Recipe* recipe = Artist::IsAtWork() ? Recipe::Find(name) : nullptr;
    if (!recipe) return true;
    if (isFinest) {
        const int now = Clock::FrameNumber();
        if (std::exchange(level.last, now) < now - 1) level.since = now;
        if (now - level.since < kMoment) return false;
    }
    const float fineness = level.pixelsPerUnit, pixels = size.x * size.y * fineness * fineness;
    if (!level.order || !level.order->draw) {  // or it was forgotten
        const float cost = pixels * (PixelCache::Lacks(KeyOf(*recipe, fineness)) ? kToDraw : 1);
        if (cost <= kSmall && HasTurn(cost)) return true;
        level.order = Artist::Ask([=] { return Drawn(*recipe, fineness, look); });
    }
    return level.order->isDone && HasTurn(pixels);
}

void PictureSource::Keep(const Recipe& recipe, float pixelsPerUnit) {
    Pages::Keep(KeyOf(recipe, pixelsPerUnit), [&] { return DrawAnew(recipe, pixelsPerUnit); });
}

void PictureSource::Draw(Level& level, const PictureLook& look) const {
    const auto describe = [this] { return Text("the picture \"", name, "\""); };
    const SlowFrames::Part part(describe);
    const auto order = std::exchange(level.order, nullptr);
    const Recipe* recipe = Recipe::Find(name);
    if (order && order->isDone)
        level.spot = Pages::Put(order->pixels);
    else
        level.spot = recipe ? Pages::Put(Drawn(*recipe, level.pixelsPerUnit, look)) : std::make_shared<Spot>();
}

}  // namespace engine
