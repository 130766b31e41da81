#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace engine {

// The whole of a file, byte for byte; none when there is no such file.
std::optional<std::string> ReadFile(const std::string& path);

// Each returns when all is on disk, in a file that only its owner can read. False, with `errno`, when that can't be.
bool WriteFile(const std::string& path, std::string_view text);
bool ReplaceFile(const std::string& path, std::string_view text);  // killed at any moment, it leaves the old or the new

}  // namespace engine
