/*
 * Finds font files, renders single letters to trimmed pixels, measures their widths and sums up
 * the fonts in a key. All of it rests on one shared set of fonts, which Now creates on first use
 * and Close drops; a font's file is opened only when the search for a letter reaches it. Draw and
 * Width choose a font through FontOf, and for letters without colours of their own each sets size
 * and outline first, because the other may have left different ones.
 */
#include "engine/pictures/making/Fonts.h"

#include <SDL_ttf.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <mutex>
#include <optional>
#include <unordered_map>

#include "engine/app/Log.h"
#include "engine/data/Content.h"
#include "engine/pictures/Color.h"
#include "engine/pictures/making/Bitmap.h"

namespace engine {

namespace {

namespace files = std::filesystem;

constexpr float kSizeInLine = 0.8f;  // of letters, in parts of the height of their line
constexpr int kMeasuredAt = 1000;    // pixels; widths at smaller sizes are rounded
constexpr SDL_Color kWhite{255, 255, 255, 255};

struct FontList {
    std::vector<std::string> letters;  // the first one that has a letter draws it
    FIELDS(letters)
};

// Where a font lies: in content/fonts, or else in one of the system's folders. Names can't lead elsewhere.
std::string PathOf(const std::string& name) {
    if (std::string own = Content::PathOf(Text("fonts/", name)); !own.empty()) return own;
    if (name.find("..") != name.npos) return {};

    const char* home = std::getenv("HOME");
    const std::string folders[] = {"/usr/share/fonts/truetype", "/usr/share/fonts", "/usr/local/share/fonts",
                                   Text(home ? home : "", "/.local/share/fonts"), "/system/fonts"};
    std::error_code error;
    for (const std::string& folder : folders)
        if (files::is_regular_file(files::path(folder) / name, error)) return Text(folder, "/", name);

    // Systems sort their fonts into different folders, so at last the file name alone is looked
    // for, through whole trees. A folder that can't be read only ends its own search.
    const files::path file = files::path(name).filename();
    for (const std::string& folder : folders)
        for (files::recursive_directory_iterator at(folder, error), end; !error && at != end; at.increment(error))
            if (at->path().filename() == file) return at->path().string();
    return {};
}

// A font file, opened when it is first asked.
class Font {
public:
    explicit Font(std::string name) : name(std::move(name)) {}

    TTF_Font* Get() {
        if (wasOpened) return font;
        // Set before the attempt, so that a missing font is looked for and reported once, not for
        // each letter.
        wasOpened = true;
        if (!TTF_WasInit()) TTF_Init();
        const std::string path = PathOf(name);
        font = path.empty() ? nullptr : Open(path);
        if (!font) {
            LogError(Text("the font \"", name, "\" is missing; the game goes on without it"));
            return nullptr;
        }
        TTF_SetFontHinting(font, TTF_HINTING_LIGHT);
        // Has to be asked before Draw sets another size: opened at 1000, a font of outlines is
        // about that high, while one of pictures keeps its own size, say 128, which is below 500.
        isColored = TTF_FontHeight(font) < kMeasuredAt / 2;  // it is made of pictures, all of one size
        return font;
    }
    bool Has(char32_t letter) { return Get() && TTF_GlyphIsProvided32(font, letter); }
    // Means something only after Get has opened the font; FontOf has seen to that for the fonts it
    // returns.
    bool IsColored() const { return isColored; }

    void Close() {
        // The open font still reads from `file`, so the memory goes second. Get gives null from
        // then on, as `wasOpened` stays set.
        if (font) TTF_CloseFont(font);
        SDL_free(file);
        font = nullptr, file = nullptr;
    }

private:
    // From memory letters are drawn twice as quickly. The font with coloured signs is too large for that.
    TTF_Font* Open(const std::string& path) {
        constexpr uintmax_t kLarge = 2'000'000;
        std::error_code error;
        // When the size can't be read, file_size gives the largest number, so that case is opened
        // by path as well.
        if (files::file_size(path, error) > kLarge) return TTF_OpenFont(path.c_str(), kMeasuredAt);
        size_t size = 0;
        file = SDL_LoadFile(path.c_str(), &size);
        // The 1 lets the library free the stream, but not the memory behind it, which stays until
        // Close.
        return file ? TTF_OpenFontRW(SDL_RWFromConstMem(file, int(size)), 1, kMeasuredAt) : nullptr;
    }

