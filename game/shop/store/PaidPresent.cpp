#include "game/shop/store/PaidPresent.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/core/currencies/Currency.h"
#include "game/core/realm/Realm.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/Give.h"
#include "game/presentation/effects/VFXView.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(PaidPresent, PaidGrant)

PaidPresent::PaidPresent(Amounts amounts, const Component& from, Rewards things)
    : amounts(std::move(amounts)),
      things(std::move(things)),
      board(Realm::Here().SaveKey()),
      from(vec2(from.object.Position()) / Screen::Size()) {}

bool PaidPresent::Give() const {
    if (!BelongsHere()) return false;
    if (auto* effects = GameplayUIManager::Find<VFXView>()) effects->Celebrate(from);
    SoundManager::Play(SFXType::Discovery);
    for (const auto& [what, amount] : amounts) {
        if (amount <= 0) continue;
        CurrencyOf(what).Add(amount);
        FlyOnScreen(what, amount, from);
    }
    if (!things.empty()) RewardBubbleHelper::Instance->AddNewBubble(things);
    if (!offerName.empty()) Tell(&AnalyticsEventManager::LogEvent_IAPPacks, offerName, "Successed");
    return true;
}

bool PaidPresent::IsForOneBoard() const { return !things.empty() || amounts.Get(Counted::Energy) > 0; }

// What comes too late for its board isn't lost: it is given wherever the player is.
bool PaidPresent::BelongsHere() const {
    if (!IsForOneBoard()) return true;
    return RewardBubbleHelper::Instance && (board == Realm::Here().SaveKey() || isClosedForGood(board));
}

}  // namespace com::brenk::merge_game
