/*
 * Checks how reward tables written as JSON turn into drawn items, and what becomes of such items
 * on the board, in bubbles and as coins. The fixture boots the game on a small board, then sets
 * which decorations and hero pieces there are and what the player has discovered. Tests build a
 * table from text, draw from it many times or lay items on cells, and compare short texts such as
 * 14/0, which is item 14 at level 0. The managers belong to the running game, so what a test
 * discovers, puts down or buys changes later draws, and the order of its steps matters.
 */
#include <map>
#include <set>

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/bubbles/VisitBubble.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/board/rewards/HandOut.h"
#include "game/board/rewards/RewardData.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

// The game on a board of twelve cells. Chain 20 is the decoration that is made next, after 30; 41 are the pieces of the
// first hero, who isn't there.
class RewardsTest : public GameTest {
protected:
    // The seed makes the draws repeat from run to run. The board's name has to be stored before
    // Intro opens, as the boot takes the scene to load from there. The wait for the board gives up
    // after 200 frames of 0.05 s, ten seconds of game time.
    explicit RewardsTest(const char* board = "cases/Row12") {
        Random::Seed(7);
        Settings::SetText("LastLoadedSceneName", board);
        Scenes::Open("Intro");
        for (int frame = 0; frame < 200 && !AreaManager::Instance; ++frame) Frame(0.05f);
        Play(0.2f);
        // Overwrites the content's own values in the running managers. With UnlockLevel 1 and the
        // player at level 1, decorations can be drawn at once.
        FromJson(Json::Parse(R"({"decorationItems": [30, 20], "UnlockLevel": 1})"), *DecorationManager::Instance);
        FromJson(Json::Parse(R"({"characterItems": {"0": 41}})"), *CharacterManager::Instance);
        DataManager::Level().SetAmount(1);
        // Level 7 is the last one of a decoration, so 30 counts as finished and 20 is next. Chain
        // 14 is known up to level 1, which is why UnlockRandomReward below draws 14/1 but not
        // 14/2, in spite of its greater weight.
        Discover(30, 7);
        Discover(14, 1);
    }

    ~RewardsTest() override { Screen::Close(); }

    static void Discover(int chain, int level) { DiscoveryManager::Instance->AddToDiscovery(chain, level, nullptr); }

    // Wraps the generators in one array, so a text may hold several of them parted by commas. A
    // text that can't be read is reported with EXPECT, as ASSERT can't be used in a function that
    // returns a value.
    static RewardData Table(const std::string& generators) {
        RewardData table;
        EXPECT_TRUE(FromText("{\"rewards\": [" + generators + "]}", table)) << generators;
        return table;
    }

    static std::string Name(const RewardConfig& reward) { return Text(reward.itemID, "/", reward.level); }
    // A space follows each name, also the last, so expected texts end in a space and no rewards
    // give an empty text.
    static std::string Names(const Rewards& rewards) {
        std::string names;
        for (const RewardConfig& reward : rewards) names += Name(reward) + " ";
        return names;
    }

    static BaseCell& Cell(int id) { return *AreaManager::Instance->FindCell(1, id); }
    // Fills the cells from the first id to the last, both included. AddItem follows the game's
    // rules, so an item laid down here can change what lies on other cells.
    static void Put(int from, int to, int chain, int level) {
        for (int id = from; id <= to; ++id) Cell(id).AddItem(chain, level);
    }
    // The items from the first cell to the last, "." for a free one.
    static std::string OnBoard() {
        std::string row;
        for (auto& cell : AreaManager::Instance->GetArea(1)->Cells())
            row += cell->HasItem() ? Name({cell->Item()->MyItemID(), cell->Item()->Level()}) + " " : ". ";
        return row;
    }
};

