/*
 * Keeps packed pictures in files that grow at their end, under a 64-bit hash of their key. A
 * lookup tries the newer file, then the older one, whose entry it copies into the newer; the words
 * are checked and unpacked after the lock is let go. A newer file that is full when it is opened
 * is renamed to the older one, and a fresh one begins. Both files are shared under one mutex,
 * which must be held when Open is called. Find, Lacks and Add open them when needed, also after
 * Close.
 */
#include "engine/pictures/making/PixelCache.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <mutex>
#include <optional>
#include <string>
#include <unordered_map>
#include <utility>

#include "engine/app/Log.h"

namespace engine {

namespace {

namespace files = std::filesystem;

// Stands in each head, so a file written with another value fails ReadPlaces and is begun anew.
constexpr uint64_t kVersion = 0x70697800'00000007;  // another one whenever pictures are drawn in a new way
// Compared with the size at opening, so a file may grow past it until it is opened again.
constexpr off_t kLargest = 100'000'000;
constexpr int kLargestSide = 8192;

using Words = std::vector<uint32_t>;

// --- Packing: most of a drawn picture is clear or of one colour for some pixels on end ---

// A word says how many pixels follow, and how often the one after them comes.
Words Pack(const Words& pixels) {
    // Both counts share one word, so neither may pass 16 bits. The pixels A B C C C C become
    // 0x00040002, A, B, C: two plain ones, then C four times.
    constexpr size_t kMost = 0xffff, kWorthIt = 3;
    const size_t end = pixels.size();
    const auto repeats = [&](size_t at) {
        size_t next = at;
        while (next < end && next - at < kMost && pixels[next] == pixels[at]) ++next;
        return next - at;
    };
    Words packed;
    for (size_t at = 0; at < end;) {
        const size_t first = at;
        size_t same = repeats(at);
        while (at < end && same < kWorthIt && at - first < kMost) same = repeats(++at);
        // The loop also stops at the end or after kMost plain pixels. What is left of a short run
        // then opens the next group.
        if (same < kWorthIt) same = 0;
        packed.push_back(uint32_t(at - first) | uint32_t(same) << 16);
        packed.insert(packed.end(), pixels.begin() + long(first), pixels.begin() + long(at));
        if (same) packed.push_back(pixels[at]);
        at += same;
    }
    return packed;
}

bool Unpack(const Words& packed, Words& pixels) {
    size_t to = 0;
    for (size_t at = 0; at < packed.size();) {
        const size_t plain = packed[at] & 0xffff, same = packed[at] >> 16;
        ++at;
        // The counts come from a file, so both sides are checked before anything is copied. A run
        // needs one more word, for its colour.
        if (at + plain + (same ? 1 : 0) > packed.size() || to + plain + same > pixels.size()) return false;
        std::copy_n(packed.begin() + long(at), plain, pixels.begin() + long(to));
        at += plain, to += plain;
        if (same) std::fill_n(pixels.begin() + long(to), same, packed[at++]);
        to += same;
    }
    // Too few pixels are a failure as well.
    return to == pixels.size();
}

// The sum turns by one bit before each word is added, so order counts: 5, 0 gives 14, but 0, 5
// gives 9.
uint32_t CheckOf(const Words& words) {
    uint32_t sum = 1;
    for (uint32_t word : words) sum = (sum << 1 | sum >> 31) + word;
    return sum;
}

// FNV-1a. The hash is stored in files, so it must come out the same in each run, which std::hash
// doesn't promise.
uint64_t Hash(std::string_view text) {
    uint64_t hash = 0xcbf29ce484222325;
    for (char letter : text) hash = (hash ^ uint8_t(letter)) * 0x100000001b3;
    return hash;
}

// --- A file of entries. Several games may use it at once ---

struct Head {
    // Heads go to the file byte for byte, so the order and types of these fields are its format.
    // Whoever changes them must change kVersion too.
    uint64_t version = kVersion;
    uint64_t key = 0;
    int32_t width = 0, height = 0;
    std::array<int32_t, 3> notes{};
    uint32_t check = 0;
    uint64_t words = 0;  // that follow

    off_t Size() const { return off_t(sizeof(Head) + words * sizeof(uint32_t)); }
    // Bounds the word count before Find makes room for it. Pack needs at most two words for a
    // pixel: a picture of one pixel takes a count and the pixel.
    bool IsSound() const {
        return version == kVersion && width >= 0 && height >= 0 && width <= kLargestSide && height <= kLargestSide &&
               words <= 2 * uint64_t(width) * uint64_t(height);
    }
};

struct Entry {
    Head head;
    Words packed;

    static Entry Of(uint64_t key, const Pixels& pixels) {
        Entry entry{{}, Pack(pixels.bytes)};
        entry.head = {kVersion,           key, pixels.width, pixels.height, pixels.notes, CheckOf(entry.packed),
                      entry.packed.size()};
        return entry;
    }

    // A wrong check leaves `pixels` as it was; a failure in Unpack leaves it partly filled.
    bool Open(Pixels& pixels) const {
        if (CheckOf(packed) != head.check) return false;
        pixels = {head.width, head.height, head.notes, Words(size_t(head.width) * size_t(head.height))};
        return Unpack(packed, pixels.bytes);
    }
};

// Knows where each entry's head starts and reads the words when asked. What other games append
// after the opening isn't noticed. It owns the descriptor, hence no copies.
class File {
public:
    // A file in which an entry is cut off, as the game was killed while it wrote, begins anew.
    explicit File(const std::string& path) {
        Open(path);
        if (file < 0 || ReadPlaces()) return;
        close(file);
        // These offsets belong to the file that is about to be removed.
        places.clear();
        std::error_code error;
        files::remove(path, error);  // others may be reading the old one: it stays theirs
        Open(path);
    }
    ~File() {
        if (file >= 0) close(file);
    }
    File(const File&) = delete;
    File& operator=(const File&) = delete;

