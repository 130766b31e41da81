#include "engine/pictures/making/Pages.h"

#include <SDL.h>

#include <algorithm>

#include "engine/app/Log.h"

namespace engine {

using glm::ivec2;
using glm::vec2;

namespace {

constexpr int kUsualSide = 4096;
constexpr int kWhiteSide = 4;
constexpr int kGap = 1;  // else an enlarged picture would show a hair of its neighbour

// A row of things of about the same height.
struct Shelf {
    int top, height, used;
};

struct Page {
    SDL_Texture* texture;
    std::vector<Shelf> shelves;
    int filled = 0;  // from the top
};

SDL_Renderer* renderer = nullptr;
int side = kUsualSide;
std::vector<Page> pages;
float pixelsPerUnit = 1;
uint32_t edition = 1;

bool FindRoom(Page& page, ivec2 size, ivec2& place) {
    const auto fits = [&](const Shelf& shelf) {
        return shelf.height >= size.y && shelf.height <= size.y + size.y / 4 + 4 && shelf.used + size.x <= side;
    };
    auto shelf = std::ranges::find_if(page.shelves, fits);
    if (shelf == page.shelves.end()) {
        if (page.filled + size.y > side) return false;
        page.shelves.push_back({page.filled, size.y, 0});
        page.filled += size.y;
        shelf = page.shelves.end() - 1;
    }
    place = {shelf->used, shelf->top};
    shelf->used += size.x;
    return true;
}

void Upload(Page& page, ivec2 place, const Pixels& pixels) {
    const SDL_Rect area{place.x, place.y, pixels.width, pixels.height};
    SDL_UpdateTexture(page.texture, &area, pixels.bytes.data(), pixels.width * int(sizeof(uint32_t)));
}

bool AddPage() {
    SDL_Texture* texture = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, side, side);
    if (!texture) {
        LogError(Text("no room for more pictures: ", SDL_GetError()));
        return false;
    }
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
    Page& page = pages.emplace_back(Page{texture, {}, 0});
    ivec2 place;
    FindRoom(page, ivec2(kWhiteSide + kGap), place);
    Upload(page, place, {kWhiteSide, kWhiteSide, {}, std::vector<uint32_t>(kWhiteSide * kWhiteSide, ~0u)});
    return true;
}

Pixels PixelsOf(const Print& print) {
    return {print.bitmap.Width(), print.bitmap.Height(), print.notes, print.bitmap.ToBytes()};
}

Pixels Finished(const std::string& key, const std::function<Print()>& draw) {
    Pixels pixels;
    if (PixelCache::Find(key, pixels)) return pixels;
    pixels = PixelsOf(draw());
    PixelCache::Add(key, pixels);
    return pixels;
}

}  // namespace

void Pages::Open(SDL_Renderer* newRenderer) {
    renderer = newRenderer;
    SDL_RendererInfo info;
    SDL_GetRendererInfo(renderer, &info);
    side = info.max_texture_width > 0 ? std::min(kUsualSide, info.max_texture_width) : kUsualSide;
}

void Pages::Close() {
    Clear();
    PixelCache::Close();
    renderer = nullptr;
}

Spot Pages::Put(const std::string& key, const std::function<Print()>& draw,
                const std::function<void(Pixels&)>& change) {
    Pixels pixels = Finished(key, draw);
    if (change) change(pixels);
    const ivec2 size(pixels.width, pixels.height), room = size + kGap;
    if (!renderer || size.x == 0) return {};
    if (std::max(size.x, size.y) > side - kWhiteSide - 2 * kGap) {
        LogError(Text("a picture of ", size.x, " x ", size.y, " pixels is too large to draw"));
        return {};
    }
    size_t page = 0;
    ivec2 place;
    while (page < pages.size() && !FindRoom(pages[page], room, place)) ++page;
    if (page == pages.size() && (!AddPage() || !FindRoom(pages[page], room, place))) return {};
    Upload(pages[page], place, pixels);
    return {int(page), vec2(place) / float(side), vec2(place + size) / float(side), size, pixels.notes};
}

void Pages::Keep(const std::string& key, const std::function<Print()>& draw) {
    if (PixelCache::Lacks(key)) PixelCache::Add(key, PixelsOf(draw()));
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
    for (const Page& page : pages) SDL_DestroyTexture(page.texture);
    pages.clear();
    ++edition;
}

}  // namespace engine
