#include "game/events/timed/clovers/SeasonalPeaceUnlockView.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalPeaceUnlockView)

void SeasonalPeaceUnlockView::Show(int itemId, int level, const UnlockRewardsConfig& config, Callback onHide) {
    const auto fill = [=, this] {
        unlockRewards = config;
        hidden = onHide;
        unlockItemImage->picture = ResourceManager::Instance->GetIconRender(itemId, level);
        unlockItemName->text = ResourceManager::Instance->TranslatedName(itemId, level);
        rewardTextParam->text = config.GetRewardString();
    };
    Show({this, fill});
}

// The next window waits for what flies.
void SeasonalPeaceUnlockView::Hide() {
    if (HideCalled()) return;
    GameplayUIManager::LetSee(0);
    Fly(unlockRewards, rewardTextParam->object);
    BaseView::Hide();
    std::exchange(hidden, {})();
}

}  // namespace com::brenk::merge_game
