#pragma once

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/time.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <new>
#include <stdexcept>
#include <string>

// A value that this process shares with those it forks; it outlives them.
template <class T> class Shared {
public:
    Shared() : value(new (Map()) T()) {}
    ~Shared() { munmap(value, sizeof(T)); }
    Shared(const Shared&) = delete;
    Shared& operator=(const Shared&) = delete;

    T* operator->() const { return value; }
    T& operator*() const { return *value; }

private:
    static void* Map() {
        void* memory = mmap(nullptr, sizeof(T), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
        return memory == MAP_FAILED ? throw std::bad_alloc() : memory;
    }

    T* value;
};

// A new folder that goes with this object.
class TemporaryFolder {
public:
    TemporaryFolder() = default;
    ~TemporaryFolder() { std::filesystem::remove_all(path); }
    TemporaryFolder(const TemporaryFolder&) = delete;
    TemporaryFolder& operator=(const TemporaryFolder&) = delete;

    const std::filesystem::path path = []() -> std::filesystem::path {
        std::string name = std::filesystem::temp_directory_path() / "game-XXXXXX";
        if (!mkdtemp(name.data())) throw std::runtime_error("there is no room for a temporary folder");
        return name;
    }();
};

// Ends this process after so many seconds of work, counted from now. However long that takes on a busy machine.
inline void EndAfterWork(int seconds) {
    const itimerval once{{}, {seconds, 0}};
    setitimer(ITIMER_PROF, &once, nullptr);
}

// While it lives, nothing that is said reaches the screen.
class Silence {
public:
    Silence() {
        std::fflush(nullptr);
        const int nowhere = open("/dev/null", O_WRONLY);
        dup2(nowhere, STDOUT_FILENO), dup2(nowhere, STDERR_FILENO);
        close(nowhere);
    }
    ~Silence() {
        std::fflush(nullptr);
        dup2(out, STDOUT_FILENO), dup2(errors, STDERR_FILENO);
        close(out), close(errors);
    }
    Silence(const Silence&) = delete;
    Silence& operator=(const Silence&) = delete;

private:
    const int out = dup(STDOUT_FILENO), errors = dup(STDERR_FILENO);
};
