/*
 * Decodes UTF-8 text letter by letter and finds the drawn picture of a letter, drawing it on first
 * use and again once its spot is gone.
 */
#include "engine/pictures/Letters.h"

#include <unordered_map>

#include "engine/app/Log.h"
#include "engine/app/SlowFrames.h"
#include "engine/pictures/making/Fonts.h"
#include "engine/pictures/making/Pages.h"

namespace engine {

char32_t Letters::Next(std::string_view text, size_t& at) {
    // Past the end this gives 0, which continues no letter, so a cut-off sequence counts as
    // broken.
    const auto byte = [&](size_t i) { return i < text.size() ? uint8_t(text[i]) : 0u; };
    const unsigned first = byte(at);
    const size_t length = first < 0xC0 ? 1 : first < 0xE0 ? 2 : first < 0xF0 ? 3 : 4;
    // The bytes E2 82 AC: the first means three bytes and leaves 2, the others add six bits each,
    // giving 0x20AC.
    char32_t letter = length == 1 ? first : first & (0xFFu >> (length + 1));
    for (size_t i = 1; i < length; ++i) {
        if ((byte(at + i) & 0xC0) != 0x80) {
            // A broken sequence yields its first byte as a letter and moves on by one, so reading
            // goes on right behind it.
            ++at;
            return first;
        }
        letter = letter << 6 | (byte(at + i) & 0x3F);
    }
    at += length;
    return letter;
}

float Letters::Width(char32_t letter) { return Fonts::Width(letter); }

const Spot& Letters::Find(char32_t letter, int lineHeight, int outline) {
    static std::unordered_map<uint64_t, std::shared_ptr<Spot>> drawn;
    // Height and outline have 16 bits each; larger values would run into their neighbours.
    const uint64_t key = uint64_t(letter) << 32 | uint64_t(lineHeight) << 16 | uint64_t(outline);
    std::shared_ptr<Spot>& spot = drawn[key];
    if (!spot || spot->isGone) {
        const SlowFrames::Part part("letters");
        const auto draw = [&] { return Fonts::Draw(letter, lineHeight, outline); };
        spot = Pages::Put(Pages::Drawn(Text("letter ", key, "\n", Fonts::Key()), draw));
    }
    Pages::MarkSeen(*spot);
    return *spot;
}

}  // namespace engine
