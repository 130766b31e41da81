#include "engine/pictures/making/Pages.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/app/Log.h"
#include "engine/app/SlowFrames.h"

namespace engine {

using glm::ivec2;
using glm::vec2;

namespace {

constexpr int kUsualSide = 4080;  // just under 64 MB: of more, Mesa's own renderer can't hold two in one go
constexpr int kWhiteSide = 4;
constexpr size_t kMostArrivals = 32;  // at once
constexpr size_t kAnyNumber = ~size_t(0);
constexpr int kGap = 1;  // else an enlarged picture would show a hair of its neighbour

// A page is filled from its top. What lies there ends in steps, from left to right, like a skyline upside down.
struct Step {
    int left, bottom;
};

struct Page {
    SDL_Texture* texture;
    std::vector<Step> steps{{0, 0}};
};

// Something on its way from an old page to another.
struct Move {
    SDL_Texture* from;
    SDL_Rect source;
    int page;
    SDL_Rect target;
};

// Something new on its way to its page.
struct Arrival {
    int page;
    SDL_Rect place;
    SDL_Texture* texture;
};

SDL_Renderer* renderer = nullptr;
int side = kUsualSide;
bool areInMemory = false;  // the processor draws, and no graphics card holds them
std::vector<Page> pages;
std::vector<Arrival> arrivals;
std::vector<std::shared_ptr<Spot>> spots;  // all that lies on the pages
float pixelsPerUnit = 1;
uint32_t edition = 1;

int EndOf(const std::vector<Step>& steps, size_t step) { return step + 1 < steps.size() ? steps[step + 1].left : side; }

// Takes the free place that is nearest to the top.
bool FindRoom(Page& page, ivec2 size, ivec2& place) {
    auto& steps = page.steps;
    size_t first = steps.size();
    place.y = side - size.y + 1;
    for (size_t i = 0; i < steps.size() && steps[i].left + size.x <= side; ++i) {
        int top = 0;
        for (size_t j = i; j < steps.size() && steps[j].left < steps[i].left + size.x && top < place.y; ++j)
            top = std::max(top, steps[j].bottom);
        if (top < place.y) first = i, place = {steps[i].left, top};
    }
    if (first == steps.size()) return false;

    const int right = place.x + size.x;
    size_t last = first;
    while (EndOf(steps, last) < right) ++last;
    const bool isWhole = EndOf(steps, last) == right;
    const Step rest{right, steps[last].bottom};
    steps[first].bottom = place.y + size.y;
    steps.erase(steps.begin() + long(first) + 1, steps.begin() + long(last) + 1);
    if (!isWhole) steps.insert(steps.begin() + long(first) + 1, rest);
    return true;
}

SDL_Texture* MakeTexture(SDL_TextureAccess access, ivec2 size) {
    SDL_Texture* texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, access, size.x, size.y);
    if (!texture) LogError(Text("no room for more pictures: ", SDL_GetError()));
    return texture;
}

void Upload(size_t page, ivec2 place, const Pixels& pixels) {
    SDL_Texture* texture = MakeTexture(SDL_TEXTUREACCESS_STATIC, {pixels.width, pixels.height});
    if (!texture) return;
    SDL_UpdateTexture(texture, nullptr, pixels.bytes.data(), pixels.width * int(sizeof(uint32_t)));
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_NONE);
    arrivals.push_back({int(page), {place.x, place.y, pixels.width, pixels.height}, texture});
    if (arrivals.size() == kMostArrivals) Pages::Settle();
}

bool AddPage() {
    SDL_Texture* texture = MakeTexture(SDL_TEXTUREACCESS_TARGET, ivec2(side));
    if (!texture) return false;
    SDL_SetRenderTarget(renderer, texture);
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 0);
    SDL_RenderClear(renderer);
    SDL_SetRenderTarget(renderer, nullptr);
    Pages::Finish();
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
    Page& page = pages.emplace_back(Page{texture});
    ivec2 place;
    FindRoom(page, ivec2(kWhiteSide + kGap), place);
    Upload(pages.size() - 1, place, {kWhiteSide, kWhiteSide, {}, std::vector<uint32_t>(kWhiteSide * kWhiteSide, ~0u)});
    return true;
}

ivec2 PlaceOf(const Spot& spot) { return ivec2(glm::round(spot.min * float(side))); }

