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
    Level* levels = CopiesOf(look).levels;
    float fineness = Pages::Detail() * 2;
    int at = 0;
    for (; at < kLevels - 1; ++at, fineness /= 2)
        if (pixelsPerUnit > fineness / 2 * kClose && finest > fineness / 2) break;
    if (at == 0 && !levels[0].IsThere() && !IsReady(levels[0])) ++at, fineness /= 2;
    Level& level = levels[at];
    if (!level.IsThere()) {
        level.pixelsPerUnit = std::min(fineness, finest);
        Draw(level, look);
    }
    Pages::MarkSeen(*level.spot);
    return level;
}

// The finest level takes longest to draw, and many things pass through it only for a moment, as when they bounce. So
// the next one stands in for it until something rests, and the artist is done. When many come at once, as the camera
// goes near, they take turns.
bool PictureSource::IsReady(Level& level) const {
    constexpr int kMoment = 10;  // frames
    constexpr int kInOneFrame = 2;
    static int frame = 0, taken = 0;
    if (!Artist::IsAtWork()) return true;
    const int now = Clock::FrameNumber();
    if (std::exchange(level.last, now) < now - 1) level.since = now;
    if (now - level.since < kMoment) return false;
    if (!level.order) level.order = Artist::Ask(*Recipe::Find(name), std::min(Pages::Detail() * 2, finest));
    if (std::exchange(frame, now) != now) taken = 0;
    return *level.order && ++taken <= kInOneFrame;
}

namespace {

// What the darkest and the brightest parts become.
void SetTones(Pixels& pixels, const Color& dark, const Color& light) {
    for (uint32_t& pixel : pixels.bytes) {
        const Color color = FromPixel(pixel);
        const float brightness = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
        pixel = ToPixel(Blend(dark, light, brightness).WithAlpha(color.a));
    }
}

std::string KeyOf(const Recipe& recipe, float pixelsPerUnit) { return Text(recipe.Key(), " ", pixelsPerUnit); }

Print PrintOf(const Recipe& recipe, float pixelsPerUnit) {
    Recipe::Drawn drawn = recipe.Draw(pixelsPerUnit);
    return {std::move(drawn.bitmap), {drawn.margin.x, drawn.margin.y}};
}

}  // namespace

void PictureSource::Keep(const Recipe& recipe, float pixelsPerUnit) {
    Pages::Keep(KeyOf(recipe, pixelsPerUnit), [&] { return PrintOf(recipe, pixelsPerUnit); });
}

void PictureSource::Draw(Level& level, const PictureLook& look) const {
    const auto describe = [this] { return Text("the picture \"", name, "\""); };
    const SlowFrames::Part part(describe);
    const Recipe* recipe = Recipe::Find(name);
    if (!recipe) return void(level.spot = std::make_shared<Spot>());
    const auto draw = [&] { return PrintOf(*recipe, level.pixelsPerUnit); };
    const auto setTones = [&](Pixels& pixels) {
        if (look.isToned) SetTones(pixels, FromPixel(look.dark), FromPixel(look.light));
    };
    level.spot = Pages::Put(KeyOf(*recipe, level.pixelsPerUnit), draw, setTones);
}

}  // namespace engine
