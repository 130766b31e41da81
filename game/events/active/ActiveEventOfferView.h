#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/ui/PresentCards.h"
#include "game/core/views/BaseView.h"
#include "game/events/active/ActiveEventOfferDataConfig.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

// Two baskets for the way home: one can be had once a run, for quests, the other as often as it is paid for.
class ActiveEventOfferView : public BaseView {
public:
    void OnFreeButton();
    void OnPurchaseButton();

    int PresentCount() const override { return IsFreeOfferReady(); }
    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(BaseView, questCount, freeReward, purchaseReward, claimButton, disableClaimButton, claimedButton,
              buyButton)
    OPERATIONS(OnFreeButton, OnPurchaseButton)

private:
    static bool IsEventFreeOfferClaimed();
    static bool IsFreeOfferReady();
    void SetFreeButton();
    void OnPurchaseSuccess(std::string product);

    Ref<Label> questCount;
    Ref<PresentCards> freeReward;
    Ref<PresentCards> purchaseReward;
    Ref<GameObject> claimButton;
    Ref<GameObject> disableClaimButton;  // while quests are missing
    Ref<GameObject> claimedButton;
    Ref<BuyButton> buyButton;
};

// Says on the gift box how many quests are done, and how many the free basket asks for.
class QuestGiftBox : public Manager<QuestGiftBox> {
public:
    void UpdateQuestCount();
    void OnStarted() override { UpdateQuestCount(); }

    FIELDS_OF(Manager<QuestGiftBox>, questCount)

private:
    Ref<Label> questCount;
};

}  // namespace com::brenk::merge_game
