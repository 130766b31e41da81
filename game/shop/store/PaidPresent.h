#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/currencies/Counted.h"
#include "game/services/purchases/PaidGrant.h"

namespace com::brenk::merge_game {

// What most things that are sold bring: amounts, which fly to their counters in their own order, and things, which come
// in one bubble.
//   std::make_shared<PaidPresent>(PaidPresent::Amounts{{Counted::Gems, 60}, {Counted::Coins, 100}}, *button)
class PaidPresent : public PaidGrant {
public:
    using Amounts = OrderedMap<Counted, int>;

    std::string offerName;  // in reports of what offers bring; may be empty

    PaidPresent() = default;
    PaidPresent(Amounts amounts, const Component& from, Rewards things = {});

    bool Give() const override;

    FIELDS_OF(PaidGrant, offerName, amounts, things, board, isIslandsEnergy, from)

protected:
    virtual bool IsForOneBoard() const;  // where it was bought; coins, gems and the islands' energy come anywhere
    bool BelongsHere() const;

private:
    Amounts amounts;
    Rewards things;
    std::string board;             // where it was bought
    bool isIslandsEnergy = false;  // which both islands share; a live event's isle has its own
    vec2 from{0.5f};               // the part of the screen at which it was bought
};

}  // namespace com::brenk::merge_game
