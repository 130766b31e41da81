#pragma once

#include <chrono>

// Seconds by a clock that nobody sets.
inline double Now() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}
