#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/sound/SFXType.h"

namespace com::brenk::merge_game {

class BaseCell;

// What becomes of rewards that find no room on the board.
enum class IfFull {
    Tell,       // they wait, and the player is told why
    StayQuiet,  // they wait
    Float       // they go into a bubble over the board
};

enum class LastReward {
    LikeTheOthers,
    TakesPlace,  // the giver goes, and where it stood is its last reward
    TakesPlaceReady
};

// How things differ when they hand out rewards.
struct HandingOut {
    bool isMadeReady = true;  // a building arrives finished
    IfFull ifFull = IfFull::Tell;
    LastReward last = LastReward::LikeTheOthers;  // only of what stands on a cell
    SFXType sound = SFXType::Sweep;               // of each; `None` for none
    bool isBesideItsLike = false;                 // anywhere on the board; only of what stands on no cell
    float delay = 0;                              // before they fly; only of what stands on a cell
    bool isRedirectCamera = false;                // to where they land
};

enum class HandedOut { All, NotAll, TookPlace };

// Hands out what a thing has to give: chests, harvests, castles, balloons and all others do it in this way. One by one
// the rewards leave `pending` and fly onto free cells near the giver. What is left there waits for the next time, so
// save it in the same frame. What belongs to the other island goes there. What only a newer game can make waits for it
// in a bubble; but a giver that stands on no cell keeps it in `pending`, unless `ifFull` is `Float`.
//
//     switch (HandOut(pendingReward, MyCell(), {.last = LastReward::TakesPlaceReady})) {
//         case HandedOut::TookPlace: return;                      // this item has left the board
//         case HandedOut::NotAll: pendingRewardView->SetRedBG();  // the board is full
//         case HandedOut::All: MyCell().SaveData();
//     }
HandedOut HandOut(Rewards& pending, BaseCell& giver, const HandingOut& how = {});
HandedOut HandOut(Rewards& pending, GameObject& giver, const HandingOut& how = {});

// Says that the board is full, and what helps where nothing can be merged.
void TellNoRoom();

}  // namespace com::brenk::merge_game
