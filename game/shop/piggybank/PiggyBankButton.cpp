/*
 * Draws the state of the piggy bank on its button. It is drawn once at the start and again at each
 * change the manager announces, while the gems that fly in only set off a sound and a movement
 * when they land.
 */
#include "game/shop/piggybank/PiggyBankButton.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"
#include "game/shop/piggybank/PiggyBankManager.h"

namespace com::brenk::merge_game {

REGISTER(PiggyBankButton)

void PiggyBankButton::OnStarted() {
    if (!PiggyBankManager::Instance) return;
    PiggyBankManager::Instance->RegisterOnChange({this, &PiggyBankButton::SetLayout});
    if (const auto* effects = GameplayUIManager::Find<VFXView>())
        effects->piggyBankGemsAnimation->RegisterObjectAnimationComplete({this, &PiggyBankButton::OnGemsArrive});
    SetLayout();
}

void PiggyBankButton::OnActivated() { Start(Wobble()); }

// A full pig is ticklish.
Routine PiggyBankButton::Wobble() {
    for (;;) {
        co_await Seconds(3);
        if (fullParent->IsActive()) PunchRotation(pig, {0, 0, 9}, 1, 6);
    }
}

void PiggyBankButton::SetLayout() {
    const auto& bank = *PiggyBankManager::Instance;
    const bool isFull = bank.IsPiggyBankFull(), isFirst = !bank.IsTutorialComplete();
    pig->picture = bank.Look();
    fullParent->SetActive(isFull);
    // The first pig keeps its bar even when it is full, and gets no timer, since its time doesn't
    // run out.
    fillBarParent->SetActive(!isFull || isFirst);
    ChangeTo(fillBar, &Image::fillAmount, bank.Filled(), 0.65f);
    // The cast cuts off the fraction: 599 of 600 gems read 99%, so 100% means really full.
    fillText->text = Text(int(bank.Filled() * 100), "%");
    timer->object.SetActive(isFull && !isFirst);
    timer->ShowUntil(bank.GetEndTime());
}

void PiggyBankButton::OnGemsArrive(int, bool isLast) {
    // Sound and movement wait for the last gem, so they come once for a whole flight.
    if (!isLast) return;
    Sounds::Play("PiggyBankFill");
    if (PiggyBankManager::Instance->IsPiggyBankFull())
        ShakeRotation(pig, 0.5f, 14);
    else
        PunchPosition(pig, {0, 16, 0}, 0.5f, 2);
}

}  // namespace com::brenk::merge_game
