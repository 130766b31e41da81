/*
 * Runs a train of boxes alongside the current passive event. A change of that event leads through
 * `OnStarEvents` to `StartTrain`, which keeps or renews the saved record and puts up the button.
 * Boxes go in order: `GiveReward` wraps the current one in a `TrainBox` and passes it to its claim
 * config, and `Give` comes back through `UseSlot`, which marks the slot and saves. The record ties
 * these steps together, naming the event, the train and the used slots.
 */
#include "game/events/timed/train/TreasureTrainManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/events/EventButtons.h"
#include "game/events/timed/passive/PassiveEventManager.h"
#include "game/events/timed/train/TreasureTrainView.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(TreasureTrainManager)

namespace {

// What is in a box. The player gets it where he sees the train.
class TrainBox : public PaidGrant {
public:
    TrainBox() = default;
    // `amounts(box)` copies just the `UnlockRewardsConfig` part of the config, while the items
    // come from `rewardData`. With both copied, the grant needn't look up its config later.
    TrainBox(int eventId, int id, const TreasureTrainBoxConfig& box)
        : eventId(eventId), id(id), amounts(box), things(box.rewardData.GetRewards()) {}

    bool Give() const override {
        auto* train = GameplayUIManager::Find<TreasureTrainView>();
        // Both have to be there before anything is handed out, so that the contents and the used
        // slot go together.
        if (!train || !TreasureTrainManager::Instance) return false;
        train->Receive(id, amounts, things);
        // `UseSlot` ignores a box of an earlier event, but the player has received its contents by
        // then.
        TreasureTrainManager::Instance->UseSlot(eventId, id);
        return true;
    }

    FIELDS(eventId, id, amounts, things)

private:
    int eventId = -1, id = 0;
    UnlockRewardsConfig amounts;
    Rewards things;
};
REGISTER_KIND(TrainBox, PaidGrant)

}  // namespace

// --- It comes and goes ---

void TreasureTrainManager::OnCreated() {
    Manager::OnCreated();
    // The record has to be read before `StartTrain` compares event ids, or a train under way would
    // begin anew.
    FromText(PlayerPrefbsHelper::GetString(TREASURE_TRAIN_DATA, ""), treasureTrainSaveDataConfig);
}

void TreasureTrainManager::OnStarted() {
    if (FirebaseRemoteConfig::IsFeatureEnable("IsTreasureTrainActive"))
        Tell(&PassiveEventManager::RegisterOnChange, {this, &TreasureTrainManager::OnStarEvents});
}

void TreasureTrainManager::OnStarEvents() {
    const PassiveEvent* event = Ask(&PassiveEventManager::GetCurrentRunningPassiveEvent);
    if (!event) return Tell(&EventButtons::SetTreasureTrainButton, false);
    // `exchange` stores the new id and returns the old one, so further changes during the same
    // event don't start the train again.
    if (std::exchange(arrived, event->EventID()) != event->EventID())
        StartTrain(event->EventID(), event->About().eventType, event->Dates().endDate);
}

void TreasureTrainManager::StartTrain(int eventId, TimedEventType type, DateTime end) {
    auto& record = treasureTrainSaveDataConfig;
    // Another event clears the used slots; the same one keeps them, so after a restart the player
    // goes on at the box where he stopped.
    if (record.eventId != eventId) record = {eventId, int(type), {}, {}};
    record.endTime = end;  // the plan may have put it off
    if (IsAllRewardClaim()) return;
    SaveData();
    Tell(&EventButtons::SetTreasureTrainButton, true);
    // With all boxes used, `GetCurrentBoxIndex` gives the size of the train, which is no valid
    // place in it. This line therefore relies on the return above.
    if (!CurrentTrain()[size_t(GetCurrentBoxIndex())].baseTrainRewardClaimConfig->IsFree()) return;
    const DateTime thisArrival = TimeManager::Now();  // a free box invites anew at each
    Tell(&Greetings::Invite, "train", thisArrival, {this, &TreasureTrainManager::ShowTrain});
}

void TreasureTrainManager::ShowTrain() {
    // Asked again here, because the invitation may come up after the last box was fetched.
    if (!IsAllRewardClaim()) GameplayUIManager::Instance->ShowView<TreasureTrainView>();
}

void TreasureTrainManager::SaveData() {
    PlayerPrefbsHelper::SetString(TREASURE_TRAIN_DATA, ToText(treasureTrainSaveDataConfig));
}

// --- Its boxes ---

const TreasureTrainManager::Train& TreasureTrainManager::CurrentTrain() const {
    // Stands in for a `trainId` without a train; it is static, so the returned reference stays
    // valid.
    static const Train kNone;
    const Train* train = treasureTrainBoxConfigs.Find(TimedEventType(treasureTrainSaveDataConfig.trainId));
    return train ? *train : kNone;
}

int TreasureTrainManager::GetCurrentBoxIndex() const {
    int id = 0;
    while (id < int(CurrentTrain().size()) && IsCurrentTrainSlotUse(id)) ++id;
    // The first unused slot: with 0 and 1 used it is 2, and with all boxes of a train of three
    // used it is 3.
    return id;
}

void TreasureTrainManager::GiveReward(int id) {
    // A box can't be taken out of turn, nor a second time once its slot is used.
    if (id != GetCurrentBoxIndex()) return;
    const TreasureTrainBoxConfig& box = CurrentTrain()[size_t(id)];
    box.baseTrainRewardClaimConfig->GiveReward(
        std::make_shared<TrainBox>(treasureTrainSaveDataConfig.eventId, id, box));
}

void TreasureTrainManager::UseSlot(int eventId, int id) {
    // A film or purchase may end after the next event has begun; its `id` would then mark a box on
    // the wrong train.
    if (eventId != treasureTrainSaveDataConfig.eventId) return;
    treasureTrainSaveDataConfig.data[id].isUseSlot = true;
    SaveData();
    Tell(&AnalyticsEventManager::LogEvent_TreasureTrain_Reward, treasureTrainSaveDataConfig.trainId, id);
    // The view is told after the slot is marked, so it finds the next box as the current one.
    if (auto* view = GameplayUIManager::Find<TreasureTrainView>()) view->UseSlot();
    if (IsAllRewardClaim()) Tell(&EventButtons::SetTreasureTrainButton, false);
}

}  // namespace com::brenk::merge_game