// How many a draw gives, and how many of each item on average.
struct Draws {
    const char* generators;
    // Both have to be reached by some draw, not merely kept: they are compared with the smallest
    // and the largest draw seen.
    size_t fewest, most;
    // Counts per draw, not chances, so three sure copies of one item are 3. An item that isn't
    // named here must not come at all.
    std::map<std::string, float> average;
};

// Levels that a chain doesn't have are handled by the kind of generator: a fixed item falls back
// to level 0, as 14/8 does, while pieces of heroes and decorations are held at the last level, so
// that 12 and 9 both become 7. An itemID of -1 gives 0/0.
TEST_F(RewardsTest, GeneratorsDrawWhatTheyPromise) {
    // In the first RandomItemReward, bounds 1 and 3 give 1 or 2 items, 1.5 on average. Weights 3
    // and 1 share them: 1.5 * 3/4 = 1.125 for 14/1 and 1.5 * 1/4 = 0.375 for 20/0, while 30 has no
    // probability and doesn't come. In the first FixedDropRandomRewardForSources, the minimums
    // take 1 of the total of 3 and the other two are spread over both items, which makes 2 and 1
    // on average. Where the minimum of 4 is above the total of 3, the minimum wins.
    const Draws kTable[] = {
        {R"({"type": "FixItemReward", "reward": [{"itemID": 14, "level": 7}, {"itemID": 14, "level": 8}, {"itemID": -1, "level": 4}]})",
         3,
         3,
         {{"14/7", 1}, {"14/0", 1}, {"0/0", 1}}},
        {R"({"type": "FixCountItemReward", "reward": [{"itemID": 14, "level": 1, "itemCount": 3}, {"itemID": 2}]})",
         3,
         3,
         {{"14/1", 3}}},
        {R"({"type": "FixCharacterCountItemReward", "rewards": [{"level": 2, "itemCount": 2}]})", 2, 2, {{"41/2", 2}}},
        // The upper bound is never drawn, unless both are equal; one below the lower bound counts as equal to it.
        {R"({"type": "RandomItemReward", "minRewardCount": 1, "maxRewardCount": 3,
             "reward": [{"itemID": 14, "level": 1, "probability": 3}, {"itemID": 20, "probability": 1}, {"itemID": 30}]})",
         1,
         2,
         {{"14/1", 1.125f}, {"20/0", 0.375f}}},
        {R"({"type": "RandomItemReward", "minRewardCount": 2, "maxRewardCount": 2, "reward": [{"itemID": 14, "probability": 1}]})",
         2,
         2,
         {{"14/0", 2}}},
        {R"({"type": "RandomItemReward", "minRewardCount": 2, "maxRewardCount": 1, "reward": [{"itemID": 14, "probability": 1}]})",
         2,
         2,
         {{"14/0", 2}}},
        {R"({"type": "RandomItemReward", "minRewardCount": 2, "maxRewardCount": 2})", 0, 0, {}},
        {R"({"type": "UnlockRandomReward", "minRewardCount": 1, "maxRewardCount": 1,
             "reward": [{"itemID": 14, "level": 1, "probability": 1}, {"itemID": 14, "level": 2, "probability": 9}]})",
         1,
         1,
         {{"14/1", 1}}},
        {R"({"type": "ExtraReward", "itemProbablity": 25, "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"itemID": 14, "probability": 1}]})",
         0,
         1,
         {{"14/0", 0.25f}}},
        {R"({"type": "ExtraReward", "itemProbablity": 300, "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"itemID": 14, "probability": 1}]})",
         1,
         1,
         {{"14/0", 1}}},
        {R"({"type": "CharacterReward", "itemProbablity": 100, "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"level": 12, "probability": 1}]})",
         1,
         1,
         {{"41/7", 1}}},
        {R"({"type": "CharacterReward", "itemProbablity": 0, "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"level": 1, "probability": 1}]})",
         0,
         0,
         {}},
        // What is added to a decoration can't be above its last level either.
        {R"({"type": "DecorationReward", "itemProbablity": 100, "minRewardCount": 1, "maxRewardCount": 1,
             "rewards": [{"level": 9, "probability": 1}], "extraReward": [{"itemID": 14, "level": 2, "probability": 1}]})",
         1,
         1,
         {{"20/7", 0.5f}, {"14/2", 0.5f}}},
        {R"({"type": "FixedDropRandomRewardForSources", "totalRewardCount": 3, "fixedDropRandomRewardConfigs": [
             {"itemID": 14, "minRewardCount": 1, "maxRewardCount": 3}, {"itemID": 20, "minRewardCount": 0, "maxRewardCount": 2}]})",
         3,
         3,
         {{"14/0", 2}, {"20/0", 1}}},
        {R"({"type": "FixedDropRandomRewardForSources", "totalRewardCount": 3, "fixedDropRandomRewardConfigs": [
             {"itemID": 14, "minRewardCount": 4, "maxRewardCount": 9}]})",
         4,
         4,
         {{"14/0", 4}}},
        // At this level three crops are there. While no castle is to be built, coins come in place of what one needs,
        // and while no booster runs, `HarvestBoostReward` gives nothing.
        {R"({"type": "HarvestBoostReward", "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"probability": 1}]},
            {"type": "CropDropItemReward", "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"probability": 1}]},
            {"type": "OngoingCastlePlanterReward", "rewards": [{"level": 1}, {"level": 2}]})",
         3,
         3,
         {{"14/0", 0.33f}, {"47/0", 0.33f}, {"45/0", 0.33f}, {"0/1", 1}, {"0/2", 1}}},
        {R"({"type": "IngredientDropItemReward", "minRewardCount": 1, "maxRewardCount": 1})",
         1,
         1,
         {{"70/0", 0.33f}, {"71/0", 0.33f}, {"72/0", 0.33f}}},
    };
    // Over a thousand draws, the average of a chance of 0.25 has a standard deviation of about
    // 0.014, well within the tolerance of 0.08 below.
    constexpr int kTimes = 1000;
    for (const Draws& expected : kTable) {
        const RewardData table = Table(expected.generators);
        size_t fewest = 100, most = 0;
        std::map<std::string, float> average;
        for (int i = 0; i < kTimes; ++i) {
            const Rewards drawn = table.GetRewards();
            fewest = std::min(fewest, drawn.size());
            most = std::max(most, drawn.size());
            // Each copy adds its thousandth, so two of a kind in one draw count twice.
            for (const RewardConfig& reward : drawn) average[Name(reward)] += 1.f / kTimes;
        }
        EXPECT_EQ(fewest, expected.fewest) << expected.generators;
        EXPECT_EQ(most, expected.most) << expected.generators;
        // The sizes have to be compared before the loop below, because average[item] adds an entry
        // for an item that never came. Such an item then reads as 0 and fails there.
        EXPECT_EQ(average.size(), expected.average.size()) << expected.generators;
        for (auto& [item, count] : expected.average)
            EXPECT_NEAR(average[item], count, 0.08f) << item << " of " << expected.generators;
    }
}

