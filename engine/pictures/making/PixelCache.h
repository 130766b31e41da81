#pragma once

#include <array>
#include <cstdint>
#include <string_view>
#include <vector>

namespace engine {

// Finished pixels, and up to three numbers about them.
struct Pixels {
    int width = 0;
    int height = 0;
    std::array<int, 3> notes{};
    std::vector<uint32_t> bytes;
};

// Keeps what was drawn in the user's cache folder, so that the next start needn't draw it again. Each entry is found by
// everything that decided how it looks. Without a folder to write to, all works the same but slower. Any thread may
// call it.
class PixelCache {
public:
    static bool Find(std::string_view key, Pixels& pixels);
    static bool Lacks(std::string_view key);  // and could take it
    static void Add(std::string_view key, const Pixels& pixels);
    static void Close();
};

}  // namespace engine
