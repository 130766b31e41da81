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
constexpr int kAtOnce = -1;  // the turn of what takes no turns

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
    isEnough = loading && loading->IsVoyage();
}

void Greetings::Add(Callback open) { Invite({}, {}, std::move(open), true); }

void Greetings::Invite(std::string name, DateTime end, Callback open, bool present) {
    waiting.push_back({std::move(open), std::move(name), end, present});
    greeting.StartOnce(Greet());
}

bool Greetings::IsOver() const { return !greeting.IsRunning() && IsAllQuiet(); }

// The player sees the island first, and then the windows. An invitation to what is over by now opens none, and so takes
// nobody's turn.
Routine Greetings::Greet() {
    constexpr float kSecondsToArrive = 1.5f;
    do {
        co_await Until(&IsAllQuiet);
        co_await Seconds(kSecondsToArrive);
    } while (!IsAllQuiet());
    while (!waiting.empty()) {
        const auto next = std::ranges::min_element(waiting, {}, [this](auto& each) { return TurnOf(each); });
        const Greeting now = *next;
        waiting.erase(next);
        if (isEnough && TurnOf(now) != kAtOnce) continue;
        now.open();
        if (!IsAllQuiet()) Remember(now);
        co_await Until(&IsAllQuiet);
    }
}

int Greetings::TurnOf(const Greeting& greeting) const {
    const auto found = std::ranges::find(seen, std::pair(greeting.invitation, greeting.end));
    return !takeTurns || greeting.present || found == seen.end() ? kAtOnce : int(found - seen.begin());
}

void Greetings::Remember(const Greeting& greeting) {
    if (!takeTurns || greeting.invitation.empty()) return;
    if (!greeting.present) isEnough = true;
    seen.Remove(greeting.invitation);
    seen[greeting.invitation] = greeting.end;
    PlayerPrefbsHelper::SetString(kSeen, ToText(seen));
}

}  // namespace com::brenk::merge_game
