/*
 * Reads a file whole and writes one down to the disk. ReplaceFile lets WriteFile fill a neighbour
 * whose name ends in .new, and renames it over the target only when that one is complete and
 * synced.
 */
#include "engine/data/Files.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <fstream>
#include <sstream>

namespace engine {

std::optional<std::string> ReadFile(const std::string& path) {
    const std::ifstream file(path, std::ios::binary);
    if (!file) return {};
    std::ostringstream text;
    text << file.rdbuf();
    return std::move(text).str();
}

bool WriteFile(const std::string& path, std::string_view text) {
    // Without waiting for whoever might read, if it is a pipe.
    const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC | O_NONBLOCK, 0600);
    if (file < 0) return false;
    while (!text.empty()) {
        // One call may take only part of the text; an interrupted one is simply tried again.
        const ssize_t written = write(file, text.data(), text.size());
        if (written > 0) text.remove_prefix(size_t(written));
        if (written < 0 && errno != EINTR) break;
    }
    const bool isWhole = text.empty() && fsync(file) == 0;
    // close can change errno, so the caller gets back the one that tells of the write.
    const int mistake = errno;
    close(file);
    errno = mistake;
    return isWhole;
}

bool ReplaceFile(const std::string& path, std::string_view text) {
    const std::string written = path + ".new";
    return WriteFile(written, text) && std::rename(written.c_str(), path.c_str()) == 0;
}

}  // namespace engine
