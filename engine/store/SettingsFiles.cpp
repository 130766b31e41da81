/*
 * Turns values into checked text and back, and keeps up to two such files in a folder. `Replace`
 * writes settings.new, moves settings to settings.before and then puts the new file in its place.
 * `Look` takes the first whole one of the three, `PutInOrder` mends what it found, and `GoBack`
 * gives up the newest file for the one before. Nothing but the folder's path is kept between
 * calls, and settings.new is one name for all, so a folder must have one writer at a time.
 */
#include "engine/store/SettingsFiles.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <charconv>
#include <cstring>
#include <filesystem>

#include "engine/app/Log.h"
#include "engine/data/Files.h"

namespace engine {

namespace {

namespace files = std::filesystem;

// `Found` keeps views of these names, so they must outlive it.
constexpr std::string_view kNewest = "settings";
constexpr std::string_view kBefore = "settings.before";
constexpr std::string_view kNew = "settings.new";  // being written

// --- The text of a file: a line for each value, then one that vouches for all before it.
//   int 5 3 coins=120
//   text 10 15 PlayerData={"cellData":{}}
//   whole 8b1a9953c4611296
// The numbers are the lengths of key and value, so that both may hold anything.

constexpr std::string_view kWhole = "whole ";
constexpr size_t kSumLength = 16;

std::string SumOf(std::string_view text) {
    uint64_t sum = 0xcbf29ce484222325;  // FNV-1a
    // Unsigned, or a byte above 127 would spread its sign over the upper bits. The product wraps
    // at 64 bits, as the sum needs. No text at all gives cbf29ce484222325.
    for (const char letter : text) sum = (sum ^ static_cast<unsigned char>(letter)) * 0x100000001b3;
    char digits[kSumLength + 1];
    std::snprintf(digits, sizeof digits, "%016llx", static_cast<unsigned long long>(sum));
    return digits;
}

void AddLine(std::string& text, std::string_view kind, std::string_view key, std::string_view value) {
    text += Text(kind, " ", key.size(), " ", value.size(), " ", key, "=", value, '\n');
}

std::string Write(const SettingValues& values) {
    std::string text;
    for (const auto& [key, value] : values) {
        if (const auto* whole = std::get_if<int>(&value)) AddLine(text, "int", key, Text(*whole));
        if (const auto* number = std::get_if<float>(&value)) AddLine(text, "float", key, Text(*number));
        if (const auto* pieces = std::get_if<SettingText>(&value)) AddLine(text, "text", key, Join(**pieces));
    }
    text += Text(kWhole, SumOf(text), '\n');
    return text;
}

// Takes the text up to `end` from the front of `left`.
std::string_view TakeUntil(char end, std::string_view& left) {
    const std::string_view taken = left.substr(0, left.find(end));
    // Where `end` is missing all is taken, and there is no character after it to drop.
    left.remove_prefix(std::min(taken.size() + 1, left.size()));
    return taken;
}

template <class Number> Number TakeNumber(std::string_view text) {
    // Stays 0 for what is no number or doesn't fit.
    Number number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

SettingValue MakeValue(std::string_view kind, std::string_view text) {
    if (kind == "int") return TakeNumber<int>(text);
    if (kind == "float") return TakeNumber<float>(text);
    return std::make_shared<const TextPieces>(Pieces(std::string(text)));
}

std::optional<SettingValues> Parse(std::string_view text) {
    const size_t length = kWhole.size() + kSumLength + 1;
    if (text.size() < length) return {};
    // The last line is 6 + 16 + 1 = 23 bytes long, so it is found without a search.
    std::string_view left = text.substr(0, text.size() - length);
    if (text.substr(left.size()) != Text(kWhole, SumOf(left), '\n')) return {};

    SettingValues values;
    while (!left.empty()) {
        const std::string_view kind = TakeUntil(' ', left);
        const size_t keyLength = TakeNumber<size_t>(TakeUntil(' ', left));
        const size_t valueLength = TakeNumber<size_t>(TakeUntil(' ', left));
        // Each length must leave room for what follows it, the `=` or the line's end, and the
        // first test keeps the subtraction from wrapping below 0. With "coins=120" and its line
        // end, 10 bytes are left: 5 < 10 and 3 < 4.
        if (keyLength >= left.size() || valueLength >= left.size() - keyLength - 1) return {};
        values.emplace(left.substr(0, keyLength), MakeValue(kind, left.substr(keyLength + 1, valueLength)));
        left.remove_prefix(keyLength + 1 + valueLength + 1);
    }
    return values;
}

// --- Files on the disk ---

[[noreturn]] void Fail(const std::string& path) { throw std::runtime_error(Text(path, ": ", std::strerror(errno))); }

// None when there is no such file.
std::optional<std::string> ReadFromDisk(const std::string& path) {
    std::error_code error;
    if (files::is_other(path, error)) throw std::runtime_error(Text(path, ": Not a file"));  // a pipe would hang us
    const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    // Any other failure throws: a file that is there but can't be opened must not pass for a
    // missing one, or later saves would push it out.
    if (file < 0 && errno == ENOENT) return {};
    if (file < 0) Fail(path);
    std::string text;
    char piece[1 << 16];
    ssize_t length = 0;
    while ((length = read(file, piece, sizeof piece)) > 0 || (length < 0 && errno == EINTR))
        text.append(piece, size_t(std::max<ssize_t>(length, 0)));
    // `close` may change errno, which `Fail` puts into words.
    const int mistake = errno;
    close(file);
    errno = mistake;
    if (length < 0) Fail(path);
    return text;
}

// Makes the new names of files last.
void SyncFolder(const std::string& path) {
    const int folder = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (folder < 0) return;
    fsync(folder);
    close(folder);
}

bool Rename(const std::string& from, const std::string& to) { return std::rename(from.c_str(), to.c_str()) == 0; }

bool Exists(const std::string& path) {
    std::error_code error;
    return files::exists(path, error);
}

}  // namespace

std::string SettingsFiles::Path(std::string_view name) const { return Text(folder, "/", name); }

SettingsFiles::Found SettingsFiles::Look() const {
    Found found;
    // The one being written counts when the game was killed just before it took the newest one's place.
    for (const std::string_view name : {kNewest, kNew, kBefore}) {
        const auto text = ReadFromDisk(Path(name));
        if (!text) continue;
        if (auto values = Parse(*text)) {
            found.values = std::move(*values);
            found.source = name;
            return found;
        }
        // A broken settings.new is just a write that was cut off; the other files still count.
        if (name != kNew) found.damaged.push_back(name);
    }
    return found;
}

void SettingsFiles::PutInOrder(const Found& found) const {
    // First, for the renaming below would overwrite a damaged newest file.
    for (const std::string_view name : found.damaged)
        if (!SetAside(name)) Fail(Path(name));
    if (found.source.empty() || found.source == kNewest) return;
    // The one before stays where it is, so that there are two again.
    std::error_code error;
    // With settings damaged and settings.before whole, a copy becomes the new settings. Where no
    // copy can be made, settings.before itself moves up.
    const bool isCopied = found.source == kBefore && files::copy_file(Path(kBefore), Path(kNew), error);
    if (!Rename(Path(isCopied ? kNew : found.source), Path(kNewest))) Fail(Path(kNewest));
}

bool SettingsFiles::GoBack() const {
    std::error_code error;
    // The file before is proven whole ahead of any move, and the newest is set aside before the
    // last rename can overwrite it.
    return files::is_regular_file(Path(kBefore), error) && Parse(ReadFile(Path(kBefore)).value_or("")) &&
           SetAside(kNewest) && Rename(Path(kBefore), Path(kNewest));
}

bool SettingsFiles::SetAside(std::string_view name) const {
    int number = 1;
    while (Exists(Path(Text("settings.damaged", number)))) ++number;
    const std::string aside = Path(Text("settings.damaged", number));
    if (!Rename(Path(name), aside)) return false;
    LogError(Text(Path(name), " is damaged; it is kept as ", aside));
    return true;
}

std::string SettingsFiles::Replace(const SettingValues& values) const {
    std::error_code error;
    files::create_directories(folder, error);
    if (!WriteFile(Path(kNew), Write(values))) return Text(Path(kNew), ": ", std::strerror(errno));
    // May fail, as at the first save, when there is no newest file. Killed after this line, the
    // game finds settings.new, whole, at its next start.
    Rename(Path(kNewest), Path(kBefore));
    if (!Rename(Path(kNew), Path(kNewest))) return Text(Path(kNewest), ": ", std::strerror(errno));
    SyncFolder(folder);
    return {};
}

}  // namespace engine
