#pragma once

#include <optional>
#include <string>

namespace engine {

// The whole of a file, byte for byte; none when there is no such file.
std::optional<std::string> ReadFile(const std::string& path);

}  // namespace engine
