#include "game/core/views/Greetings.h"

#include "game/core/scenes/LoadingView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

REGISTER(Greetings)

namespace {

// Nothing is open, taught, dragged or on its way.
bool IsAllQuiet() {
    return !LoadingView::CoversAll() && !BaseView::IsAnyViewOpen() && !BaseView::IsViewInQueue() &&
           !GameplayUIManager::StopUIInteraction() && !isLessonRunning() && Touches::Count() == 0;
}

}  // namespace

void Greetings::Add(Callback open) {
    waiting.push_back(std::move(open));
    greeting.StartOnce(Greet());
}

bool Greetings::IsOver() const { return !greeting.IsRunning() && IsAllQuiet(); }

// The player sees the island first, and then the windows.
Routine Greetings::Greet() {
    constexpr float kSecondsToArrive = 1.5f;
    do {
        co_await Until(&IsAllQuiet);
        co_await Seconds(kSecondsToArrive);
    } while (!IsAllQuiet());
    while (!waiting.empty()) {
        const Callback open = waiting.front();
        waiting.erase(waiting.begin());
        open();
        co_await Until(&IsAllQuiet);
    }
}

}  // namespace com::brenk::merge_game