    std::string name;
    void* file = nullptr;
    TTF_Font* font = nullptr;
    bool wasOpened = false;
    bool isColored = false;
};

struct Opened {
    FontList list;
    // In the order of the list. FontOf hands out pointers into it, so it must not grow once Now
    // has filled it.
    std::vector<Font> letters;
    std::unordered_map<char32_t, float> widths;
    std::string key;
};
std::optional<Opened> opened;
std::mutex fontsInUse;  // the fonts' library isn't made for several threads

Opened& Now() {
    if (opened) return *opened;
    opened.emplace();
    FromJson(Content::Read("fonts/Fonts"), opened->list);
    for (const std::string& name : opened->list.letters) opened->letters.emplace_back(name);
    return *opened;
}

// A letter that no font has is drawn by the first one, as its sign for "no such letter".
Font* FontOf(char32_t letter) {
    for (Font& font : Now().letters)
        if (font.Has(letter)) return &font;
    for (Font& font : Now().letters)
        if (font.Get()) return &font;
    return nullptr;
}

// Signs that only say how their neighbours are to look.
bool IsSilent(char32_t letter) {
    // Control characters, variation selectors, and zero-width and direction marks: Draw gives no
    // pixels for them, and Width gives 0.
    return letter < 32 || (letter >= 0xFE00 && letter <= 0xFE0F) || (letter >= 0x200B && letter <= 0x200F);
}

// The piece of a white letter's surface that isn't clear, with a clear rim; `left` and `top` tell where it begins.
Pixels Trim(const SDL_Surface& whole, int& left, int& top) {
    const auto opacity = [&](int x, int y) {
        const auto* row = static_cast<const uint8_t*>(whole.pixels) + y * whole.pitch;
        return reinterpret_cast<const uint32_t*>(row)[x] & whole.format->Amask;
    };
    int right = 0, bottom = 0;
    // The bounds start inside out, so a surface without a visible pixel, such as a space, leaves
    // `right` at 0 and is caught below.
    left = whole.w, top = whole.h;
    for (int y = 0; y < whole.h; ++y)
        for (int x = 0; x < whole.w; ++x) {
            if (opacity(x, y) == 0) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            top = std::min(top, y), bottom = y + 1;
        }
    if (right <= left) return {};
    // Room for the rim: pixels in columns 3 to 7 give left 2 and right 8, so a width of 7. `left`
    // may become -1, but the loops below skip the rim and never read there.
    --left, --top;
    const int width = right + 1 - left, height = bottom + 1 - top;
    Pixels piece{width, height, {}, std::vector(size_t(width) * size_t(height), ToPixel(Color::Clear))};
    for (int y = 1; y < height - 1; ++y)
        for (int x = 1; x < width - 1; ++x)
            piece.bytes[size_t(y) * size_t(width) + size_t(x)] |= opacity(left + x, top + y) >> whole.format->Ashift
                                                                                                    << 24;
    return piece;
}

Pixels DrawColored(TTF_Font* font, char32_t letter, int lineHeight) {
    const Bitmap whole = Bitmap::FromColoredGlyph(TTF_RenderGlyph32_Blended(font, letter, kWhite));
    if (whole.IsEmpty()) return {};
    // For a line of 40 the sign is 36 high; a surface of 144 x 144 then has scale 4, each pixel is
    // the mean of a 4 x 4 square, and the result with its rim is 38 x 38.
    const int height = int(float(lineHeight) * 0.9f);
    const float scale = float(whole.Height()) / float(height);
    const int width = int(float(whole.Width()) / scale);
    Bitmap made(width + 2, height + 2);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            made.At(x + 1, y + 1) = whole.Mean(glm::vec2(x, y) * scale, {scale, 0}, {0, scale});
    // With a height of 36, 30 rows stand above the baseline and 6 below; the 1 in both notes is
    // the rim.
    return {width + 2, height + 2, {-1, int(float(height) * 0.84f) + 1, true}, made.ToBytes()};
}

}  // namespace

Pixels Fonts::Draw(char32_t letter, int lineHeight, int outline) {
    // Size and outline belong to the shared font, so the lock is held from the choice of the font
    // to the last library call.
    const std::lock_guard turn(fontsInUse);
    Font* font = IsSilent(letter) ? nullptr : FontOf(letter);
    if (!font) return {};
    if (font->IsColored()) return outline > 0 ? Pixels() : DrawColored(font->Get(), letter, lineHeight);

    TTF_Font* at = font->Get();
    TTF_SetFontSize(at, std::max(1, int(float(lineHeight) * kSizeInLine + 0.5f)));
    // Ascent and left edge are measured without an outline, which the last call may have left on;
    // the notes add it themselves.
    TTF_SetFontOutline(at, 0);
    const int ascent = TTF_FontAscent(at);
    int left = 0;
    TTF_GlyphMetrics32(at, letter, &left, nullptr, nullptr, nullptr, nullptr);
    TTF_SetFontOutline(at, outline);
    SDL_Surface* whole = TTF_RenderGlyph32_Blended(at, letter, kWhite);
    if (!whole) return {};
    int cutLeft = 0, cutTop = 0;
    Pixels made = Trim(*whole, cutLeft, cutTop);
    SDL_FreeSurface(whole);
    // A letter that reaches left of its start has a surface that begins there too. With left -2,
    // outline 3 and cutLeft 4 the first note is -1; with ascent 30 and cutTop 5 the second is 28.
    made.notes = {cutLeft - outline - std::max(0, -left), ascent + outline - cutTop, false};
    return made;
}

float Fonts::Width(char32_t letter) {
    if (IsSilent(letter)) return 0;
    // Stored before measuring: half a line stays as the width when there is no font at all, and
    // each letter is measured once.
    auto [found, isNew] = Now().widths.emplace(letter, 0.5f);
    if (!isNew) return found->second;
    const std::lock_guard turn(fontsInUse);
    Font* font = FontOf(letter);
    if (!font) return found->second;
    if (font->IsColored()) return found->second = 0.96f;
    int advance = 0;
    TTF_SetFontSize(font->Get(), kMeasuredAt);
    TTF_SetFontOutline(font->Get(), 0);
    TTF_GlyphMetrics32(font->Get(), letter, nullptr, nullptr, nullptr, nullptr, &advance);
    // An advance of 600 gives 0.6 * 0.8 = 0.48 of the line's height, which serves lines of every
    // size.
    return found->second = float(advance) / kMeasuredAt * kSizeInLine;
}

const std::string& Fonts::Key() {
    std::string& key = Now().key;
    if (!key.empty()) return key;
    for (const std::string& name : Now().list.letters) {
        std::error_code error;
        const std::string path = PathOf(name);
        // A missing font still adds a line, with size 0, so the key changes when the font turns
        // up; the order of the fonts counts as well.
        key += Text(path, " ", path.empty() ? 0 : int64_t(files::file_size(path, error)), "\n");
    }
    return key;
}

void Fonts::Close() {
    if (!opened) return;
    // Font has no destructor that would do this, and the fonts must be closed before TTF_Quit.
    // What Key returned is invalid after the reset; the next use reads the list anew.
    for (Font& font : opened->letters) font.Close();
    opened.reset();
    if (TTF_WasInit()) TTF_Quit();
}

}  // namespace engine