// On the first page that has room, or on a new one while there are fewer than `mostPages`.
bool FindPlace(Spot& spot, size_t mostPages) {
    size_t page = 0;
    ivec2 place;
    while (page < pages.size() && !FindRoom(pages[page], spot.pixels + kGap, place)) ++page;
    if (page == pages.size() && (page >= mostPages || !AddPage() || !FindRoom(pages[page], spot.pixels + kGap, place)))
        return false;
    spot.page = int(page);
    spot.min = vec2(place) / float(side);
    spot.max = vec2(place + spot.pixels) / float(side);
    return true;
}

void ForgetArrivals() {
    for (const Arrival& arrival : arrivals) SDL_DestroyTexture(arrival.texture);
    arrivals.clear();
}

bool IsDrawnByProcessor(const SDL_RendererInfo& info) {
    constexpr unsigned kNameOfDriver = 0x1F01;  // GL_RENDERER
    if (info.flags & SDL_RENDERER_SOFTWARE) return true;
    const auto ask = reinterpret_cast<const char* (*)(unsigned)>(SDL_GL_GetProcAddress("glGetString"));
    const char* answer = ask ? ask(kNameOfDriver) : nullptr;
    const std::string_view name = answer ? answer : "";
    return name.starts_with("llvmpipe") || name.starts_with("softpipe");
}

}  // namespace

void Pages::Open(SDL_Renderer* newRenderer) {
    renderer = newRenderer;
    SDL_RendererInfo info;
    SDL_GetRendererInfo(renderer, &info);
    areInMemory = IsDrawnByProcessor(info);
    side = info.max_texture_width > 0 ? std::min(kUsualSide, info.max_texture_width) : kUsualSide;
}

void Pages::Close() {
    Clear();
    PixelCache::Close();
    renderer = nullptr;
}

std::shared_ptr<Spot> Pages::Put(const Pixels& pixels) {
    auto spot = std::make_shared<Spot>();
    const ivec2 size(pixels.width, pixels.height);
    if (!renderer || size.x == 0) return spot;
    if (std::max(size.x, size.y) > side - kWhiteSide - 2 * kGap) {
        LogError(Text("a picture of ", size.x, " x ", size.y, " pixels is too large to draw"));
        return spot;
    }
    spot->pixels = size;
    spot->notes = pixels.notes;
    spot->seen = frame;
    if (!FindPlace(*spot, kAnyNumber)) return std::make_shared<Spot>();
    Upload(size_t(spot->page), PlaceOf(*spot), pixels);
    spots.push_back(spot);
    return spot;
}

Pixels Pages::Drawn(const std::string& key, const std::function<Pixels()>& draw) {
    Pixels pixels;
    if (PixelCache::Find(key, pixels)) return pixels;
    pixels = draw();
    PixelCache::Add(key, pixels);
    return pixels;
}

void Pages::Keep(const std::string& key, const std::function<Pixels()>& draw) {
    if (PixelCache::Lacks(key)) PixelCache::Add(key, draw());
}

namespace {

constexpr int kNow = 2;  // frames in which all that is seen now was drawn

size_t MostPages() { return areInMemory ? 1 : 2; }  // unless what is seen now needs more

// How many pages hold what is seen now, and how many would do.
std::pair<size_t, size_t> PagesInUse(int frame) {
    constexpr float kUsed = 0.8f;  // of each page, at least, once things lie there in good order
    std::vector<bool> isUsed(pages.size());
    float area = 0;
    for (const auto& spot : spots) {
        if (frame - spot->seen > kNow) continue;
        isUsed[size_t(spot->page)] = true;
        area += float(spot->pixels.x + kGap) * float(spot->pixels.y + kGap);
    }
    return {size_t(std::ranges::count(isUsed, true)), size_t(std::ceil(area / (kUsed * float(side) * float(side))))};
}

}  // namespace

void Pages::Begin(int drawCalls) {
    constexpr int kMany = 8, kPause = 60;  // draw calls; frames
    static int tidied = 0;
    if (++frame < tidied + kPause || (drawCalls <= kMany && pages.size() <= MostPages())) return;
    const auto [inUse, needed] = PagesInUse(frame);
    if (inUse <= needed && pages.size() <= std::max(needed, MostPages())) return;
    tidied = frame;
    Tidy();
}

