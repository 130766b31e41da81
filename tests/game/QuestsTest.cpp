#include "game/core/catalogue/ItemIDConstant.h"
#include "game/goals/quests/QuestLog.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

// A wish for one building keeps no wish for another one away, and only its own building fulfils it.
TEST_F(GameTest, BuildingsAreWishedForOneByOne) {
    constexpr int kManor = 65, kCastle = 64, kLighthouse = 66;
    QuestLog log = *Content::Load<QuestLog>("assets/Quests");
    for (int wish : {kManor, kCastle, kLighthouse}) EXPECT_TRUE(log.AddNewQuest(log.Find(wish))) << wish;
    const auto finished = log.UpdateQuest({QuestType::TimerItemQuest, 1, ItemIDConstant::Castle, 1}).finished;
    ASSERT_EQ(finished.size(), 1u);
    EXPECT_EQ(finished[0]->questID, kManor);
}

// Common wishes come in their order, whatever they ask for. Only where content wants it, no chain is asked for again.
TEST_F(GameTest, CommonWishesComeInTheirOrder) {
    constexpr int kMushroom = 14, kBetterMushroom = 34, kFruit = 23;
    for (const bool avoidsRepeats : {false, true}) {
        QuestLog log = *Content::Load<QuestLog>("assets/Quests");
        log.commonQuest = {kMushroom, kBetterMushroom, kFruit};
        log.avoidsRepeats = avoidsRepeats;
        EXPECT_EQ(log.AddCommonQuest(*log.Find(kMushroom))->questID, avoidsRepeats ? kFruit : kBetterMushroom);
    }
}

// A row that leads nowhere by mistake would end for good for whoever comes to its end meanwhile.
TEST_F(GameTest, WishesLeadToWishesThatExist) {
    for (const char* file : {"assets/Quests", "assets/isle/Quests"}) {
        const QuestLog log = *Content::Load<QuestLog>(file);
        const auto expect = [&](int wish) { EXPECT_TRUE(log.Find(wish)) << file << ": " << wish; };
        for (const int wish : log.commonQuest) expect(wish);
        for (const auto& [chain, wish] : log.dynamicQuest) expect(wish);
        for (const Quest& quest : log.allQuests)
            if (quest->nextQuest != 0) expect(quest->nextQuest);
    }
}
