#include "bench/MemoryUse.h"

#include <SDL.h>
#include <dlfcn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <fstream>
#include <string>
#include <string_view>

#include "engine/pictures/Screen.h"

namespace {

// A line of what the system says about this process.
double Megabytes(const std::string& name) {
    std::ifstream status("/proc/self/status");
    std::string word;
    while (status >> word)
        if (word == name) break;
    double kilobytes = 0;
    status >> kilobytes;
    return kilobytes * 1024 / 1e6;
}

double Resident() { return Megabytes("VmRSS:"); }

bool IsCardStoodInFor() { return std::string_view(std::getenv("GALLIUM_NOOP")) != "0"; }

}  // namespace

// Opens the window in a process of its own, since the libraries that come with it would stay in this one's memory.
void MemoryUse::WeighEmptyWindow() {
    int answer[2];
    if (emptyWindow >= 0 || pipe(answer) != 0) return;
    if (fork() == 0) {
        const double before = Resident();
        engine::Screen::OpenHidden({1920, 1080});
        engine::Screen::Draw();
        const double taken = Resident() - before;
        _exit(write(answer[1], &taken, sizeof(taken)) == sizeof(taken) ? 0 : 1);
    }
    close(answer[1]);
    if (read(answer[0], &emptyWindow, sizeof(emptyWindow)) != sizeof(emptyWindow)) emptyWindow = 0;
    close(answer[0]);
    wait(nullptr);
}

double MemoryUse::Now() { return Resident() - emptyWindow; }
double MemoryUse::Most() { return Megabytes("VmHWM:") - emptyWindow; }

// Called in place of the library's function. What a card would hold in its own memory, the driver that stands in for it
// takes from the game's, and never gives back: so pictures on their way to a page are made as small as can be.
SDL_Texture* SDL_CreateTexture(SDL_Renderer* renderer, uint32_t format, int access, int width, int height) {
    static const auto create = reinterpret_cast<decltype(&SDL_CreateTexture)>(dlsym(RTLD_NEXT, "SDL_CreateTexture"));
    const bool isSmall = IsCardStoodInFor() && access == SDL_TEXTUREACCESS_STATIC;
    return create(renderer, format, access, isSmall ? 1 : width, isSmall ? 1 : height);
}
