#include "outside/local/CrashNote.h"

#include <execinfo.h>
#include <fcntl.h>
#include <unistd.h>

#include <array>
#include <csignal>
#include <cstring>
#include <string_view>

namespace outside {

namespace {

char noteFile[4096];

// The game has stopped in the middle of anything, so nothing here may need memory, a lock or a stream.
void WriteNote(int signal) {
    const int note = open(noteFile, O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (note >= 0) {
        const std::string_view what = sigdescr_np(signal);
        std::array<void*, 50> calls;
        if (write(note, what.data(), what.size()) > 0 && write(note, "\n", 1) > 0)
            backtrace_symbols_fd(calls.data(), backtrace(calls.data(), int(calls.size())), note);
        close(note);
    }
    raise(signal);  // which ends the game as it would have ended without a note
}

}  // namespace

void LeaveNoteOfCrashes(const std::string& file) {
    if (file.size() >= sizeof noteFile) return;
    std::strcpy(noteFile, file.c_str());

    void* call = nullptr;
    backtrace(&call, 1);  // the first time it takes memory

    // Endless calls have used up the usual stack.
    static std::array<char, 1 << 16> room;
    const stack_t stack{.ss_sp = room.data(), .ss_flags = 0, .ss_size = room.size()};
    stack_t others{};
    sigaltstack(nullptr, &others);
    if (others.ss_flags & SS_DISABLE) sigaltstack(&stack, nullptr);

    for (const int signal : {SIGSEGV, SIGBUS, SIGFPE, SIGILL, SIGABRT}) {
        struct sigaction now {
        }, ours{};
        sigaction(signal, nullptr, &now);
        if (now.sa_handler != SIG_DFL) continue;  // a sanitizer or a debugger knows more
        ours.sa_handler = WriteNote;
        ours.sa_flags = SA_ONSTACK | int(SA_RESETHAND);
        sigaction(signal, &ours, nullptr);
    }
}

}  // namespace outside
