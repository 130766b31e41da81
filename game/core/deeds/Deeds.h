#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What players do that somebody may count. Each is reported once, where it is done.
enum class Doing {
    Merge,       // so many things at once
    Make,        // one of the things that came of a merge
    UseCrystal,  // for a merge that would lack a piece; told of what came of it
    OpenLand,    // the clouds over it have gone
    ShovelAway,  // a thing that was in the way
    TickleLand,  // with a clover

    SendWorker,  // to a thing
    CallWorkerBack,
    UseInstantWorker,
    Build,        // a house or a castle: it is ready
    GetBuilding,  // one that somebody else has built
    BuildUp,      // a mine, again

    OpenChest,
    OpenSack,
    Dig,  // a tree, a stone, what blocks the way
    DigMine,
    EmptyMine,  // of all that one dig has brought
    DrawWater,
    FeedDragon,
    Craft,        // in a castle
    EmptyCastle,  // of all that was crafted
    DigUpCrop,    // that has given all: begin to
    ClearCrop,    // nothing is left of it
    PickFood,
    Cook,
    Trade,    // with a hut, which has got what it wanted
    GiveDew,  // to somebody of the second island

    BuyInMarket,  // for coins or gems
    TapPixie,     // or take what a film pixie brings

    EarnCoins,  // so many
    SpendCoins,
    SpendGems,
    SpendEnergy
};

// One deed of the player's.
struct Deed {
    Doing what;
    int itemId = -1;  // the thing it is done with; -1: none
    int level = -1;
    int count = 1;
    int energy = 0;  // that the work takes, before any discount
    vec3 where = vec3(0);
    DateTime doneAt = Clock::Now();  // long ago, if the player was away
};

// Tells everybody who counts, in the frame that saves the deed: so both outlive the game, or neither.
void Report(const Deed& deed);

// The ear of somebody who counts. It hears what is done from the moment it is there, as a part of its owner; what comes
// before `Listen` waits for that. What waits isn't saved: so call `Listen` in the frame in which the board loads, if
// you can.
//
//   void DailyTaskManager::InitTask() {
//       ...
//       deeds.Listen({this, &DailyTaskManager::OnDeed});
//   }
class DeedEar : public Referable {
public:
    using Hearer = CallbackWith<const Deed&>;

    DeedEar();
    void Listen(Hearer hearer);

private:
    void Hear(const Deed& deed);

    Hearer hearer;
    std::vector<Deed> waiting;
};

}  // namespace com::brenk::merge_game
