/*
 * Shows the animal that moved in, with its name and reward, and keeps a callback for when the
 * window is gone. Both are set by a function handed to the inherited Show, so they change when
 * that function runs. Hide() then uses up the reward, and OnViewHideDone() the callback.
 */
#include "game/meta/homes/WildlifeUnlockView.h"

#include "game/board/items/BaseItem.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/meta/animals/AnimalCategoryHelper.h"
#include "game/meta/homes/MetaCreatureAreaUnlocker.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(WildlifeUnlockView)

void WildlifeUnlockView::Show(const MetaCreatureAreaUnlocker& home, Callback whenHidden) {
    const auto fill = [=, this, home = Ref<const MetaCreatureAreaUnlocker>(home)] {
        onHide = whenHidden;
        OnShow(*home);
    };
    Show({this, fill});
}

void WildlifeUnlockView::OnShow(const MetaCreatureAreaUnlocker& home) {
    creatureImage->DestroyChildren();
    home.Figure().Copy(creatureImage.Get()).Need<Animator>().Play("Happy");
    const BaseItem* bed = home.Bed();
    creatureName->text = bed ? bed->Name() : "";
    unlockRewards = Ask(&AnimalCategoryHelper::RewardForHome, home.Animal());
    rewardText->text = unlockRewards.GetRewardString();
    SoundManager::Play(SFXType::Quest_Complete);
}

// The next window waits until the animal is in bed.
void WildlifeUnlockView::Hide() {
    GameplayUIManager::LetSee(0);
    // The reward is emptied as it is sent, so a second Hide() has nothing left to fly.
    Fly(std::exchange(unlockRewards, {}), rewardText->object);
    BaseView::Hide();
}

void WildlifeUnlockView::OnViewHideDone() {
    BaseView::OnViewHideDone();
    // Cleared before it runs, so a callback that shows this view again does not lose the new one.
    std::exchange(onHide, {})();
}

}  // namespace com::brenk::merge_game
