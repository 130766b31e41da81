#include "engine/pictures/making/Artist.h"

#include <pthread.h>

#include <algorithm>
#include <chrono>
#include <condition_variable>
#include <ctime>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>

#include "engine/app/Clock.h"
#include "engine/pictures/making/Fonts.h"
#include "engine/pictures/making/PictureSource.h"

namespace engine {

namespace {

// A thread that does one thing after another.
class Hand {
public:
    void Begin() {
        thread = std::thread([this] { Work(); });
    }
    bool IsAtWork() const { return thread.joinable(); }

    void Add(std::vector<std::function<void()>> added, bool isFirst = false) {
        const std::lock_guard guard(lock);
        tasks.insert(isFirst ? tasks.begin() : tasks.end(), std::make_move_iterator(added.begin()),
                     std::make_move_iterator(added.end()));
        news.notify_one();
    }

    void Clear() {
        const std::lock_guard guard(lock);
        tasks.clear();
    }

    void Stop() {
        if (!IsAtWork()) return;
        Clear();
        Add({nullptr});
        thread.join();
    }

    bool IsResting() {
        const std::lock_guard guard(lock);
        return isResting && tasks.empty();
    }

    double Worked() {
        clockid_t clock{};
        timespec worked{};
        if (!IsAtWork() || pthread_getcpuclockid(thread.native_handle(), &clock) != 0) return 0;
        clock_gettime(clock, &worked);
        return double(worked.tv_sec) + double(worked.tv_nsec) * 1e-9;
    }

private:
    void Work() {
        for (;;) {
            std::unique_lock guard(lock);
            isResting = tasks.empty();
            news.wait(guard, [this] { return !tasks.empty(); });
            isResting = false;
            const auto task = std::move(tasks.front());
            tasks.pop_front();
            guard.unlock();
            if (!task) return;
            task();
        }
    }

    std::thread thread;
    std::mutex lock;  // for what follows
    std::condition_variable news;
    std::deque<std::function<void()>> tasks;  // an empty one is the last
    bool isResting = false;
};

Hand orders, ahead;  // two, so that no order waits for something large that is drawn ahead

// The pictures that are drawn ahead, for one size of the window.
std::vector<std::string> names;
size_t next = 0;
float drawnFor = 0;
std::vector<const Recipe*> expected;

// The latest orders, each with the frame in which it was asked for.
std::deque<std::pair<int, std::weak_ptr<Artist::Order>>> asked;

// Pixels that nobody fetches within a while, as what they are for has left the screen, don't stay in memory.
void ForgetUnfetched() {
    constexpr int kWhile = 600;  // frames
    while (!asked.empty() && asked.front().first < Clock::FrameNumber() - kWhile) {
        if (const auto order = asked.front().second.lock()) {
            if (!order->isDone) return;
            order->isDone = false;
            order->draw = nullptr;
            order->pixels = {};
        }
        asked.pop_front();
    }
}

void Begin() {
    Fonts::Key();  // opens them
    Recipe::Find("");
    names = Recipe::Names();
    orders.Begin(), ahead.Begin();
}

void AddSizes(const Recipe& recipe, std::vector<std::function<void()>>& tasks) {
    constexpr int kSizes = 4;
    float fineness = drawnFor;
    for (int size = 0; size < kSizes; ++size, fineness /= 2)
        tasks.emplace_back(
            [&recipe, at = std::min(fineness, recipe.FinestDetail())] { PictureSource::Keep(recipe, at); });
}

}  // namespace

// Recipes are read here, a few in each frame: the threads only draw.
void Artist::Step() {
    constexpr int kInOneFrame = 8;
    if (!IsAtWork()) Begin();
    ForgetUnfetched();
    if (std::exchange(drawnFor, Pages::Detail()) != Pages::Detail()) next = 0, ahead.Clear();
    std::vector<std::function<void()>> soon, later;
    for (const Recipe* recipe : std::exchange(expected, {})) AddSizes(*recipe, soon);
    for (int i = 0; i < kInOneFrame && next < names.size(); ++i)
        if (const Recipe* recipe = Recipe::Find(names[next++])) AddSizes(*recipe, later);
    if (!soon.empty()) ahead.Add(std::move(soon), true);
    if (!later.empty()) ahead.Add(std::move(later));
}

void Artist::Stop() {
    expected.clear(), asked.clear();
    orders.Stop(), ahead.Stop();
    drawnFor = 0;
}

bool Artist::IsAtWork() { return orders.IsAtWork(); }

std::shared_ptr<Artist::Order> Artist::Ask(std::function<Pixels()> draw) {
    auto order = std::make_shared<Order>();
    order->draw = std::move(draw);
    asked.emplace_back(Clock::FrameNumber(), order);
    orders.Add({[order] {
        if (order.use_count() == 1) return;
        order->pixels = order->draw();
        order->isDone = true;
    }});
    return order;
}

void Artist::Expect(const Recipe& recipe) { expected.push_back(&recipe); }

void Artist::GiveTime(double seconds) {
    for (Hand* hand : {&orders, &ahead})
        for (const double end = hand->Worked() + seconds; !hand->IsResting() && hand->Worked() < end;)
            std::this_thread::sleep_for(std::chrono::microseconds(200));
}

}  // namespace engine