// Rewards on a board with castles to be built.
class CastleRewardsTest : public RewardsTest {
protected:
    // The other board gives OngoingCastlePlanterReward a castle to find pieces for. On cases/Row12
    // the same generator falls back to coins.
    CastleRewardsTest() : RewardsTest("cases/Castles") {}
};

// Also while the player has none of its pieces yet.
TEST_F(CastleRewardsTest, AChestShowsThatSourceOfPiecesWhichComesOutOfIt) {
    const RewardData table = Table(R"({"type": "OngoingCastlePlanterReward", "rewards": [{"level": 0}]})");
    const Rewards given = table.GetRewards();
    ASSERT_EQ(given.size(), 1u);
    // A coin would mean that the generator had found no castle and gave its substitute.
    EXPECT_NE(given[0].itemID, ItemIDConstant::Coin);
    // The pictures are asked of the table, not of the draw, and still have to be just the one of
    // the item that came.
    EXPECT_EQ(table.GetAllRewardSprites(), std::vector{given[0].GetRewardSprite()});
}

TEST_F(RewardsTest, DraconiteComesUntilItIsWhole) {
    const RewardData table = Table(
        R"({"type": "DraconitePieceReward", "minRewardCount": 1, "maxRewardCount": 1, "reward": [{"itemID": 120, "probability": 1}]})");
    EXPECT_EQ(Names(table.GetRewards()), "120/0 ");
    // Discovering the last level is what makes it whole. From then on the generator gives nothing,
    // not even a substitute, although its bounds ask for one item.
    Discover(ItemIDConstant::Draconite, ResourceManager::Instance->GetItemMaxLevel(ItemIDConstant::Draconite));
    EXPECT_EQ(Names(table.GetRewards()), "");
}

