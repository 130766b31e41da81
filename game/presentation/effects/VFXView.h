#pragma once

#include "game/core/views/BaseView.h"
#include "game/presentation/effects/CurrencyAnimation.h"

namespace com::brenk::merge_game {

// The flights of all that the player gets, from the board or a window to where it is counted. A counter or button makes
// itself the end of its flight.
class VFXView : public BaseView {
public:
    Ref<CurrencyAnimation> coinAnimation;
    Ref<CurrencyAnimation> gemsAnimation;
    Ref<CurrencyAnimation> piggyBankGemsAnimation;
    Ref<CurrencyAnimation> energyAnimation;
    Ref<CurrencyAnimation> keysAnimation;
    Ref<CurrencyAnimation> builderAnimation;
    Ref<CurrencyAnimation> collectableItemAnimation;
    Ref<CurrencyAnimation> feedItemAnimation;
    Ref<CurrencyAnimation> feedDragonAnimation;
    Ref<CurrencyAnimation> xpAnimation;
    Ref<CurrencyAnimation> discoveryItemAnimation;
    Ref<CurrencyAnimation> questAnimation;
    Ref<CurrencyAnimation> starAnimation;
    Ref<CurrencyAnimation> animalPointAnimation;

    Template claimBurst;  // the joy of a present

    void Celebrate(vec2 at);  // (0, 0) is the bottom left of the screen, (1, 1) its top right

    FIELDS_OF(BaseView, claimBurst, coinAnimation, gemsAnimation, piggyBankGemsAnimation, energyAnimation,
              keysAnimation, builderAnimation, collectableItemAnimation, feedItemAnimation, feedDragonAnimation,
              xpAnimation, discoveryItemAnimation, questAnimation, starAnimation, animalPointAnimation)
};

}  // namespace com::brenk::merge_game
