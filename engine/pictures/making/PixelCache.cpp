#include "engine/pictures/making/PixelCache.h"

#include <sys/file.h>

#include <cstdlib>
#include <filesystem>
#include <string>

#include "engine/app/Log.h"

namespace engine {

namespace {

constexpr uint64_t kVersion = 0x70697800'00000006;  // another one whenever pictures are drawn in a new way
constexpr long kLargest = 200'000'000;              // then it begins anew: most of it is old
constexpr int kLargestSide = 8192;

struct Head {
    uint64_t version = kVersion;
    uint64_t key = 0;
    int32_t width = 0, height = 0;
    std::array<int32_t, 3> notes{};
    uint32_t check = 0;

    size_t Bytes() const { return size_t(width) * size_t(height) * sizeof(uint32_t); }
    bool IsSound() const {
        return version == kVersion && width >= 0 && height >= 0 && width <= kLargestSide && height <= kLargestSide;
    }
};

std::FILE* file = nullptr;
bool wasOpened = false;
std::unordered_map<uint64_t, long> places;  // of each entry's head

uint64_t Hash(std::string_view text) {
    uint64_t hash = 0xcbf29ce484222325;
    for (char letter : text) hash = (hash ^ uint8_t(letter)) * 0x100000001b3;
    return hash;
}

uint32_t CheckOf(const Pixels& pixels) {
    uint32_t sum = 1;
    for (uint32_t pixel : pixels.bytes) sum = (sum << 1 | sum >> 31) + pixel;
    return sum;
}

// Several games may use it at once.
struct Turn {
    explicit Turn(int lock) { flock(fileno(file), lock); }
    ~Turn() { flock(fileno(file), LOCK_UN); }
};

std::string PathOfFile() {
    const char* cache = std::getenv("XDG_CACHE_HOME");
    const char* home = std::getenv("HOME");
    if (!(cache && *cache) && !(home && *home)) return {};
    const std::string folder = cache && *cache ? Text(cache, "/merge-game") : Text(home, "/.cache/merge-game");
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    return Text(folder, "/pictures");
}

// False when an entry is cut off or isn't one: the game may have been killed while it wrote.
bool ReadPlaces() {
    const Turn turn(LOCK_SH);
    Head head;
    std::fseek(file, 0, SEEK_END);
    const long end = std::ftell(file);
    std::fseek(file, 0, SEEK_SET);
    for (long at = 0; at < end; at += long(sizeof(head) + head.Bytes())) {
        std::fseek(file, at, SEEK_SET);
        const bool isWhole = std::fread(&head, sizeof(head), 1, file) == 1 && head.IsSound() &&
                             at + long(sizeof(head) + head.Bytes()) <= end;
        if (!isWhole) return false;
        places[head.key] = at;
    }
    return end < kLargest;
}

bool Open() {
    if (wasOpened) return file;
    wasOpened = true;
    const std::string path = PathOfFile();
    if (path.empty()) return false;
    file = std::fopen(path.c_str(), "a+b");
    if (!file || ReadPlaces()) return file;

    // Others may be reading the old one: it stays theirs, and a new one takes its name.
    std::fclose(file);
    places.clear();
    std::error_code error;
    std::filesystem::remove(path, error);
    file = std::fopen(path.c_str(), "a+b");
    return file;
}

}  // namespace

bool PixelCache::Find(std::string_view key, Pixels& pixels) {
    if (!Open()) return false;
    const auto found = places.find(Hash(key));
    if (found == places.end()) return false;
    Head head;
    std::fseek(file, found->second, SEEK_SET);
    if (std::fread(&head, sizeof(head), 1, file) != 1 || !head.IsSound()) return false;
    pixels = {head.width, head.height, head.notes, std::vector<uint32_t>(head.Bytes() / sizeof(uint32_t))};
    const size_t count = pixels.bytes.size();
    return std::fread(pixels.bytes.data(), sizeof(uint32_t), count, file) == count && CheckOf(pixels) == head.check;
}

void PixelCache::Add(std::string_view key, const Pixels& pixels) {
    if (!Open()) return;
    Head head;
    head.key = Hash(key);
    head.width = pixels.width, head.height = pixels.height;
    head.notes = pixels.notes;
    head.check = CheckOf(pixels);
    std::string entry(reinterpret_cast<const char*>(&head), sizeof(head));
    entry.append(reinterpret_cast<const char*>(pixels.bytes.data()), head.Bytes());
    const Turn turn(LOCK_EX);
    std::fwrite(entry.data(), 1, entry.size(), file);
    std::fflush(file);
}

void PixelCache::Close() {
    if (file) std::fclose(file);
    file = nullptr;
    wasOpened = false;
    places.clear();
}

}  // namespace engine