// A family of which the player has met nobody sends nobody. Another one comes instead, and the window says so.
TEST_F(RewardsTest, UnderABlanketSleepThoseWhomThePlayerKnows) {
    // These make two families known, Botany by the first two and Bird by the robin. Beast stays
    // unknown, so its share has to go to another family.
    constexpr int kMossBall = 95, kWaterLily = 96, kRobin = 102;
    Template("managers/snoring/AnimalCategoryHelper").Copy(nullptr);
    for (const int animal : {kMossBall, kWaterLily, kRobin}) Discover(animal, 0);
    const RewardData table = Table(R"({"type": "MetaChestItemRandomReward", "rewards": {
        "Botany": {"minRewardCount": 5, "maxRewardCount": 8}, "Bird": {"minRewardCount": 0, "maxRewardCount": 2}}},
        {"type": "MetaChestFixItemReward", "rewards": {"Beast": [1, 1], "Bird": [2]}})");
    std::string promised;
    // The bounds are told as the table has them, so 5-8 stands for 5 to 7 animals. Fixed ones are
    // told as their sum and a 0: Beast's 1 and 1 become 2, under the number 0 of Botany, which
    // stands in for it.
    for (const auto& [family, fewest, most] : table.GetanimalProbabilityConfig())
        promised += Text(int(family), ": ", fewest, "-", most, " ");
    EXPECT_EQ(promised, "0: 5-8 1: 0-2 0: 2-0 1: 2-0 ");

    std::set<std::string> draws;
    for (int i = 0; i < 300; ++i) {
        std::map<int, int> count;
        for (const RewardConfig& sleeper : table.GetRewards()) ++count[sleeper.itemID];
        // The smaller count goes first, as it doesn't matter which of the two gets the odd one.
        draws.insert(Text(std::min(count[kMossBall], count[kWaterLily]), "+",
                          std::max(count[kMossBall], count[kWaterLily]), ", ", count[kRobin]));
        // Reading count above adds each of the three animals with 0 if it didn't come, so a size
        // of 3 says that no other animal was sent.
        EXPECT_EQ(count.size(), 3u);
    }
    // Botany sends 5 to 7 and 2 more in place of Beast, 7 to 9 in all, shared as evenly as can be:
    // 3+4, 4+4 or 4+5. The robins are 0 or 1 and the fixed 2, so 2 or 3. That makes six texts, and
    // 300 draws have to show each of them.
    EXPECT_EQ(draws, (std::set<std::string>{"3+4, 2", "3+4, 3", "4+4, 2", "4+4, 3", "4+5, 2", "4+5, 3"}));
}

