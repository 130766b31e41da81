#include "engine/pictures/Letters.h"

#include <unordered_map>

#include "engine/app/Log.h"
#include "engine/pictures/making/Fonts.h"
#include "engine/pictures/making/Pages.h"

namespace engine {

float Letters::Width(char32_t letter) { return Fonts::Width(letter); }

const Spot& Letters::Find(char32_t letter, int lineHeight, int outline) {
    static std::unordered_map<uint64_t, Spot> drawn;
    static uint32_t edition = 0;
    if (edition != Pages::Edition()) {
        drawn.clear();
        edition = Pages::Edition();
    }
    const uint64_t key = uint64_t(letter) << 32 | uint64_t(lineHeight) << 16 | uint64_t(outline);
    auto [found, isNew] = drawn.try_emplace(key);
    if (isNew)
        found->second = Pages::Put(Text("letter ", key, "\n", Fonts::Key()), [&]() -> Print {
            Fonts::Letter made = Fonts::Draw(letter, lineHeight, outline);
            return {std::move(made.bitmap), {made.left, made.top, made.isColored}};
        });
    return found->second;
}

}  // namespace engine
