#include <ranges>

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
        log.chapters = {};
        log.avoidsRepeats = avoidsRepeats;
        EXPECT_EQ(log.AddCommonQuest(*log.Find(kMushroom))->questID, avoidsRepeats ? kFruit : kBetterMushroom);
    }
}

// Two wishes are alike when one deed counts for both. Each hero's dishes are his own.
TEST_F(GameTest, WishesAreAlikeWhenOneDeedCountsForBoth) {
    const QuestLog log = *Content::Load<QuestLog>("assets/Quests");
    const auto areAlike = [&](int one, int other) { return log.Find(one)->IsLike(*log.Find(other)); };
    constexpr int kForRosie = 341, kMoreForRosie = 411, kForBasil = 342, kDig = 12, kDigMore = 388;
    constexpr int kCorn = 369, kBetterCorn = 174, kPickCorn = 349, kPickMoreCorn = 421, kPickMint = 350;
    EXPECT_TRUE(areAlike(kForRosie, kMoreForRosie));
    EXPECT_FALSE(areAlike(kForRosie, kForBasil));
    EXPECT_TRUE(areAlike(kDig, kDigMore));
    EXPECT_TRUE(areAlike(kCorn, kBetterCorn));
    EXPECT_TRUE(areAlike(kPickCorn, kPickMoreCorn));
    EXPECT_FALSE(areAlike(kPickCorn, kPickMint));
    EXPECT_FALSE(areAlike(kPickCorn, kCorn));
}

// Whoever digs four hundred times has earned no less energy than for ten. Only the feast that ends a story pays more.
TEST_F(GameTest, WishesThatAskForMoreBringNoLessEnergy) {
    constexpr int kFeast = 310;
    const QuestLog log = *Content::Load<QuestLog>("assets/Quests");
    const auto isPaidInEnergy = [](const Quest& quest) { return quest->reward.energy > 0 && quest->questID != kFeast; };
    for (const Quest& more : log.allQuests | std::views::filter(isPaidInEnergy))
        for (const Quest& less : log.allQuests | std::views::filter(isPaidInEnergy)) {
            const bool isLess = more->questType == QuestType::Item ? less->itemLevel < more->itemLevel
                                                                   : less->targetCount < more->targetCount;
            if (!isLess || !more->IsLike(*less)) continue;
            EXPECT_GE(more->reward.energy, less->reward.energy) << more->questID << " and " << less->questID;
        }
}

// All wishes but the chapters, which come by the player's level, as some of their pay does.
static QuestLog WishesWithoutLevels() {
    QuestLog log = *Content::Load<QuestLog>("assets/Quests");
    log.chapters = {};
    for (const Quest& quest : log.allQuests) quest->rewardPerLevel = {};
    return log;
}

// The wish that follows when this one comes true; 0: none.
static int After(QuestLog& log, int wish) {
    const Quest quest = log.Find(wish);
    log.AddToQuest(quest);
    log.UpdateQuest({quest->questType, quest->targetCount, quest->itemID, quest->itemLevel});
    const Quest next = log.AddNextQuest(*quest);
    return next ? next->questID : 0;
}

// Two wishes lead to the same row, and whatever comes round and round at the end of a row may be under way before.
TEST_F(GameTest, ARowOfWishesComesWholeAndOnce) {
    constexpr int kBeehive = 90, kFairyQueen = 70, kFirst = 116, kMiddle = 150, kLast = 144;
    QuestLog log = WishesWithoutLevels();
    for (int common : log.commonQuest) log.AddToQuest(log.Find(common));
    EXPECT_EQ(After(log, kBeehive), kFirst);
    EXPECT_EQ(After(log, kFairyQueen), 0) << "it is under way";
    int wish = kFirst;
    while (wish != 0 && !Contains(log.commonQuest, log.Find(wish)->nextQuest)) wish = After(log, wish);
    EXPECT_EQ(wish, kLast);
    After(log, wish);
    EXPECT_EQ(After(log, kFairyQueen), 0) << "it was finished";

    log.questDataConfig = {};  // as of a game that didn't remember yet what had come true
    After(log, kMiddle);
    log.questDataConfig.questData.clear();
    log.MapQuest();
    EXPECT_EQ(After(log, kFairyQueen), 0) << "it was begun long ago";
}

// The beehive's own wish leads to that row, too.
TEST_F(GameTest, AWishBeforeARowThatWasBegunComesAllTheSame) {
    constexpr int kHoney = 89, kBeehive = 90, kFairyQueen = 70, kFirst = 116;
    QuestLog log = WishesWithoutLevels();
    EXPECT_EQ(After(log, kFairyQueen), kFirst);
    EXPECT_EQ(After(log, kHoney), kBeehive) << "the row is under way";
    EXPECT_EQ(After(log, kBeehive), 0);
}

// The last wishes lead back to earlier ones, so that there is always something to do.
TEST_F(GameTest, TheLongestRowGoesRoundAndRound) {
    constexpr int kLast = 438, kAgain = 160;
    QuestLog log = WishesWithoutLevels();
    for (int round = 0; round < 2; ++round) {
        int wish = kAgain;
        while (wish != kLast && wish != 0) wish = After(log, wish);
        EXPECT_EQ(After(log, wish), kAgain);
        log.RemoveFromQuest(*log.Find(kAgain));
    }
}

// A row that leads nowhere by mistake would end for good for whoever comes to its end meanwhile.
TEST_F(GameTest, WishesLeadToWishesThatExist) {
    for (const std::string& file : WishFiles()) {
        const QuestLog log = *Content::Load<QuestLog>(file);
        const auto expect = [&](int wish) { EXPECT_TRUE(log.Find(wish)) << file << ": " << wish; };
        for (const int wish : log.commonQuest) expect(wish);
        for (const auto& [chain, wish] : log.dynamicQuest) expect(wish);
        for (const auto& [level, wish] : log.chapters) expect(wish);
        for (const Quest& quest : log.allQuests)
            if (quest->nextQuest != 0) expect(quest->nextQuest);
    }
}
