#pragma once

#include "game/events/road/RewardRoadPopUp.h"

namespace com::brenk::merge_game {

// The road of a live event. From the island it also leads to the isle; there it tells how the event is played.
class ActiveEventRewardRoadPopUp : public RewardRoadPopUp {
public:
    void OnShowButtonClick();

    void OnShowStart() override;

    FIELDS_OF(RewardRoadPopUp, showButtonText, pointerArrow)
    OPERATIONS(OnShowButtonClick)

private:
    std::string PointerShownKey() const;

    Ref<LocalizedLabel> showButtonText;
    Ref<GameObject> pointerArrow;  // at the show button, until that was used once
};

}  // namespace com::brenk::merge_game