    bool IsOpen() const { return file >= 0; }
    bool IsFull() const { return size >= kLargest; }
    bool Has(uint64_t key) const { return places.contains(key); }

    bool Find(uint64_t key, Entry& entry) {
        const auto place = places.find(key);
        if (place == places.end()) return false;
        const off_t at = place->second;
        if (Read(at, &entry.head, sizeof(Head)) && entry.head.IsSound()) {
            entry.packed.resize(entry.head.words);
            if (Read(at + off_t(sizeof(Head)), entry.packed.data(), entry.packed.size() * sizeof(uint32_t)))
                return true;
        }
        // Without its place the key counts as lacking, so Add can append a good copy.
        Forget(key);
        return false;
    }

    void Forget(uint64_t key) { places.erase(key); }  // it is damaged

    void Add(const Entry& entry) {
        if (Has(entry.head.key)) return;
        std::string bytes(reinterpret_cast<const char*>(&entry.head), sizeof(Head));
        bytes.append(reinterpret_cast<const char*>(entry.packed.data()), entry.packed.size() * sizeof(uint32_t));
        flock(file, LOCK_EX);
        // Under the lock nobody else can append, so this end is where the entry will start.
        const off_t end = lseek(file, 0, SEEK_END);
        // A write that falls short is cut off again, or the entries after it couldn't be reached
        // from head to head.
        if (write(file, bytes.data(), bytes.size()) == ssize_t(bytes.size()))
            places[entry.head.key] = end;
        else if (ftruncate(file, end) != 0)  // the disk is full
            places.clear();
        flock(file, LOCK_UN);
    }

private:
    void Open(const std::string& path) { file = open(path.c_str(), O_RDWR | O_APPEND | O_CREAT | O_CLOEXEC, 0644); }

    bool Read(off_t at, void* to, size_t bytes) const { return pread(file, to, bytes, at) == ssize_t(bytes); }

    // Hops from head to head without reading the words between. Of two entries with one key the
    // later wins, so a copy added after damage replaces the damaged one.
    bool ReadPlaces() {
        // Waits for a game that is just writing, or its half-written entry would look cut off.
        flock(file, LOCK_SH);
        size = lseek(file, 0, SEEK_END);
        off_t at = 0;
        for (Head head; at < size && Read(at, &head, sizeof(head)) && head.IsSound(); at += head.Size())
            places[head.key] = at;
        flock(file, LOCK_UN);
        // A last entry without all of its words leads past the end: 48 bytes of head and 20 words
        // make 128, in a file of 100.
        return at == size;
    }

    int file = -1;
    off_t size = 0;  // when it was opened
    std::unordered_map<uint64_t, off_t> places;
};

// --- Two of them: the older one is let go with all that nobody asked for since the newer one began ---

std::mutex cacheInUse;
std::optional<File> newer, older;
bool wasOpened = false;

std::string Folder() {
    const char* cache = std::getenv("XDG_CACHE_HOME");
    const char* home = std::getenv("HOME");
    if (cache && *cache) return Text(cache, "/merge-game");
    return home && *home ? Text(home, "/.cache/merge-game") : "";
}

// The result of the first try holds until Close, so a folder that can't be used isn't tried at
// each call.
bool Open() {
    if (std::exchange(wasOpened, true)) return newer.has_value();
    const std::string folder = Folder(), path = folder + "/pictures", olderPath = folder + "/older pictures";
    if (folder.empty()) return false;
    std::error_code error;
    files::create_directories(folder, error);
    newer.emplace(path);
    if (!newer->IsOpen()) newer.reset();
    if (newer && newer->IsFull()) {
        // Replaces the older file that was there. It must come before the second emplace, which
        // would open the full file again.
        files::rename(path, olderPath, error);
        newer.emplace(path);
    }
    // Asked first because File would create a missing one.
    if (files::exists(olderPath, error)) older.emplace(olderPath);
    return newer.has_value();
}

}  // namespace

// Packing and unpacking takes longest, so others may read and write meanwhile.
bool PixelCache::Find(std::string_view key, Pixels& pixels) {
    const uint64_t hash = Hash(key);
    Entry entry;
    {
        const std::lock_guard turn(cacheInUse);
        if (!Open()) return false;
        if (!newer->Find(hash, entry)) {
            if (!older || !older->Find(hash, entry)) return false;
            // Saves an entry still in use from going with the older file.
            newer->Add(entry);
        }
    }
    if (entry.Open(pixels)) return true;
    const std::lock_guard turn(cacheInUse);
    // The lock was released in between and Close may have run, so both files are tested again.
    if (newer) newer->Forget(hash);
    if (older) older->Forget(hash);
    return false;
}

// Looks at the known places without reading the entry, so a damaged one counts as there until Find
// has met it.
bool PixelCache::Lacks(std::string_view key) {
    const std::lock_guard turn(cacheInUse);
    const uint64_t hash = Hash(key);
    return Open() && !newer->Has(hash) && !(older && older->Has(hash));
}

void PixelCache::Add(std::string_view key, const Pixels& pixels) {
    const Entry entry = Entry::Of(Hash(key), pixels);
    const std::lock_guard turn(cacheInUse);
    if (Open()) newer->Add(entry);
}

void PixelCache::Close() {
    const std::lock_guard turn(cacheInUse);
    newer.reset(), older.reset();
    wasOpened = false;
}

}  // namespace engine
