/*
 * Opens waiting windows one at a time once the player has paused. Features add entries to one
 * list, and a single routine empties it, including what is added while it runs. A second routine
 * notes when the player has begun to play, after which invitations may be dropped. Those that
 * opened are saved by name and end.
 */
#include "game/core/views/Greetings.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

REGISTER(Greetings)

namespace {

constexpr const char* kSeen = "Invitations";

// Nothing is open, taught, dragged or on its way.
bool IsAllQuiet() {
    return !LoadingView::CoversAll() && !BaseView::IsAnyViewOpen() && !BaseView::IsViewInQueue() &&
           !GameplayUIManager::StopUIInteraction() && !isLessonRunning() && Touches::Count() == 0;
}

}  // namespace

void Greetings::OnCreated() {
    Manager::OnCreated();
    FromText(PlayerPrefbsHelper::GetString(kSeen, ""), seen);
    const auto* loading = GlobalUIManager::Find<LoadingView>();
    hasArrived = loading && loading->IsVoyage();
}

void Greetings::OnStarted() { Start(WatchArrival()); }

Routine Greetings::WatchArrival() {
    co_await Until([] { return !LoadingView::CoversAll(); });
    // A greeting's own window counts here too, so the first one that opens ends the time for news.
    co_await Until([] { return BaseView::IsAnyViewOpen() || isLessonRunning() || Touches::Count() > 0; });
    hasArrived = true;
}

void Greetings::Add(Callback open) { Invite({}, {}, std::move(open)); }

void Greetings::Invite(std::string name, DateTime end, Callback open) {
    waiting.push_back({std::move(open), std::move(name), end});
    greeting.StartOnce(Greet());
}

void Greetings::Remember(const std::string& name, DateTime end) {
    seen[name] = end;
    PlayerPrefbsHelper::SetString(kSeen, ToText(seen));
}

bool Greetings::IsOver() const { return !greeting.IsRunning() && IsAllQuiet(); }

// The player sees the island first, and then the windows: invitations last. One to what is over by now opens none.
Routine Greetings::Greet() {
    constexpr float kPause = 1.5f;  // seconds in a row in which nobody is busy
    // Any busy frame sets the sum back to zero.
    for (float quiet = 0; quiet < kPause; quiet = IsAllQuiet() ? quiet + Clock::FrameTime() : 0) co_await NextFrame();
    while (!waiting.empty()) {
        // False sorts before true and the first of equals wins, so plain greetings go first and
        // each kind keeps its order.
        const auto next = std::ranges::min_element(waiting, {}, &Greeting::IsInvitation);
        // Copied, since erasing destroys the entry and opening may add to the list.
        const Greeting now = *next;
        waiting.erase(next);
        // The same name with another end counts as new.
        const bool isKnown = hasArrived || Contains(seen, std::pair(now.name, now.end));
        if (onlyNews && now.IsInvitation() && isKnown) continue;
        now.open();
        // If all is still quiet, nothing opened, and the invitation stays unremembered for another
        // start.
        if (now.IsInvitation() && !IsAllQuiet()) Remember(now.name, now.end);
        co_await Until(&IsAllQuiet);
    }
}

}  // namespace com::brenk::merge_game
