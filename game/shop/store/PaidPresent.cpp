/*
 * Remembers where something was bought and hands it over later, perhaps on another board. The
 * constructor notes the board, whose energy it uses, and the spot on the screen; Give first checks
 * with BelongsHere, then credits the amounts and puts the things in a bubble.
 */
#include "game/shop/store/PaidPresent.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/core/realm/ClosedForGood.h"
#include "game/core/realm/Realm.h"
#include "game/core/save/DataManager.h"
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
      isIslandsEnergy(&Realm::Here().OwnEnergy() == &DataManager::Energy()),
      from(vec2(from.object.Position()) / Screen::Size()) {}

// False means that nothing has been given yet, so the present can be tried again later.
bool PaidPresent::Give() const {
    if (!BelongsHere()) return false;
    if (auto* effects = GameplayUIManager::Find<VFXView>()) effects->Celebrate(from);
    SoundManager::Play(SFXType::Discovery);
    for (const auto& [what, amount] : amounts) {
        if (amount <= 0) continue;
        Currency& here = CurrencyOf(what);
        // Islands' energy goes to the islands' store even if the player is now at an event with
        // its own. It flies only when the currency credited is the one in use here.
        Currency& own = what == Counted::Energy && isIslandsEnergy ? DataManager::Energy() : here;
        own.Add(amount);
        if (&own == &here) FlyOnScreen(what, amount, from);
    }
    if (!things.empty()) RewardBubbleHelper::Instance->AddNewBubble(things);
    if (!offerName.empty()) Tell(&AnalyticsEventManager::LogEvent_IAPPacks, offerName, "Successed");
    return true;
}

bool PaidPresent::IsForOneBoard() const {
    return !things.empty() || (!isIslandsEnergy && amounts.Get(Counted::Energy) > 0);
}

// A present for an isle that has closed meanwhile isn't given there, as the last boat would leave it behind: it waits
// until the player is elsewhere.
bool PaidPresent::BelongsHere() const {
    if (!IsForOneBoard()) return true;
    const bool isHere = board == Realm::Here().SaveKey();
    // The bubble helper must exist, as Give puts things into its bubble.
    return RewardBubbleHelper::Instance && (isClosedForGood(board) ? !isHere : isHere);
}

}  // namespace com::brenk::merge_game