// The booster's days are over, so it has to be bought: then half of all harvests hide keys.
TEST_F(RewardsTest, KeysHideWhileTheirBoosterRuns) {
    const RewardData table = Table(
        R"({"type": "HarvestBoostReward", "minRewardCount": 2, "maxRewardCount": 2, "rewards": [{"probability": 1}]})");
    // The average number of rewards in a draw. Each draw stands for two harvests, so with half of
    // them hiding something it is 2 * 0.5 = 1.
    const auto keys = [&] {
        size_t found = 0;
        for (int i = 0; i < 1000; ++i) found += table.GetRewards().size();
        return float(found) / 1000;
    };
    Template("managers/BoosterEventManager").Copy(nullptr);
    // The level is raised before the first count, so the 0 there shows that a level alone brings
    // no keys.
    DataManager::Level().SetAmount(9);
    EXPECT_EQ(keys(), 0);
    BoosterEventManager::Instance->PurchaseBoosterEvent(BoosterEventID::HarvestBoost, 3600);
    EXPECT_NEAR(keys(), 1, 0.1f);
    // Moves the clock past the end of what was bought. The same table then gives nothing again,
    // without being told.
    Clock::UseFakeWallClock({2026, 6, 1, 14, 0, 0});
    EXPECT_EQ(keys(), 0);
}

// What a window shows of a table: each item with its chance, and how many come.
TEST_F(RewardsTest, GeneratorsTellTheirChances) {
    // A chance is the item's share of the weights times the chance that the generator gives
    // anything: 3 of 4 is 75%, and a sole weight under an itemProbablity of 50 is 50%. The upper
    // bound is told as the greatest number that can come, so 1 and 3 read 1-2. Fixed pieces of a
    // hero add up their counts, 2 + 1 = 3, at 100% each. While no booster runs, HarvestBoostReward
    // is still listed, but with 0-0 and 0%.
    const std::pair<const char*, const char*> kTable[] = {
        {R"({"type": "RandomItemReward", "minRewardCount": 1, "maxRewardCount": 3, "reward": [{"itemID": 14, "probability": 3}, {"itemID": 20, "probability": 1}, {"itemID": 30}]})",
         "RANDOM 1-2: 14/0 75% 20/0 25%"},
        {R"({"type": "ExtraReward", "itemProbablity": 50, "minRewardCount": 1, "maxRewardCount": 2, "rewards": [{"itemID": 14, "probability": 1}, {"itemID": 20}]})",
         "EXTRAITEM 1-1: 14/0 50% 20/0 0%"},
        {R"({"type": "ExtraReward", "itemProbablity": 50, "rewards": [{"itemID": 14}]})", "EXTRAITEM 0-0: 14/0 0%"},
        {R"({"type": "FixCharacterCountItemReward", "rewards": [{"level": 2, "itemCount": 2}, {"level": 3, "itemCount": 1}]})",
         "CHARACTERITEM 3-3: 41/2 100% 41/3 100%"},
        {R"({"type": "DecorationReward", "itemProbablity": 40, "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"level": 1, "probability": 5}], "extraReward": [{"itemID": 14, "probability": 5}]})",
         "DECORATIONITEM 1-1: 20/1 40%"},
        {R"({"type": "FixItemReward", "reward": [{"itemID": 14}]}, {"type": "HarvestBoostReward", "rewards": [{"probability": 1}]}, {"type": "FixItemReward", "reward": [{"itemID": 20}]})",
         "FIX 1-1: 14/0 100%HARVESTBOOST 0-0: 2/0 0%FIX 1-1: 20/0 100%"},
    };
    for (auto& [generators, expected] : kTable) {
        std::string told;
        // The entries keep the order of the generators, and two of one type stay apart, as both
        // FIX entries of the last case show. Nothing is written between generators, so their texts
        // run together.
        for (auto& [type, config] : Table(generators).GetRewardProbability()) {
            told += Text(engine::detail::WriteKey(type), " ", config.GetMinRange(), "-", config.GetMaxRange(), ":");
            for (auto& line : config.RewardWithProbabilities())
                told += Text(" ", Name(line.rewardConfig), " ", line.probablityInPercentage, "%");
        }
        EXPECT_EQ(told, expected);
    }

    const RewardData twice = Table(R"({"type": "FixCountItemReward", "reward": [{"itemID": 14, "itemCount": 2}]})");
    // The first list has a picture for each copy, the second shows a repeated picture once.
    EXPECT_EQ(twice.GetAllRewardSprites().size(), 2u);
    EXPECT_EQ(twice.GetRewardsSprites().size(), 1u);
}

