#pragma once

#include "game/events/timed/passive/EventPointObjectHelper.h"
#include "game/events/timed/passive/EventRewardProgressData.h"
#include "game/events/timed/passive/PassiveEventData.h"

namespace com::brenk::merge_game {

// A star event. It is over once the player has fetched the last present of its road, or has left the road after the
// end. Whoever has no star by then hears nothing of it.
class PassiveEvent : public TimedEvent {
public:
    void Init(std::shared_ptr<const PassiveEventDataAsset> all, const PassiveEventData& which,
              const ScheduledEvent& when);
    static bool Concerns(const ScheduledEvent& when);  // whether the player has anything to do with it now
    static std::shared_ptr<EventRewardProgressData> SavedProgress(int eventId);  // none: he hasn't met it yet

    void OnButtonClick();  // of its button
    void ShowRewardRoad() override;
    void ShowInfo();  // how it goes

    const PassiveEventData& About() const override { return *about; }
    EventRewardProgressData& Progress() override { return *progress; }
    int GetBuyGemPrice() const override { return about->GemBuyPrice; }
    std::string TicketProduct() const override;
    std::shared_ptr<PaidGrant> PaidTicket() const override;
    void BuyGoldenTicket() override;
    void GiveRemainRewards() override;

    FIELDS_OF(TimedEvent)

protected:
    void Announce() override { AddButton(); }
    void Begin() override;
    void CheckEventEnds() override;
    void HideInfo() override;
    void OnEventEnds() override;
    void Earn(EventBehaviourType by, int points, vec3 where, DateTime when) override;
    void OnStep(const EventRewardConfig& step) override;
    void OnStepBought() override;
    void OnLastStep() override;
    void SaveData() override;
    void FlyStars(vec3 from, int points) override;
    void SetNotification(bool isActive) override;

private:
    void AddButton();
    void SayGoodbye();
    void StartIAPoffer();

    std::shared_ptr<const PassiveEventDataAsset> asset;
    const PassiveEventData* about = nullptr;  // in `asset`
    Road road;
    std::shared_ptr<EventRewardProgressData> progress;
    Ref<EventPointObjectHelper> stars;  // on the board
};

}  // namespace com::brenk::merge_game
