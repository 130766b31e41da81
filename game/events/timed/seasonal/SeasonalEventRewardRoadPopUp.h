#pragma once

#include "game/core/ui/RectFillBar.h"
#include "game/events/road/RoadPopUp.h"
#include "game/events/timed/seasonal/SeasonalEventRewardProgressData.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

class SeasonalEvent;

// A step of the season's road: its piece, grey under a lock until it was made.
class SeasonalEventRewardView : public RoadStepView {
public:
    void SetRewardSlots(const EventRewardConfig& step, const SeasonalEventRewardProgressData& progress);

    FIELDS_OF(RoadStepView, itemImage, lockImage, locked)

private:
    Ref<Image> itemImage;
    Ref<GameObject> lockImage;
    std::shared_ptr<Material> locked;
};

// What the season gives beside its road: a first present for everybody, and one a day for who has the pass.
class SeasonalEventDailyFreeRewardView : public Component {
public:
    void SetRewardSlots(const SeasonalEventRewardProgressData& progress);

    void OnActivated() override;

    FIELDS_OF(Component, normalReward, ticketReward, timer)

private:
    Routine WaitForNext();

    Ref<RoadReward> normalReward;
    Ref<RoadReward> ticketReward;
    Ref<TimerPill> timer;  // until the next one
    DateTime next;
    RoutineRun waiting;
};

// The road of a season. Below it the corner of the island that clovers wake, and how far they have come with its next
// place.
class SeasonalEventRewardRoadPopUp : public RoadPopUp {
public:
    void SetView() override;

    void BuyGoldenTicket();    // opens the window of the pass
    void OnFindButtonClick();  // and that which tells how it goes
    void OnMarketButton();     // leads to the shelf with the season's chests

    void Init() override;
    void OnShowStart() override;

    FIELDS_OF(RoadPopUp, discriptionText, mainLogoImage, dailyFreeRewardView, gemBuyButton, activatedButton,
              fillBarPerent, fillBar, fillBarText)
    OPERATIONS(BuyGoldenTicket, OnFindButtonClick, OnMarketButton)

private:
    SeasonalEvent& Season() const;
    void SetFillBarSlot();
    void OnPurchase(std::string productId);

    Ref<LocalizedLabel> discriptionText;
    Ref<Image> mainLogoImage;
    Ref<SeasonalEventDailyFreeRewardView> dailyFreeRewardView;
    Ref<BuyButton> gemBuyButton;
    Ref<GameObject> activatedButton;  // instead, once the pass was bought
    Ref<GameObject> fillBarPerent;
    Ref<RectFillBar> fillBar;
    Ref<Label> fillBarText;
};

}  // namespace com::brenk::merge_game
