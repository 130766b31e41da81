#pragma once

#include "game/board/unlock/BaseAreaUnlocker.h"

namespace com::brenk::merge_game {

// An area that opens for a payment from a certain level on. The cells and what is on them are there from the start.
class PaidAreaUnlocker : public BaseAreaUnlocker {
public:
    void Init(merge_game::Area& area) override;
    void OnAreaLoad(bool isDefaultUnlock) override;
    void LockAreaClick() override { UnlockArea(false); }
    void ShowUnlockPopup() override {}
    void UnlockArea(bool canDefaultCastleUnlock) override;
    void Open();  // it has been paid for

    FIELDS_OF(BaseAreaUnlocker, cloud, unlockLevel)

protected:
    virtual void AskForPayment() = 0;
    virtual void OnUnlocked() { ReportCloudRemoved(); }

private:
    void HideCloud();

    Ref<GameObject> cloud;
    int unlockLevel = 0;  // as it is stored; the player sees one more
};

// An area that opens for gems.
class GemAreaUnlocker : public PaidAreaUnlocker {
public:
    FIELDS_OF(PaidAreaUnlocker, gemsCount)

protected:
    void AskForPayment() override;
    void OnUnlocked() override;

private:
    int gemsCount = 0;
};

}  // namespace com::brenk::merge_game
