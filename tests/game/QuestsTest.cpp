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
