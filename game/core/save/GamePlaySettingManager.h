#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

// What the player has chosen about playing. Both are on at first.
class GamePlaySettingManager : public Manager<GamePlaySettingManager> {
public:
    // Coins and the like that could still be merged may ask before a tap collects them.
    bool IsCurrencyCollectOn() const { return GetFlag(CURRENCY_COLLECT, true); }
    void SetIsCurrencyCollectOn(bool isOn) { SetFlag(CURRENCY_COLLECT, isOn); }

    // The device may remind the player of the game.
    bool IsNotificationOn() const { return GetFlag(NOTIFICATION, true); }
    void SetIsNotificationOn(bool isOn) { SetFlag(NOTIFICATION, isOn); }

    FIELDS_OF(Manager<GamePlaySettingManager>)

private:
    static constexpr const char* CURRENCY_COLLECT = "CurrencyCollect";
    static constexpr const char* NOTIFICATION = "Notification";
};

}  // namespace com::brenk::merge_game