namespace {

// Fills one page after another. A driver that draws for several at once keeps all that they were drawn from.
void MoveAll(std::vector<Move>& moves) {
    std::ranges::stable_sort(moves, {}, &Move::page);
    int page = -1;
    for (const Move& move : moves) {
        if (std::exchange(page, move.page) != move.page) Pages::Finish();
        SDL_SetRenderTarget(renderer, Pages::Texture(page));
        SDL_RenderCopy(renderer, move.from, &move.source, &move.target);
    }
    Pages::Finish();
    SDL_SetRenderTarget(renderer, nullptr);
}

}  // namespace

// First comes what is seen now, then what was seen lately, as long as that leaves some room for what comes next. The
// rest goes; the cache has it.
void Pages::Tidy() {
    constexpr int kLately = 7200;  // frames
    constexpr float kFull = 0.85f;
    const SlowFrames::Part part("the tidying of the pages");
    Settle();
    const auto turn = [](const std::shared_ptr<Spot>& spot) {
        const int age = frame - spot->seen;
        return std::pair(age <= kNow ? 0 : age <= kLately ? 1 : 2, -spot->pixels.y);
    };
    std::ranges::stable_sort(spots, {}, turn);
    std::vector<Page> before;
    before.swap(pages);
    for (const Page& page : before) {
        SDL_SetTextureBlendMode(page.texture, SDL_BLENDMODE_NONE);
        SDL_SetTextureScaleMode(page.texture, SDL_ScaleModeNearest);
    }
    std::vector<Move> moves;
    float room = kFull * float(MostPages()) * float(side) * float(side);
    for (auto& spot : spots) {
        const ivec2 size = spot->pixels, old = PlaceOf(*spot);
        SDL_Texture* from = before[size_t(spot->page)].texture;
        const int group = turn(spot).first;
        const bool isKept = group == 0 || (group == 1 && room > 0);
        spot->isGone = spot.use_count() == 1 || !isKept || !FindPlace(*spot, group == 0 ? kAnyNumber : MostPages());
        if (spot->isGone) continue;
        room -= float(size.x) * float(size.y);
        const ivec2 place = PlaceOf(*spot);
        moves.push_back({from, {old.x, old.y, size.x, size.y}, spot->page, {place.x, place.y, size.x, size.y}});
    }
    MoveAll(moves);
    std::erase_if(spots, [](const auto& spot) { return spot->isGone; });
    for (const Page& page : before) SDL_DestroyTexture(page.texture);
    Settle();
}

// The renderer copies what is new onto its page, when its turn comes. Were the page itself changed, the frame would
// wait until all is drawn that the renderer was told before. One page comes after another, as in MoveAll.
void Pages::Settle() {
    if (arrivals.empty()) return;
    std::ranges::stable_sort(arrivals, {}, &Arrival::page);
    int last = -1;
    for (const auto& [page, place, texture] : arrivals) {
        if (std::exchange(last, page) != page && areInMemory) Finish();
        SDL_SetRenderTarget(renderer, Texture(page));
        SDL_RenderCopy(renderer, texture, nullptr, &place);
    }
    if (areInMemory) Finish();
    SDL_SetRenderTarget(renderer, nullptr);
    ForgetArrivals();
}

void Pages::Finish() {
    SDL_RenderFlush(renderer);
    if (auto* finish = reinterpret_cast<void (*)()>(SDL_GL_GetProcAddress("glFinish"))) finish();
}

SDL_Texture* Pages::Texture(int page) { return pages[size_t(page)].texture; }

Spot Pages::White(int page) {
    if (!renderer || (pages.empty() && !AddPage())) return {};
    const vec2 middle(float(kWhiteSide) / 2 / float(side));
    return {std::clamp(page, 0, int(pages.size()) - 1), middle, middle, ivec2(1)};
}

float Pages::Detail() { return pixelsPerUnit; }

void Pages::SetDetail(float wanted) {
    if (pixelsPerUnit == wanted) return;
    pixelsPerUnit = wanted;
    Clear();
}

uint32_t Pages::Edition() { return edition; }

void Pages::Clear() {
    ForgetArrivals();
    for (const Page& page : pages) SDL_DestroyTexture(page.texture);
    pages.clear();
    for (auto& spot : spots) spot->isGone = true;
    spots.clear();
    ++edition;
}

}  // namespace engine
