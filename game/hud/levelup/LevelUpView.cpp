/*
 * Celebrates a new level and hands over to whatever comes next. Show defers the filling to OnShow,
 * the fireworks and dance begin once the view is fully open, and Hide lets the rewards fly before
 * it runs the caller's callback. The rewards and the callback are held from OnShow until Hide
 * takes them.
 */
#include "game/hud/levelup/LevelUpView.h"

#include "game/core/realm/Realm.h"
#include "game/core/sound/SoundManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(LevelUpView)

// The next window shows the dishes that the level brings.
void LevelUpView::Show(int level, Callback whenHidden) {
    Show({this, [=, this] { OnShow(level, whenHidden); }});
    Tell(&CharacterManager::NewRecipeUnlock, level);
}

void LevelUpView::OnShow(int level, Callback whenHidden) {
    onHide = std::move(whenHidden);
    const auto* paid = Realm::Here().RewardOfLevel(level);
    // A level without a reward gets an empty config, which clears what an earlier level left and
    // hides the card.
    unlockRewards = paid ? *paid : UnlockRewardsConfig();
    // Levels count from 0, so level 4 reads as 5.
    levelText->text = Text(level + 1);
    rewardTextParam->text = unlockRewards.GetRewardString();
    reward->SetActive(!rewardTextParam->text.empty());
    SoundManager::Play(SFXType::Level_Up);
}

void LevelUpView::OnViewShowDone() {
    BaseView::OnViewShowDone();
    fireworks->SetActive(true);
    dance.Restart(Dance());
}

Routine LevelUpView::Dance() {
    for (auto& dancer : dancers) dancer->Play("Level Up");
    co_await Seconds(1.5f);
    for (auto& dancer : dancers) dancer->Play("Idle");
}

void LevelUpView::Hide() {
    // Emptied as it is read, so that hiding twice can't make the same rewards fly again.
    Fly(std::exchange(unlockRewards, {}), rewardTextParam->object);
    BaseView::Hide();
    // Taken out before it is called, so the callback may show this view again and its new callback
    // isn't lost.
    std::exchange(onHide, {})();
}

void LevelUpView::OnViewHideDone() {
    BaseView::OnViewHideDone();
    fireworks->SetActive(false);
    // Ends a dance that is still in its 1.5 seconds.
    dance.Stop();
}

}  // namespace com::brenk::merge_game
