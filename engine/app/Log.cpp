#include "engine/app/Log.h"

#include <atomic>
#include <charconv>
#include <cstdio>
#include <functional>

namespace engine {

namespace {

std::atomic<LogFilter> filter = LogFilter::Everything;
std::atomic<int> errors = 0;

// One call for the whole line, so that lines of several threads never mix.
void WriteLine(std::string line) {
    line += '\n';
    std::fwrite(line.data(), 1, line.size(), stderr);
}

// An error that comes in every frame is written once.
bool IsAnother(std::string_view error) {
    static std::atomic<size_t> last = 0;
    const size_t current = std::hash<std::string_view>()(error);
    return last.exchange(current) != current;
}

template <class Number> std::string Shortest(Number number) {
    char digits[32];
    return {digits, std::to_chars(digits, digits + sizeof digits, number).ptr};
}

}  // namespace

void Log(std::string_view text) {
    if (filter == LogFilter::Everything) WriteLine(std::string(text));
}

void LogError(std::string_view text) {
    ++errors;
    if (IsAnother(text)) WriteLine(Text("Error: ", text));
}

void SetLogFilter(LogFilter to) { filter = to; }
int ErrorsLogged() { return errors; }

std::string detail::Piece(float number) { return Shortest(number); }
std::string detail::Piece(double number) { return Shortest(number); }

}  // namespace engine
