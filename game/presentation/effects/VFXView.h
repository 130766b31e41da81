#pragma once

#include "game/core/views/BaseView.h"
#include "game/presentation/effects/CurrencyAnimation.h"

namespace com::brenk::merge_game {

// Holds the fly animations of all kinds of rewards.
class VFXView : public BaseView {
public:
    Ref<CurrencyAnimation> coinAnimation;
    Ref<CurrencyAnimation> xpAnimation;
    Ref<CurrencyAnimation> gemsAnimation;
    Ref<CurrencyAnimation> energyAnimation;

    FIELDS_OF(BaseView, coinAnimation, xpAnimation, gemsAnimation, energyAnimation)
};

}  // namespace com::brenk::merge_game
