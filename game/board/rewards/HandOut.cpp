#include "game/board/rewards/HandOut.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/presentation/sound/SoundManager.h"

namespace com::brenk::merge_game {

namespace {

bool GoesToOtherIsland(const RewardConfig& reward) {
    auto& islands = *ItemRewardseparateHelper::Instance;
    return islands.IsMetaGameItem(reward.itemID) && islands.CanRewardToOtherGameRewardBubble(reward);
}

// Listeners of the board may turn what still waits into something else meanwhile, so the list is looked at anew each
// time. `place` answers false when the board is full.
template <class Place> bool PlaceAll(Rewards& pending, size_t keep, SFXType sound, Place place) {
    for (size_t at = 0; at < pending.size() && pending.size() > keep;) {
        const RewardConfig reward = pending[at];
        if (!GoesToOtherIsland(reward)) {
            if (!ResourceManager::Instance->CanGive(reward.itemID, reward.level)) {
                ++at;
                continue;
            }
            if (!place(reward)) return false;
            SoundManager::Play(sound);
        }
        pending.erase(pending.begin() + long(at));
    }
    return true;
}

HandedOut End(Rewards& pending, bool isFull, IfFull ifFull) {
    if (pending.empty()) return HandedOut::All;
    if (isFull && ifFull == IfFull::Tell) ToastMessageView::Tell(ToastMessageConstant::AreaFull);
    if (ifFull != IfFull::Float) return HandedOut::NotAll;
    RewardBubbleHelper::Instance->AddNewBubble(std::exchange(pending, {}));
    return HandedOut::All;
}

}  // namespace

HandedOut HandOut(Rewards& pending, BaseCell& giver, const HandingOut& how) {
    AreaManager& board = *AreaManager::Instance;
    const bool lastTakesPlace = how.last != LastReward::LikeTheOthers;
    const bool hasRoom = PlaceAll(pending, lastTakesPlace ? 1 : 0, how.sound, [&](const RewardConfig& reward) {
        return board.AddItemNearbyCell(giver, reward.itemID, reward.level, how.delay, how.isMadeReady,
                                       how.isRedirectCamera);
    });
    if (!lastTakesPlace || pending.size() > 1) return End(pending, !hasRoom, how.ifFull);

    if (pending.empty() || GoesToOtherIsland(pending[0])) {
        giver.RemoveItem(nullptr, 0.15f);
    } else {
        const RewardConfig last = pending[0];
        if (!ResourceManager::Instance->CanGive(last.itemID, last.level)) return End(pending, false, how.ifFull);
        giver.RemoveAndCreteItem(last.itemID, last.level, how.last == LastReward::TakesPlaceReady);
    }
    pending.clear();
    return HandedOut::TookPlace;
}

HandedOut HandOut(Rewards& pending, GameObject& giver, const HandingOut& how) {
    AreaManager& board = *AreaManager::Instance;
    const auto add = how.isBesideItsLike ? &AreaManager::AddItemNearSameItem : &AreaManager::AddItem;
    const bool hasRoom = PlaceAll(pending, 0, how.sound, [&](const RewardConfig& reward) {
        return (board.*add)(giver, reward.itemID, reward.level, how.isMadeReady);
    });
    return End(pending, !hasRoom, how.ifFull);
}

}  // namespace com::brenk::merge_game
