#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/timed/seasonal/SeasonalEvent.h"

namespace com::brenk::merge_game {

// Knows the season that runs, and those of which the player still has something to fetch. A season begins when the
// player comes to the island; who is there already meets it the next time.
class SeasonalEventManager : public Manager<SeasonalEventManager> {
public:
    // Whether the main scene needn't wait for it any longer.
    static bool IsReady() { return !Instance || Instance->isInitDone; }
    void Init();

    bool IsSeasonalEventRunning() const { return GetFirstActiveEvent(); }
    int UnlockLevel() const { return unlockLevel; }
    SeasonalEvent* GetFirstActiveEvent() const;                 // the one that runs; none: there is none
    SeasonalEvent* GetEvent(const std::string& eventId) const;  // also one that is over

    // Chains of the season that runs, or -1.
    int GetSeasonalEventItemId() const { return ItemOf(&SeasonalEventData::eventItem); }
    int GetSeasonalEvenChestItemId() const { return ItemOf(&SeasonalEventData::eventChest); }
    int GetSeasonalEventFreeChestItem() const { return ItemOf(&SeasonalEventData::eventFreeChest); }
    bool IsMySeasonalEventRunning(int itemId) const { return itemId == GetSeasonalEventItemId(); }  // its pieces' chain

    bool IsGoldenTicketBuy() const;  // the pass of the season that runs
    void BuyGoldenTicket(const std::string& eventId);
    // `callback` gets (whether a season runs, whether its pass is bought) when a pass is bought or a season is gone.
    void RegisterOnSeasonalEventPassBuyOrNot(CallbackWith<bool, bool> callback) { onPass.Add(std::move(callback)); }
    void RemoveOnSeasonalEventPassBuyOrNot(const CallbackWith<bool, bool>& callback) { onPass.Remove(callback); }
    void OnSeasonalEventPassBuyOrNot() { onPass.Raise(IsSeasonalEventRunning(), IsGoldenTicketBuy()); }

    void ShowSeasonalEventRewardRoad(const std::string& eventId);
    void RemoveSeasonalEvent(SeasonalEvent& event);

    FIELDS_OF(Manager<SeasonalEventManager>, unlockLevel, canStartEvent)

private:
    bool CanEventStart() const;
    void CheckForTheEvent(std::shared_ptr<SeasonalEventDataAsset> seasons);
    int ItemOf(int SeasonalEventData::*chain) const;

    int unlockLevel = 10;  // of the player, from 0
    bool canStartEvent = false;
    std::vector<Ref<SeasonalEvent>> seasonalEvents;
    bool isInitDone = false;
    Listeners<bool, bool> onPass;
};

}  // namespace com::brenk::merge_game
