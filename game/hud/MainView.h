#pragma once

#include "game/core/views/BaseView.h"
#include "game/hud/MainUIPointer.h"

namespace com::brenk::merge_game {

class PiggyBankButton;

// What stands around the island all the time. Quests, events and offers have rows of their own there, which their
// features tell what to show: `QuestColumn`, `EventButtons`, `BoosterEventButtons`, `OfferButtons`.
class MainView : public BaseView {
public:
    bool showsAllButtons = false;  // also those whose view isn't there, so that one sees them together

    void OnStarted() override;

    // What buttons do beside opening their view.
    void OnRestoreButtonClick();
    void ShowInterstitialAd();

    void SetPiggyBankButton(bool isActive);
    PiggyBankButton* GetPiggyBankButton() const { return piggyBankButton.Get(); }

    // For those who guide the player.
    void SetRestoreButton(int tutorialId = 0, int level = 0);
    Rect* GetPointer(MainUIPointer pointerType) const { return pointers.Get(pointerType).Get(); }

    FIELDS_OF(BaseView, showsAllButtons, pointers, restoreButton, piggyBankButton)
    OPERATIONS(OnRestoreButtonClick, ShowInterstitialAd)

private:
    void ShowPiggyBank();

    OrderedMap<MainUIPointer, Ref<Rect>> pointers;

    // A button whose feature isn't there is gone.
    Ref<GameObject> restoreButton;
    Ref<PiggyBankButton> piggyBankButton;
};

}  // namespace com::brenk::merge_game
