/*
 * Keeps the amount that ShowView displays, so that LetFly sends off the same number; before the
 * first ShowView that would be 0.
 */
#include "game/shop/wheel/JackpotView.h"

#include "game/core/sound/SoundManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(JackpotView)

void JackpotView::ShowView(int newAmount) {
    amount = newAmount;
    amountText->text = Text("x", amount);
    Show();
}

void JackpotView::LetFly() const {
    Fly(Counted::Energy, amount, *reward);
    SoundManager::Play(SFXType::SpinWheelReward);
}

}  // namespace com::brenk::merge_game
