#include "engine/app/Log.h"

#include <unistd.h>

#include <atomic>
#include <charconv>
#include <cstdio>
#include <functional>

namespace engine {

namespace {

std::atomic<LogFilter> filter = LogFilter::Everything;
std::atomic<int> errors = 0;

// The terminal's code for the name in "<color=red>".
const char* TerminalColor(std::string_view name) {
    if (name == "red") return "\033[31m";
    if (name == "green") return "\033[32m";
    if (name == "yellow") return "\033[33m";
    if (name == "blue") return "\033[34m";
    return "\033[1m";
}

// Draws colour tags where there is a terminal and leaves them out elsewhere.
std::string WithColors(std::string_view text) {
    static const bool isTerminal = isatty(STDERR_FILENO);
    std::string line;
    while (!text.empty()) {
        const size_t tag = text.find('<');
        line += text.substr(0, tag);
        if (tag == text.npos) break;
        text.remove_prefix(tag);

        const bool isStart = text.starts_with("<color="), isEnd = text.starts_with("</color>");
        const size_t end = isStart || isEnd ? text.find('>') : text.npos;
        if (end == text.npos) {
            line += '<';
            text.remove_prefix(1);
            continue;
        }
        if (isTerminal) line += isStart ? TerminalColor(text.substr(7, end - 7)) : "\033[0m";
        text.remove_prefix(end + 1);
    }
    return line;
}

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
    if (filter == LogFilter::Everything) WriteLine(WithColors(text));
}

void LogError(std::string_view text) {
    ++errors;
    if (IsAnother(text)) WriteLine("Error: " + WithColors(text));
}

void SetLogFilter(LogFilter to) { filter = to; }
int ErrorsLogged() { return errors; }

std::string detail::Piece(float number) { return Shortest(number); }
std::string detail::Piece(double number) { return Shortest(number); }

}  // namespace engine
