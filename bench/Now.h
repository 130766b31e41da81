#pragma once

#include <chrono>
#include <ctime>

// Seconds by a clock that nobody sets.
inline double Now() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// Seconds that this thread has worked. Those in which it had to wait don't count, as when other programs are busy.
inline double Worked() {
    timespec worked{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &worked);
    return double(worked.tv_sec) + double(worked.tv_nsec) * 1e-9;
}
