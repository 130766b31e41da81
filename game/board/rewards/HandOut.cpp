#include "game/board/rewards/HandOut.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/find/FindAction.h"
#include "game/board/removal/RemoveConformationView.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

namespace {

Rewards TakeOut(Rewards& pending, const std::function<bool(const RewardConfig&)>& leaves) {
    const auto gone = std::ranges::stable_partition(pending, std::not_fn(leaves));
    const Rewards taken(gone.begin(), gone.end());
    pending.erase(gone.begin(), gone.end());
    return taken;
}

// What belongs to the other island leaves before anything else, whether there is room here or not.
void SendToOtherIsland(Rewards& pending) {
    auto& islands = *ItemRewardseparateHelper::Instance;
    const Rewards gone = TakeOut(pending, [&](const RewardConfig& reward) {
        return islands.IsMetaGameItem(reward.itemID) && islands.CanRewardToOtherGameRewardBubble(reward);
    });
    if (!gone.empty()) islands.ShowRewardBubbleAnimtion({}, gone);
}

// Rewards that only a newer game can make wait for it in a bubble, and hold up nothing.
void KeepForNewerGame(Rewards& pending) {
    const Rewards kept = TakeOut(pending, std::not_fn(&RewardConfig::CanBeMade));
    if (!kept.empty()) RewardBubbleHelper::Instance->AddNewBubble(kept);
}

// Rewards come one after the other, so that each is seen and heard.
class Pace {
public:
    explicit Pace(float begin) : next(begin) {}
    float Next() { return std::exchange(next, next + kBetween); }  // in seconds from now

private:
    static constexpr float kBetween = 0.07f;
    float next;
};

void PlayIn(float seconds, SFXType sound) {
    if (sound != SFXType::None) Delay(seconds, {AreaManager::Instance.Get(), [=] { SoundManager::Play(sound); }});
}

// Listeners of the board may turn what still waits into something else meanwhile, so the list is looked at anew each
// time. `place` answers false when the board is full.
template <class Place> bool PlaceAll(Rewards& pending, size_t keep, Place place) {
    for (size_t at = 0; at < pending.size() && pending.size() > keep;) {
        const RewardConfig reward = pending[at];
        if (!reward.CanBeMade()) {
            ++at;
            continue;
        }
        if (!place(reward)) return false;
        pending.erase(pending.begin() + long(at));
    }
    return true;
}

HandedOut End(Rewards& pending, bool isFull, IfFull ifFull) {
    if (pending.empty()) return HandedOut::All;
    if (isFull && ifFull == IfFull::Tell) TellNoRoom();
    if (ifFull != IfFull::Float) return HandedOut::NotAll;
    RewardBubbleHelper::Instance->AddNewBubble(std::exchange(pending, {}));
    return HandedOut::All;
}

}  // namespace

HandedOut HandOut(Rewards& pending, BaseCell& giver, const HandingOut& how) {
    SendToOtherIsland(pending);
    KeepForNewerGame(pending);
    AreaManager& board = *AreaManager::Instance;
    const bool lastTakesPlace = how.last != LastReward::LikeTheOthers;
    Pace pace(how.delay);
    const bool hasRoom = PlaceAll(pending, lastTakesPlace ? 1 : 0, [&](const RewardConfig& reward) {
        const float delay = pace.Next();
        const bool isPlaced =
            board.AddItemNearbyCell(giver, reward.itemID, reward.level, delay, how.isMadeReady, how.isRedirectCamera);
        if (isPlaced) PlayIn(delay, how.sound);
        return isPlaced;
    });
    if (!lastTakesPlace || pending.size() > 1) return End(pending, !hasRoom, how.ifFull);

    if (pending.empty()) {
        giver.RemoveItem(nullptr, 0.15f);
    } else {
        const RewardConfig last = pending[0];
        giver.RemoveAndCreteItem(last.itemID, last.level, how.last == LastReward::TakesPlaceReady, pace.Next());
    }
    pending.clear();
    return HandedOut::TookPlace;
}

HandedOut HandOut(Rewards& pending, GameObject& giver, const HandingOut& how) {
    SendToOtherIsland(pending);
    AreaManager& board = *AreaManager::Instance;
    const auto add = how.isBesideItsLike ? &AreaManager::AddItemNearSameItem : &AreaManager::AddItem;
    const bool hasRoom = PlaceAll(pending, 0, [&](const RewardConfig& reward) {
        const bool isPlaced = (board.*add)(giver, reward.itemID, reward.level, how.isMadeReady, how.isRedirectCamera);
        if (isPlaced) SoundManager::Play(how.sound);
        return isPlaced;
    });
    return End(pending, !hasRoom, how.ifFull);
}

// Not every board has a shovel, and during a lesson it stays where it is.
void TellNoRoom() {
    const bool mayDig = GameplayUIManager::Find<RemoveConformationView>() && !isLessonRunning();
    const bool needsShovel = mayDig && !AreaManager::Instance->HasThreeAlike();
    ToastMessageView::Tell(needsShovel ? ToastMessageConstant::ShovelMakesRoom : ToastMessageConstant::AreaFull);
    if (isInLesson() && !isLessonRunning()) HintAtMerge();
}

}  // namespace com::brenk::merge_game
