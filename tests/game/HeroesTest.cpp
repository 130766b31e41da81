/*
 * Checks how the kitchen hands out dishes to heroes. Each test sets a level, loads a small table
 * of dishes into the manager and draws from it; a drawn dish stays taken until RemoveCurrentRecipe
 * frees it.
 */
#include "game/goals/characters/CharacterManager.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

class HeroesTest : public GameTest {
protected:
    HeroesTest() { Scenes::Open("cases/Hud"); }

    // Dishes 1 to 3, and which of them are wished for at each level.
    static void Open(const std::string& levels) {
        FromJson(Json::Parse(R"({"recipes": {"allRecipeConfigs": [{"id": 1}, {"id": 2}, {"id": 3}],
                                 "levelRecipeConfigs": )" +
                             levels + "}}"),
                 Kitchen());
    }
    static CharacterManager& Kitchen() { return *CharacterManager::Instance; }

    // The dishes that so many heroes get who ask one after the other; "-" is none.
    static std::string Draw(int times) {
        std::string drawn;
        while (times--) {
            const Recipe recipe = Kitchen().GetRecipeConfig();
            drawn += recipe ? Text(recipe->id) : "-";
        }
        return drawn;
    }
};

}  // namespace

TEST_F(HeroesTest, EachDishIsSomebodysWishInItsTurn) {
    DataManager::Level().SetAmount(0);
    Open(R"({"0": [1, 2, 3]})");
    EXPECT_EQ(Draw(4), "123-") << "each has one, and a fourth hero waits";
    // With 1 and 3 still taken, the freed dish is the one that can come next.
    Kitchen().RemoveCurrentRecipe(2);
    EXPECT_EQ(Draw(1), "2");
}

TEST_F(HeroesTest, ALevelWithoutDishesOfItsOwnTakesThoseOfTheLastOne) {
    // Level 1 lies between the entries and level 5 beyond them, yet both use entry 3, in its
    // listed order. Both dishes are freed afterwards, so the second round starts like the first.
    Open(R"({"0": [1], "3": [3, 2]})");
    for (int level : {1, 5}) {
        DataManager::Level().SetAmount(level);
        EXPECT_EQ(Draw(2), "32") << level;
        Kitchen().RemoveCurrentRecipe(3);
        Kitchen().RemoveCurrentRecipe(2);
    }
}

TEST_F(HeroesTest, ATableWithMistakesEndsTheSearch) {
    DataManager::Level().SetAmount(0);
    for (const char* levels : {"{}", R"({"0": []})", R"({"0": [9, 9]})"}) {
        Open(levels);
        EXPECT_EQ(Draw(3), "---") << levels;
    }
    // A dish listed three times is still one dish: once taken, its repeats give nothing.
    Open(R"({"0": [1, 1, 1]})");
    EXPECT_EQ(Draw(1), "1");
    EXPECT_EQ(Draw(3), "---");
}
