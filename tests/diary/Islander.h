#pragma once

#include <map>

#include "tests/diary/Hands.h"

namespace com::brenk::merge_game {
class TutorialHandPointer;
}

class Shopper;

// What somebody has got done.
struct Deeds {
    int merges = 0;
    int quests = 0;
    int orders = 0;  // served
    int tasks = 0;   // of those for each day, whose reward was taken
    Deeds& operator+=(const Deeds& more) {
        merges += more.merges, quests += more.quests, orders += more.orders, tasks += more.tasks;
        return *this;
    }
    FIELDS(merges, quests, orders, tasks)
};

// Somebody who plays the island by touch, as sensibly as most: merges, digs, harvests, builds, cooks, opens land.
class Islander {
public:
    bool isHoarding = false;  // takes whatever floats by, swaps nobody, and merges only fives until there is no room

    // The film at the very beginning. Does nothing when it was seen.
    void WatchOpening();

    // Plays until the time is over or nothing is left to do. Answers how many seconds that took.
    float Play(float seconds, Shopper* usingShops = nullptr);
    void PlayOn(float seconds);  // the same, but leaves all as it is then

    bool FollowTutorial();  // does what a lesson asks for now; false when none does

    const Deeds& Done() const { return deeds; }
    const std::vector<std::string>& Wishes() const { return wishes; }  // that came true

private:
    using Item = com::brenk::merge_game::BaseItem;
    using Cell = com::brenk::merge_game::BaseCell;
    using Group = std::vector<Cell*>;
    using Groups = std::map<std::pair<int, int>, Group>;  // by level and chain
    using Heap = std::vector<com::brenk::merge_game::Ref<Cell>>;

    bool DoSomething();
    bool CopyHand(const com::brenk::merge_game::TutorialHandPointer& hand);
    bool OpenLand();
    bool OpenBubble();
    bool UseKey();
    bool FetchBlanket();
    bool Swap();
    bool BuyLand(const com::brenk::merge_game::Area& area);
    bool UseSomething(int leastUrgency);
    bool BringToCastle();
    bool UseHeart();
    bool UseGnomes();
    bool Cook();
    static bool IsWishedFor(int chain, int level);
    bool Merge(bool isInNeed);
    bool DigAway();
    Groups Alike() const;
    static void KeepForHuts(Groups& groups);
    void Gather(const Group& group, size_t wanted);
    Cell* NextFor(Cell& heart, const Heap& heap, size_t wanted) const;
    static Cell* PlaceBeside(const Heap& heap);
    bool ClaimTasks();
    bool ReadBook();
    bool FetchPresents();
    void CountQuests();

    int Urgency(const Item& item) const;  // 0: nothing to do with it now
    static bool IsForCastle(const Item& item);
    static bool IsPlenty(int crop);
    bool IsTired(const char* chore) const;
    bool IsTired(const engine::Referable* thing) const;
    void Tire(const char* chore, float seconds);
    void Tire(const engine::Referable* thing, float seconds);

    // What is left alone, and until when. Each thing comes with a reference, as a later one may lie at its address.
    std::map<std::string, double> chores;
    std::map<const engine::Referable*, std::pair<engine::AnyRef, double>> things;
    int room = 0;                       // free cells
    std::map<int, std::string> quests;  // that were under way a moment ago, and what they asked for
    std::vector<std::string> wishes;
    Deeds deeds;
    Shopper* shopper = nullptr;
    bool isLeaving = false;  // the last things are long ones
};
