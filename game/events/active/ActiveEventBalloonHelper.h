#pragma once

#include "game/shop/balloons/BalloonHelper.h"

namespace com::brenk::merge_game {

// The balloons over a live event's isle. They offer another one like whoever has just fallen asleep.
class ActiveEventBalloonHelper : public BalloonHelper {
public:
    std::string DataSaveKey() const override;

    FIELDS_OF(BalloonHelper)

protected:
    void TellOfSale(int itemId, int level) const override;
};

}  // namespace com::brenk::merge_game
