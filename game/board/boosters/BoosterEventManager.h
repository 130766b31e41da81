#pragma once

#include "game/board/boosters/BoosterEventData.h"
#include "game/core/managers/Manager.h"
#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

// Whether a booster was bought, and until when it runs.
struct BooasterEventPurchaseData {
    bool isPurchasedEventRunning = false;
    Countdown endTime;
    FIELDS(isPurchasedEventRunning, endTime)
};

struct BoosterEventSaveData {
    OrderedMap<int, BooasterEventPurchaseData> boosterEventsSaveData;
    std::vector<int> lastRunningEventIds;  // the player has heard that they run
    FIELDS(boosterEventsSaveData, lastRunningEventIds)
};

// The boosters of the island: which of them run, and what each is worth. They begin on their days, and when one is
// bought. It looks once a second, so each begins and ends at its time, whatever the clock or the player did meanwhile.
class BoosterEventManager : public Manager<BoosterEventManager> {
public:
    // A kind of booster while it runs; else none: if (auto* fast = BoosterEventManager::Running<FastBuild>()) ...
    template <class Kind> static const Kind* Running() {
        return Ask(&BoosterEventManager::IsBoosterEventEnable, Kind::ID) ? Instance->GetEvent<Kind>() : nullptr;
    }

    bool IsBoosterEventEnable(int boosterEventId) const;
    bool IsOpenToPlayer(int boosterEventId) const;       // enabled, his level is reached, and no lesson is under way
    DateTime GetEventEndTime(int boosterEventId) const;  // has passed when it doesn't run

    const BaseBoosterEventData* GetBoosterEvent(int boosterEventId) const;  // none: there is no such kind
    template <class Kind> const Kind* GetEvent() const { return dynamic_cast<const Kind*>(GetBoosterEvent(Kind::ID)); }

    void PurchaseBoosterEvent(int boosterEventId, int seconds);  // it was paid for

    // For who shows what runs: each booster, and whether it runs now. Told of all of them when the game starts, too.
    void RegisterOnChange(CallbackWith<int, bool> callback) { onChange.Add(std::move(callback)); }
    bool IsNews(int boosterEventId) const { return !Contains(savedData.lastRunningEventIds, boosterEventId); }

    // For one booster, as it begins or ends.
    void RegisterOnEventStart(int boosterEventId, Callback callback);
    void RegisterOnEventEnd(int boosterEventId, Callback callback);

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<BoosterEventManager>, allBoosterEventData)

private:
    // The listeners of a booster, and whether it ran at the last look.
    struct BoosterEvent {
        std::optional<bool> isOn;
        Listeners<> onEventStart;
        Listeners<> onEventEnd;
    };

    void ReadPlan();
    Routine Watch();
    void Look(int id);
    void Begin(int id);
    void End(int id);
    void SaveData() const;

    OrderedMap<int, std::shared_ptr<BaseBoosterEventData>> allBoosterEventData;
    OrderedMap<int, BoosterEvent> boosterEvents;
    BoosterEventSaveData savedData;
    Listeners<int, bool> onChange;
};

}  // namespace com::brenk::merge_game
