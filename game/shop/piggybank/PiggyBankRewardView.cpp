/*
 * Plays the opening of the pig in steps, each of which brings up the button for the next: the pig
 * comes in, a tap opens it, and a second tap collects. The gems stay in the manager until that
 * last tap, so a window that was left early has lost nothing.
 */
#include "game/shop/piggybank/PiggyBankRewardView.h"

#include "game/core/sound/SoundManager.h"
#include "game/core/text/Constant.h"
#include "game/core/text/MergeLocalization.h"
#include "game/presentation/effects/Give.h"
#include "game/shop/piggybank/PiggyBankManager.h"

namespace com::brenk::merge_game {

REGISTER(PiggyBankRewardView)

void PiggyBankRewardView::OnShowStart() {
    BaseView::OnShowStart();
    pig->object.SetActive(false);
    gems->SetActive(false);
    heading->object.SetActive(false);
    openButton->SetActive(false);
    collectButton->SetActive(false);
    infoText->text = MergeLocalization::GetTranslate("Tap to open");
    rewardText->text = Text(Constant::GemsIcon, " x ", PiggyBankManager::Instance->CurrentGemCount());
}

void PiggyBankRewardView::OnViewShowDone() {
    BaseView::OnViewShowDone();
    Start(Come());
}

Routine PiggyBankRewardView::Come() {
    co_await Seconds(0.5f);
    pig->object.SetActive(true);
    pig->Play("Chest_In_Anim");
    SoundManager::Play(SFXType::PopupIn);
    openButton->SetActive(true);
}

void PiggyBankRewardView::OnOpenButtonClick() {
    // Hidden first, so that a second tap can't start the opening twice.
    openButton->SetActive(false);
    Start(Open());
}

Routine PiggyBankRewardView::Open() {
    constexpr float kUntilSound = 1.7f, kUntilHeading = 2.5f;
    pig->Play("Chest_Open_Anim");
    co_await Seconds(kUntilSound);
    SoundManager::Play(SFXType::PiggyBankOpenSound);
    gems->SetActive(true);
    // Both times count from the start of the animation, so 0.8 seconds are left to wait here.
    co_await Seconds(kUntilHeading - kUntilSound);
    heading->object.SetActive(true);
    heading->Play("Heading_In_Anim");
    infoText->text = MergeLocalization::GetTranslate("Tap to Collect");
    // Waits for the rest: an animation of 4 seconds would leave 1.5.
    co_await Seconds(pig->LengthOf("Chest_Open_Anim") - kUntilHeading);
    collectButton->SetActive(true);
}

void PiggyBankRewardView::OnCollectButtonClick() {
    collectButton->SetActive(false);
    pig->Play("Chest_Out_Anim");
    heading->Play("Heading_Out_Anim");
    Hide();
    // Read before the next line, which empties the bank; afterwards there would be 0 gems to fly.
    const int gemCount = PiggyBankManager::Instance->CurrentGemCount();
    PiggyBankManager::Instance->PiggyBankBreakSuccessfully();
    Fly(Counted::Gems, gemCount, rewardText->object);
}

}  // namespace com::brenk::merge_game
