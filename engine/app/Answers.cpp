/*
 * Collects callbacks from any thread behind one lock, until the frame loop takes them all and
 * calls them in the order they came.
 */
#include "engine/app/Answers.h"

#include <mutex>

namespace engine {

namespace {
std::mutex lock;
std::vector<Callback> answers;
}  // namespace

void AnswerLater(Callback answer) {
    std::lock_guard guard(lock);
    answers.push_back(std::move(answer));
}

void detail::HandOverAnswers() {
    std::vector<Callback> now;
    {
        std::lock_guard guard(lock);
        // Emptying the list first lets the calls run without the lock. An answer may thus ask for
        // another, which waits for the next frame.
        now.swap(answers);
    }
    for (const Callback& answer : now) answer();
}

bool detail::HasAnswers() {
    std::lock_guard guard(lock);
    return !answers.empty();
}

}  // namespace engine