TEST_F(RewardsTest, HandsOutAsFarAsThereIsRoom) {
    // With TakesPlace the last reward replaces the giver: if 11 cells are filled, 20/0 takes the
    // twelfth and 20/1 the third. If the rewards before the last don't fit, the giver stays and
    // both are left. The giver also goes when the last reward can't be made or when there are
    // none, and then its cell is free. With Float, what finds no room goes into a bubble, so
    // nothing is left.
    const struct {
        HandingOut how;
        int filled;  // so many cells from the first on; the giver stands on the third
        Rewards pending;
        HandedOut result;
        const char *left, *board;
    } kTable[] = {
        {{}, 9, {{20, 0}, {20, 1}}, HandedOut::All, "", "14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 20/0 20/1 . "},
        {{},
         11,
         {{20, 0}, {20, 1}},
         HandedOut::NotAll,
         "20/1 ",
         "14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 20/0 "},
        // What the game can't make waits in a bubble, and holds up nothing.
        {{},
         10,
         {{999, 0}, {20, 99}, {20, 1}},
         HandedOut::All,
         "",
         "14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 20/1 . "},
        {{.last = LastReward::TakesPlace},
         11,
         {{20, 0}, {20, 1}},
         HandedOut::TookPlace,
         "",
         "14/0 14/0 20/1 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 20/0 "},
        {{.last = LastReward::TakesPlace},
         12,
         {{20, 0}, {20, 1}},
         HandedOut::NotAll,
         "20/0 20/1 ",
         "14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 "},
        {{.last = LastReward::TakesPlace},
         11,
         {{999, 0}},
         HandedOut::TookPlace,
         "",
         "14/0 14/0 . 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 . "},
        {{.last = LastReward::TakesPlace}, 3, {}, HandedOut::TookPlace, "", "14/0 14/0 . . . . . . . . . . "},
        {{.ifFull = IfFull::Float},
         12,
         {{20, 0}, {20, 1}},
         HandedOut::All,
         "",
         "14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 14/0 "},
    };
    for (auto& [how, filled, pending, result, left, board] : kTable) {
        Put(1, filled, 14, 0);
        // HandOut takes out of the list what it has dealt with, so it gets a copy. The list in the
        // table is still needed for the messages.
        Rewards rest = pending;
        EXPECT_EQ(HandOut(rest, Cell(3), how), result) << Names(pending);
        EXPECT_EQ(Names(rest), left);
        EXPECT_EQ(OnBoard(), board) << Names(pending);
        // Empties the board for the next case. The bubbles stay, as they are counted at the end.
        for (auto& cell : AreaManager::Instance->GetArea(1)->Cells()) cell->RemoveItem(nullptr, 0);
        Play(0.5f);
    }
    // Three cases make one bubble each: 999/0 and 20/99 share the first, the 999/0 that was to
    // take the giver's place is in the second, and both rewards of the full board with Float are
    // in the third.
    EXPECT_EQ(DataManager::Instance->GetAllBubbleData().size(), 3u);
}

