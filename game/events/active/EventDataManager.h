#pragma once

#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/core/managers/Manager.h"
#include "game/core/realm/Realm.h"
#include "game/events/active/ActiveEventOfferDataConfig.h"
#include "game/events/active/EventPlayerData.h"

namespace com::brenk::merge_game {

// Keeps what is done on a live event's isle, and the energy that is spent there. It lives only in the event's scene,
// and on its root, so that all other components there find the record from their first step to their last.
class EventDataManager : public Manager<EventDataManager>, public Realm {
public:
    static CurrencyTimeBase& EventEnergy() { return *Instance->eventEnergy; }
    static merge_game::EventPlayerData& EventPlayerData() { return Instance->eventPlayer; }
    const std::string& DataSaveKey() const { return dataSaveKey; }  // begins all keys of this run

    bool startTutorial = false;  // off: there are no lessons
    std::shared_ptr<ActiveEventOfferDataConfig> activeEventOfferDataConfig =
        std::make_shared<ActiveEventOfferDataConfig>();

    void OnCreated() override;
    void OnDestroyed() override;

    BoardRecord& Board() override { return eventPlayer; }
    std::string SaveKey() const override { return dataSaveKey; }
    CurrencyTimeBase& OwnEnergy() override { return *eventEnergy; }

    FIELDS_OF(Manager<EventDataManager>, startTutorial, activeEventOfferDataConfig)

private:
    std::shared_ptr<CurrencyTimeBase> eventEnergy = std::make_shared<CurrencyTimeBase>();
    std::string dataSaveKey;  // as it was when the player came
    merge_game::EventPlayerData eventPlayer;
    std::optional<Visit> visit;
};

}  // namespace com::brenk::merge_game
