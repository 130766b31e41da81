#pragma once

#include <charconv>
#include <string_view>

namespace engine {

// Reads a text that is a number and nothing else; tells whether it was.
template <class Number> bool ReadNumber(std::string_view text, Number& number) {
    const char* end = text.data() + text.size();
    const auto read = std::from_chars(text.data(), end, number);
    return read.ec == std::errc() && read.ptr == end;
}

}  // namespace engine
