/*
 * Keeps one set of buttons for each kind of event and passes calls on to the button with the given
 * event id. An Add call makes the button from its template, under this object, and hands it the
 * progress it shows. Notifications, ranks and star lookups then go through Find, so a call for an
 * event without a button changes nothing. The train has a single button that is switched on and
 * off instead.
 */
#include "game/events/EventButtons.h"

#include "game/events/active/ActiveEventRewardProgressData.h"
#include "game/events/timed/leaderboard/LeaderBoardRewardProgressData.h"
#include "game/events/timed/passive/EventRewardProgressData.h"
#include "game/events/timed/seasonal/SeasonalEventRewardProgressData.h"
#include "game/events/timed/train/TreasureTrainButton.h"

namespace com::brenk::merge_game {

REGISTER(EventButtons)

namespace {

// Null has two causes: no button for the event, or a button without a star image. Callers of the
// lookups must be ready for it.
GameObject* StarOf(const EventButton* button) { return button ? button->starImage.Get() : nullptr; }

}  // namespace

// --- Events with a board of their own ---

void EventButtons::AddActiveEventButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress) {
    // The key comes from the progress itself, so later calls must use that same eventId to reach
    // this button.
    activeEventButtons.Add(activeEventButton, object, progress->eventId).SetButton(progress);
}

void EventButtons::SetNotificationOnActiveEventButton(const std::string& eventId, bool canShow) {
    // Shows or hides arrow and red dot together; a shown arrow goes after 10 seconds, the dot
    // stays.
    if (auto* button = activeEventButtons.Find(eventId)) button->SetNotifyIcon(canShow);
}

GameObject* EventButtons::GetEventButtonTrasform(const std::string& eventID) const {
    return StarOf(activeEventButtons.Find(eventID));
}

// --- Star events ---

void EventButtons::AddPasiveEventButton(const std::shared_ptr<EventRewardProgressData>& progress) {
    pasiveEventButtons.Add(pasiveEventButton, object, progress->eventId).SetButton(progress);
}

void EventButtons::SetNotificationOnPasiveEventButton(int eventId, bool canShow) {
    if (auto* button = pasiveEventButtons.Find(eventId)) button->SetNotifyIcon(canShow);
}

GameObject* EventButtons::GetPasiveEventButtonTrasform(int eventID) const {
    return StarOf(pasiveEventButtons.Find(eventID));
}

// --- Tournaments ---

void EventButtons::AddLeaderBoardButton(const std::shared_ptr<LeaderBoardRewardProgressData>& progress) {
    leaderBoardButtons.Add(leaderboardButton, object, progress->eventId).SetButton(progress);
}

void EventButtons::SetNotificationOnLeaderBoardButton(int eventId, bool canShow, bool isShowRedNotification) {
    // Unlike the other kinds, a tournament's button is told about the red dot separately, so it
    // can be called without one.
    if (auto* button = leaderBoardButtons.Find(eventId)) button->SetNotifyIcon(canShow, isShowRedNotification);
}

void EventButtons::SetRankNumberLeaderBoardButton(int eventId, int rankNumber, bool isUnlockLeaderboard) {
    if (auto* button = leaderBoardButtons.Find(eventId)) button->SetRankNumber(rankNumber, isUnlockLeaderboard);
}

GameObject* EventButtons::GetLeaderBoardButtonTrasform(int eventID) const {
    return StarOf(leaderBoardButtons.Find(eventID));
}

// --- The season, and the train ---

void EventButtons::AddSeasonalEventButton(const std::shared_ptr<SeasonalEventRewardProgressData>& progress) {
    seasonalEventButtons.Add(seasonalEventButton, object, progress->eventId).SetButton(progress);
}

void EventButtons::SetNotificationOnSeasonalEventButton(const std::string& eventId, bool canShow) {
    if (auto* button = seasonalEventButtons.Find(eventId)) button->SetNotifyIcon(canShow);
}

void EventButtons::SetTreasureTrainButton(bool isActive) {
    // The reference may be left unset, and then there is no train to show.
    if (!treasureTrainButton) return;
    treasureTrainButton->object.SetActive(isActive);
    // Runs when the button is switched off as well, not just when it appears.
    treasureTrainButton->SetButton();
}

}  // namespace com::brenk::merge_game
