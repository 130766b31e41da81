#include "engine/pictures/making/Artist.h"

#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>

#include "engine/pictures/making/Fonts.h"
#include "engine/pictures/making/PictureSource.h"

namespace engine {

namespace {

struct Task {
    const Recipe* recipe;
    float pixelsPerUnit;
    Artist::Order isKept;
};

std::thread thread;
std::mutex lock;  // for what follows
std::condition_variable news;
std::deque<Task> tasks;
bool isLeaving = false;

// What is drawn ahead, for one size of the window.
std::vector<std::string> names;
size_t next = 0;
float drawnFor = 0;

void Work() {
    for (;;) {
        std::unique_lock guard(lock);
        news.wait(guard, [] { return isLeaving || !tasks.empty(); });
        if (isLeaving) return;
        const Task task = std::move(tasks.front());
        tasks.pop_front();
        guard.unlock();
        PictureSource::Keep(*task.recipe, task.pixelsPerUnit);
        if (task.isKept) *task.isKept = true;
    }
}

void Begin() {
    Fonts::Key();  // opens them
    Recipe::Find("");
    names = Recipe::Names();
    thread = std::thread(Work);
}

}  // namespace

// Recipes are read here, a few in each frame: the thread only draws.
void Artist::Step() {
    constexpr int kInOneFrame = 8, kSizes = 4;
    if (!thread.joinable()) Begin();
    const bool isNewSize = std::exchange(drawnFor, Pages::Detail()) != Pages::Detail();
    if (!isNewSize && next == names.size()) return;
    const std::lock_guard guard(lock);
    if (isNewSize) next = 0, tasks.clear();
    for (int i = 0; i < kInOneFrame && next < names.size(); ++i)
        if (const Recipe* recipe = Recipe::Find(names[next++])) {
            float fineness = drawnFor;
            for (int size = 0; size < kSizes; ++size, fineness /= 2)
                tasks.push_back({recipe, std::min(fineness, recipe->FinestDetail()), nullptr});
        }
    news.notify_one();
}

void Artist::Stop() {
    if (!thread.joinable()) return;
    {
        const std::lock_guard guard(lock);
        isLeaving = true;
        tasks.clear();
    }
    news.notify_one();
    thread.join();
    isLeaving = false;
    drawnFor = 0;
}

bool Artist::IsAtWork() { return thread.joinable(); }

Artist::Order Artist::Ask(const Recipe& recipe, float pixelsPerUnit) {
    auto isKept = std::make_shared<std::atomic<bool>>(false);
    const std::lock_guard guard(lock);
    tasks.push_front({&recipe, pixelsPerUnit, isKept});
    news.notify_one();
    return isKept;
}

}  // namespace engine
