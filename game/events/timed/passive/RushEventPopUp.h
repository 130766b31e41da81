#pragma once

#include "game/events/road/RewardRoadPopUp.h"

namespace com::brenk::merge_game {

// The road of a star event. It says what wakes stars this time.
class RushEventPopUp : public RewardRoadPopUp {
public:
    void SetView() override;
    void OnShowButtonClick();

    void OnViewShowDone() override;

    FIELDS_OF(RewardRoadPopUp, mainLogoImage, discriptionText, showButtonText)
    OPERATIONS(OnShowButtonClick)

private:
    void OfferTicket();

    Ref<Image> mainLogoImage;
    Ref<LocalizedLabel> discriptionText;
    Ref<LocalizedLabel> showButtonText;
};

}  // namespace com::brenk::merge_game
