#include "engine/data/Files.h"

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

}  // namespace engine
