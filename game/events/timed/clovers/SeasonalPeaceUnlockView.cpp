/*
 * Shows a newly made piece with its name, picture and reward, and on closing lets the reward fly
 * from its label.
 */
#include "game/events/timed/clovers/SeasonalPeaceUnlockView.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalPeaceUnlockView)

void SeasonalPeaceUnlockView::Show(int itemId, int level, const UnlockRewardsConfig& config, Callback onHide) {
    // Captures copies of the arguments, so that it doesn't depend on references that may be gone
    // when it runs.
    const auto fill = [=, this] {
        unlockRewards = config;
        hidden = onHide;
        unlockItemImage->picture = ResourceManager::Instance->GetIconRender(itemId, level);
        unlockItemName->text = ResourceManager::Instance->TranslatedName(itemId, level);
        rewardTextParam->text = config.GetRewardString();
    };
    Show({this, fill});
}

void SeasonalPeaceUnlockView::Hide() {
    if (HideCalled()) return;
    Fly(unlockRewards, rewardTextParam->object);
    BaseView::Hide();
    // Emptied before it runs, so the callback can't be called twice.
    std::exchange(hidden, {})();
}

}  // namespace com::brenk::merge_game
