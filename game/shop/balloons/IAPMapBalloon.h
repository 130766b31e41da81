#pragma once

#include "game/board/movement/BubbleMovement.h"

namespace com::brenk::merge_game {

// Hangs over land that opens for a payment, until the land is open. A tap asks for the payment.
class IAPMapBalloon : public Floating {
public:
    void OnClick() override;
    void OnStarted() override;

    FIELDS_OF(Floating, areaId)

private:
    void OnAreaUnlock(int openedId);

    int areaId = 0;
};

}  // namespace com::brenk::merge_game
