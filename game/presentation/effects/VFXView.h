#pragma once

#include "game/core/views/BaseView.h"
#include "game/presentation/effects/CurrencyAnimation.h"
#include "game/presentation/flights/UIPositionAnimation.h"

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
    Ref<CurrencyAnimation> leaderBoardTokenAnimation;
    Ref<CurrencyAnimation> storageAnimal;
    Ref<CurrencyAnimation> animalPointAnimation;

    void PlayParticle(int itemID, vec3 worldPosition);  // a burst of small pictures on the screen

    FIELDS_OF(BaseView, coinAnimation, gemsAnimation, piggyBankGemsAnimation, energyAnimation, keysAnimation,
              builderAnimation, collectableItemAnimation, feedItemAnimation, feedDragonAnimation, xpAnimation,
              discoveryItemAnimation, questAnimation, starAnimation, leaderBoardTokenAnimation, storageAnimal, animalPointAnimation,
              keyItemPrefab, instanceSize, animationTime)

private:
    Template keyItemPrefab;
    int instanceSize = 8;
    float animationTime = 0.6f;
};

}  // namespace com::brenk::merge_game
