#pragma once

#include "game/board/unlock/GemAreaUnlocker.h"

namespace com::brenk::merge_game {

// An area that opens with an offer that is bought.
class IAPAreaUnlocker : public PaidAreaUnlocker {
public:
    FIELDS_OF(PaidAreaUnlocker, offerId)

protected:
    void AskForPayment() override;

private:
    int offerId = 0;
};

}  // namespace com::brenk::merge_game
