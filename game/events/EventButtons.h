/*
 * Declares the one place through which events add, mark and remove their buttons. Each kind has a
 * template and a keyed set of its own, so equal ids of different kinds don't collide. An event
 * adds its button first, then marks it or asks for its star, and removes it by the same id at the
 * end.
 */
#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/ui/KeyedButtons.h"
#include "game/events/active/ActiveEventButton.h"
#include "game/events/timed/leaderboard/LeaderBoardButton.h"
#include "game/events/timed/passive/PasiveEventButton.h"
#include "game/events/timed/seasonal/SeasonalEventButton.h"

namespace com::brenk::merge_game {

// A declaration is enough for the Ref below; the source file that calls the button includes its
// full header.
class TreasureTrainButton;

// The buttons of the events that run, in a row at the edge of the screen. What is earned for an event flies to the
// place that `Get...Trasform` answers.
class EventButtons : public Manager<EventButtons> {
public:
    void AddActiveEventButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress);
    void RemoveActiveEventButton(const std::string& eventId) { activeEventButtons.Remove(eventId); }
    void SetNotificationOnActiveEventButton(const std::string& eventId, bool canShow);
    // Null if the event has no button or the button has no star image, so check before letting
    // anything fly there.
    GameObject* GetEventButtonTrasform(const std::string& eventID) const;

    void AddPasiveEventButton(const std::shared_ptr<EventRewardProgressData>& progress);
    // Star events and tournaments are keyed by number, live events and seasons by text.
    void RemovePasiveEventButton(int eventId) { pasiveEventButtons.Remove(eventId); }
    void SetNotificationOnPasiveEventButton(int eventId, bool canShow);
    GameObject* GetPasiveEventButtonTrasform(int eventID) const;

    void AddLeaderBoardButton(const std::shared_ptr<LeaderBoardRewardProgressData>& progress);
    void RemoveLeaderBoardButton(int eventId) { leaderBoardButtons.Remove(eventId); }
    void SetNotificationOnLeaderBoardButton(int eventId, bool canShow, bool isShowRedNotification);
    void SetRankNumberLeaderBoardButton(int eventId, int rankNumber, bool isUnlockLeaderboard);
    GameObject* GetLeaderBoardButtonTrasform(int eventID) const;

    void AddSeasonalEventButton(const std::shared_ptr<SeasonalEventRewardProgressData>& progress);
    void RemoveSeasonalEventButton(const std::string& eventId) { seasonalEventButtons.Remove(eventId); }
    void SetNotificationOnSeasonalEventButton(const std::string& eventId, bool canShow);

    void SetTreasureTrainButton(bool isActive);

    FIELDS_OF(Manager<EventButtons>, pasiveEventButton, activeEventButton, leaderboardButton, seasonalEventButton,
              treasureTrainButton)

private:
    // These are only patterns for new buttons; the running ones are in the sets below.
    Template pasiveEventButton, activeEventButton, leaderboardButton, seasonalEventButton;
    // The second argument names the field of the button that holds its id, so the type of that
    // field decides what Find and Remove take.
    KeyedButtons<PasiveEventButton, &PasiveEventButton::eventID> pasiveEventButtons;
    KeyedButtons<ActiveEventButton, &ActiveEventButton::eventID> activeEventButtons;
    KeyedButtons<LeaderBoardButton, &LeaderBoardButton::eventID> leaderBoardButtons;
    KeyedButtons<SeasonalEventButton, &SeasonalEventButton::eventID> seasonalEventButtons;
    Ref<TreasureTrainButton> treasureTrainButton;
};

}  // namespace com::brenk::merge_game
