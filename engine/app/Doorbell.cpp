#include "engine/app/Doorbell.h"

#include <SDL2/SDL.h>
#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <atomic>
#include <thread>

namespace engine {

namespace {

constexpr char kRing = 'r', kEnd = 'e';

std::string pipePath;
int pipeEnd = -1;  // of the open game: both to hear and to stop listening
std::thread listener;

// Turns each ring into an event: an open game that is in the background sleeps until one comes.
void Listen() {
    for (char heard = 0; read(pipeEnd, &heard, 1) == 1 && heard != kEnd;) {
        SDL_Event ring{};
        ring.type = Doorbell::Sound();
        SDL_PushEvent(&ring);
    }
}

std::string PipeIn(const std::string& folder) { return folder + "/doorbell"; }

void Write(int pipe, char what) { [[maybe_unused]] const ssize_t written = write(pipe, &what, 1); }

}  // namespace

// The pipe is opened for writing as well: else reading would end once the first one who rang has closed it.
void Doorbell::Hang(const std::string& folder) {
    pipePath = PipeIn(folder);
    unlink(pipePath.c_str());
    if (mkfifo(pipePath.c_str(), 0600) != 0) return;  // the disk can't hold pipes
    pipeEnd = open(pipePath.c_str(), O_RDWR | O_CLOEXEC);
    if (pipeEnd >= 0) listener = std::thread(Listen);
}

// The listener is told through the open pipe, so the game can end also when somebody has cleared its folder meanwhile.
void Doorbell::TakeDown() {
    if (!listener.joinable()) return;
    Write(pipeEnd, kEnd);
    listener.join();
    close(pipeEnd);
    unlink(pipePath.c_str());
}

void Doorbell::Ring(const std::string& folder) {
    const int pipe = open(PipeIn(folder).c_str(), O_WRONLY | O_NONBLOCK | O_CLOEXEC);
    if (pipe < 0) return;  // nobody listens
    Write(pipe, kRing);
    close(pipe);
}

uint32_t Doorbell::Sound() {
    static const uint32_t kKind = SDL_RegisterEvents(1);
    return kKind;
}

}  // namespace engine
