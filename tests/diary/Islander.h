#pragma once

#include <map>

#include "tests/diary/Hands.h"

namespace com::brenk::merge_game {
class TutorialHandPointer;
}

// Somebody who plays the island by touch, as sensibly as most: merges, digs, harvests, builds, cooks, opens land.
class Islander {
public:
    // Until the time is over or nothing is left to do. Answers how many seconds that took.
    float Play(float seconds);

    int Merges() const { return merges; }
    int Served() const { return served; }  // orders

private:
    using Item = com::brenk::merge_game::BaseItem;
    using Cell = com::brenk::merge_game::BaseCell;
    using Group = std::vector<Cell*>;
    using Heap = std::vector<com::brenk::merge_game::Ref<Cell>>;

    bool DoSomething();
    bool FollowTutorial();
    bool CopyHand(const com::brenk::merge_game::TutorialHandPointer& hand);
    bool OpenLand();
    bool BuyLand(const com::brenk::merge_game::Area& area);
    bool UseSomething();
    bool Cook();
    bool Merge(bool isInNeed);
    bool Gather(const Group& group, size_t wanted);
    Cell* NextFor(Cell& heart, const Heap& heap, size_t wanted) const;
    static Cell* PlaceBeside(const Heap& heap);
    bool ClaimTasks();

    int Urgency(const Item& item) const;  // 0: nothing to do with it now
    bool IsTired(const void* thing) const;
    void Tire(const void* thing, float seconds);

    std::map<const void*, double> rests;  // what is left alone, and until when
    int room = 0;                         // free cells
    int merges = 0, served = 0;
    bool isLeaving = false;  // the last things are long ones
};
