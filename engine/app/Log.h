#pragma once

#include <string>
#include <string_view>
#include <type_traits>

namespace engine {

// One line each in the log, from any thread.
void Log(std::string_view text);
void LogError(std::string_view text);

// Puts texts and numbers together: Text("cell ", id, " is free").
template <class... Parts> std::string Text(const Parts&... parts);

enum class LogFilter { Everything, ErrorsOnly };
void SetLogFilter(LogFilter filter);

// How many errors were logged so far: a test expects none.
int ErrorsLogged();

namespace detail {
inline std::string_view Piece(std::string_view text) { return text; }
inline std::string_view Piece(const char* text) { return text; }
inline std::string_view Piece(const std::string& text) { return text; }
inline std::string_view Piece(bool yes) { return yes ? "true" : "false"; }
inline std::string Piece(char letter) { return std::string(1, letter); }
std::string Piece(float number);  // in its shortest form
std::string Piece(double number);
template <class Number>
requires std::is_arithmetic_v<Number> std::string Piece(Number number) { return std::to_string(number); }
}  // namespace detail

template <class... Parts> std::string Text(const Parts&... parts) {
    std::string text;
    ((text += detail::Piece(parts)), ...);
    return text;
}

}  // namespace engine
