#pragma once

#include "game/board/movement/BubbleMovement.h"

namespace com::brenk::merge_game {

// Hangs over land that opens for a payment, until it is open. A tap asks for it.
class IAPMapBalloon : public Floating {
public:
    int areaId = 0;

    void OnClick() override;
    void OnStarted() override;

    FIELDS_OF(Floating, areaId)
};

}  // namespace com::brenk::merge_game