TEST_F(RewardsTest, WhatIsLeftOfAFinishedDecorationBecomesCoins) {
    Put(1, 1, 20, 5);
    Put(2, 2, 14, 5);
    Put(3, 3, 20, 6);
    EXPECT_EQ(OnBoard(), "20/5 14/5 20/6 . . . . . . . . . ");
    // Level 7 finishes the decoration, and its pieces on other cells turn into coins, 20/5 into
    // 0/2 and 20/6 into 0/3. The finished one and the other chain stay as they are.
    Put(4, 4, 20, 7);
    EXPECT_EQ(OnBoard(), "0/2 14/5 0/3 20/7 . . . . . . . . ");
    // These two have to lie there before the whole one comes, whose arrival turns each of them
    // into 118/0 rather than coins.
    Put(5, 6, ItemIDConstant::Draconite, 2);
    Put(7, 7, ItemIDConstant::Draconite, DecorationManager::Instance->DraconiteMaxLevel());
    EXPECT_EQ(OnBoard(), "0/2 14/5 0/3 20/7 118/0 118/0 120/5 . . . . . ");
}

TEST_F(RewardsTest, WhoHasAllDecorationsGetsCoinsOfTheSameWorthForAPiece) {
    // Chain 30 is finished, so its piece is exchanged for one of the next decoration at the same
    // level.
    EXPECT_EQ(Name(DecorationManager::OfUse({30, 3})), "20/3");
    Discover(20, 7);
    // With 20 finished too, level 3 becomes 0/5 and level 7 becomes 0/7. Leftovers on the board
    // are exchanged at another rate: there 20/5 gives 0/2.
    EXPECT_EQ(Name(DecorationManager::OfUse({30, 3})), "0/5");
    EXPECT_EQ(Name(DecorationManager::OfUse({20, 7})), "0/7");
}

TEST_F(RewardsTest, PiecesOfAHeroWhoHasComeBecomeCoins) {
    auto& bubble = RewardBubbleHelper::Instance->GetEmptyBubble();
    RewardBubbleHelper::Instance->AddNewBubble({{20, 1}});
    // A hero's piece beside a decoration's shows that just the former is exchanged, and that the
    // list keeps its order.
    bubble.InitWithReward({{41, 5}, {20, 5}});
    bubble.object.SetActive(true);
    Put(1, 1, 41, 4);
    // The hero has to come last, when his pieces already lie on the board and wait in a bubble, so
    // that his coming must change both places. 41/4 and 41/5 both become 0/2.
    Put(2, 2, ItemIDConstant::Character, 0);
    EXPECT_EQ(OnBoard(), "0/2 6/0 . . . . . . . . . . ");
    const auto& saved = DataManager::Instance->GetAllBubbleData();
    ASSERT_EQ(saved.size(), 2u);
    EXPECT_EQ(saved[0].Get("PendingReward").Write(), R"([{"itemID":20,"level":1}])");
    EXPECT_EQ(saved[1].Get("PendingReward").Write(), R"([{"itemID":0,"level":2},{"itemID":20,"level":5}])");
}

TEST_F(RewardsTest, ABubbleInAWindowShowsEachPictureOnceWhileThereIsAPlace) {
    GameObject& made = Template("views/UIRewardBubble").Copy(&GameplayUIManager::UiParent()->object);
    auto* bubble = made.Get<UIRewardBubble>();
    const auto shown = [&made] {
        std::string names;
        for (const char* place : {"First", "Second", "Third", "Fourth"})
            if (made.Child(place)->IsActive()) names += made.Child(place)->Get<Image>()->picture.Name() + " ";
        return names;
    };
    bubble->InitRewardBubble();
    EXPECT_EQ(shown(), "");
    // Six pictures meet four places. The second corn is a repeat and takes none, and the trumpet,
    // the fifth different picture, finds none left.
    for (const char* picture : {"corn", "drum", "corn", "violin", "chair", "trumpet"}) bubble->SetSprite(picture);
    EXPECT_EQ(shown(), "corn drum violin chair ");
}

TEST_F(RewardsTest, WhatIsGotInOneVisitFloatsInOneBubbleAndWhatComesLaterInAnother) {
    GameObject& window = Template("views/VisitBubble").Copy(&GameplayUIManager::UiParent()->object);
    auto& visit = window.Need<VisitBubble>();
    const auto seen = [] { return RewardBubbleHelper::Instance->object.GetAllActiveBelow<RewardBubble>().size(); };
    visit.Add({{14, 0}, {14, 0}}, visit);
    visit.Add({{20, 1}}, visit);
    // Lets a second pass to show that nothing floats by itself while the visit lasts.
    Play(1);
    EXPECT_EQ(seen(), 0u);
    // Leaving sets one bubble afloat, which holds both additions in the order in which they were
    // made.
    visit.Leave();
    EXPECT_EQ(seen(), 1u);
    visit.Add({{20, 2}}, visit);  // paid before, delivered after
    Play(1);
    // What is added after leaving needs no second Leave and doesn't join the bubble that already
    // floats.
    EXPECT_EQ(seen(), 2u);
    const auto& saved = DataManager::Instance->GetAllBubbleData();
    ASSERT_EQ(saved.size(), 2u);
    EXPECT_EQ(saved[0].Get("PendingReward").Write(),
              R"([{"itemID":14,"level":0},{"itemID":14,"level":0},{"itemID":20,"level":1}])");
    EXPECT_EQ(saved[1].Get("PendingReward").Write(), R"([{"itemID":20,"level":2}])");
}

TEST_F(RewardsTest, LevelsPayWhatTheySay) {
    UnlockRewards table;
    // An empty table gives null, so a caller has to check before reading the reward.
    EXPECT_EQ(table.GetUnlockReward(1), nullptr);
    ASSERT_TRUE(FromText(R"({"unlockRewards": {"2": {"coins": 50, "gems": 5, "energy": 10}, "9": {"xp": 3}}})", table));
    const UnlockRewardsConfig& reward = *table.GetUnlockReward(2);
    // Energy comes first, then coins and gems, whatever their order in the JSON. Amounts that
    // aren't set are left out.
    EXPECT_EQ(reward.GetRewardString(), "<sprite=0> 10  <sprite=3> 50  <sprite=4> 5");
    // Level 30 has no entry of its own and gets that of level 9, the highest one below it.
    EXPECT_EQ(table.GetUnlockReward(30)->GetRewardString(), "<sprite=6> 3  ");
    const int coins = DataManager::Coin().Value(), gems = DataManager::Gems().Value();
    reward.GiveReward();
    EXPECT_EQ(DataManager::Coin().Value(), coins + 50);
    EXPECT_EQ(DataManager::Gems().Value(), gems + 5);
    // Asks the game's own table, not the one made above.
    EXPECT_EQ(ResourceManager::Instance->GetLevelUpRewards(6)->gems, 5);
}

TEST_F(RewardsTest, ThereAreCoinsForWhoHasAllHeroesAndNothingForWhoHasAllDecorations) {
    const RewardData pieces = Table(
        R"({"type": "CharacterReward", "itemProbablity": 100, "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"level": 5, "probability": 1}]})");
    const RewardData decorations = Table(
        R"({"type": "DecorationReward", "itemProbablity": 100, "minRewardCount": 1, "maxRewardCount": 1, "rewards": [{"probability": 1}], "extraReward": [{"itemID": 14, "probability": 1}]})");
    // Once the hero himself is on the board, a piece of his is of no use, and 41/5 is given as
    // 0/2.
    AreaManager::Instance->FindCell(1, 3)->AddItem(ItemIDConstant::Character, 0);
    EXPECT_EQ(Name(pieces.GetRewards().at(0)), "0/2");

    EXPECT_EQ(decorations.GetRewards().size(), 1u);
    // Below UnlockLevel the generator gives nothing at all, not even from extraReward, although
    // itemProbablity is 100.
    DataManager::Level().SetAmount(0);
    EXPECT_TRUE(decorations.GetRewards().empty());
    // The level is put back first, so that the empty draw below can come only from the finished
    // decoration.
    DataManager::Level().SetAmount(1);
    Discover(20, 7);
    EXPECT_TRUE(decorations.GetRewards().empty());
}

}  // namespace
