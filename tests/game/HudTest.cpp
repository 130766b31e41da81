/*
 * Checks the main view's quest column, badges, event buttons and offers in an opened HUD scene.
 * The tests change the managers' data directly or call the column and button rows, then look at
 * which objects under the view's Edges are active. Badges need a moment to follow the data, so
 * BadgeOf lets time pass before it looks.
 */
#include "game/board/cells/BaseCell.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/EventButtons.h"
#include "game/events/timed/leaderboard/LeaderBoardRewardProgressData.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestConfig.h"
#include "game/goals/quests/QuestUIItem.h"
#include "game/goals/quests/QuestViews.h"
#include "game/hud/MainView.h"
#include "game/shop/offers/IAPOfferManager.h"
#include "game/shop/offers/OfferButtons.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

// Makes a new object at each call, so two quests with the same number are equal by their id alone.
std::shared_ptr<QuestConfig> QuestNumber(int id) {
    auto quest = std::make_shared<QuestConfig>();
    quest->questID = id;
    return quest;
}

class HudTest : public GameTest {
protected:
    HudTest() {
        Scenes::Open("cases/Hud");
        hud = GameplayUIManager::Find<MainView>();
    }

    // Gives null for a path that does not exist; IsShown counts that as not shown, while callers
    // that use the result directly need the part to be there.
    GameObject* Part(const std::string& path) const { return hud->object.Child("Edges/" + path); }
    bool IsShown(const std::string& path) const { return Part(path) && Part(path)->IsActive(); }

    // The badge that a button comes to wear: "red", "green", both or nothing.
    std::string BadgeOf(const std::string& button) const {
        Play(0.3f);
        const std::string badge = button + "/Badge/";
        return Text(IsShown(badge + "gameObjectNotificationIcon") ? "red" : "",
                    IsShown(badge + "imageRightTick") ? "green" : "");
    }
    std::string QuestsFromTop() const {
        std::string ids;
        for (const auto* item : Part("questScrollRect")->GetAllActiveBelow<QuestUIItem>())
            ids += Text(item->questConfig->questID);
        return ids;
    }

    Ref<MainView> hud;
};

TEST_F(HudTest, TheNewestQuestStandsOnTop) {
    auto& column = *QuestColumn::Instance;
    for (int id = 1; id <= 3; ++id) column.AddNewQuest(QuestNumber(id));
    EXPECT_EQ(QuestsFromTop(), "321");
    EXPECT_EQ(column.GetLastQuestItem()->questID, 3);

    const auto fourth = QuestNumber(4);
    column.AddNewQuest(fourth);
    // The same quest again must not add a second row, or the list would read 44321.
    column.AddNewQuest(fourth);
    Play(1);
    EXPECT_EQ(QuestsFromTop(), "4321");
    // The row has reached its full size a second after it was added.
    EXPECT_EQ(column.GetQuestUiItem(*fourth)->object.LocalScale().x, 1);

    // A fresh object with id 2, not the one that was added: the column has to find its row by the
    // id.
    column.RemoveQuest(*QuestNumber(2));
    EXPECT_EQ(QuestsFromTop(), "431");
    EXPECT_FALSE(column.GetQuestUiItem(*QuestNumber(2)));
}

TEST_F(HudTest, ANewWishFliesToItsPlaceWhenItsWindowCloses) {
    const auto wish = QuestNumber(1);
    QuestColumn::Instance->AddNewQuest(wish);
    const auto& picture = *QuestColumn::Instance->GetQuestUiItem(*wish)->object.Child("questIcon");
    auto& window = *GameplayUIManager::Find<NewQuestView>();
    // While the window shows the wish, the column's picture of it stays hidden. It is still hidden
    // half a second after closing, with the flight under way, and is back at the latest three
    // seconds later.
    window.Show(wish);
    Play(1);
    EXPECT_FALSE(picture.IsActive());
    window.Hide();
    Play(0.5f);
    EXPECT_FALSE(picture.IsActive());
    Play(3);
    EXPECT_TRUE(picture.IsActive());
}

TEST_F(HudTest, DragonsWaitInTheInventoryAndAllElseInTheBook) {
    GameObject::Make("Inventory").Add<InventoryManager>();
    Frame(0);
    // Item 119 belongs to the inventory and 14 to the book. Each row replaces what waits, so the
    // last one also shows that both badges go out again.
    const std::tuple<std::vector<int>, const char*, const char*> cases[] = {
        {{119}, "", "red"}, {{119, 14}, "red", "red"}, {{14}, "red", ""}, {{}, "", ""}};
    for (const auto& [waiting, book, inventory] : cases) {
        DiscoveryManager::Instance->unClaimedItem.clear();
        for (int id : waiting) DiscoveryManager::Instance->unClaimedItem[id] = {0};
        EXPECT_EQ(BadgeOf("LeftThumb/Discovery"), book);
        EXPECT_EQ(BadgeOf("RightThumb/Inventory"), inventory);
    }
}

TEST_F(HudTest, WhatIsCookedGoesBeforeWhatCanBeCooked) {
    auto& busy = GameObject::Make("Busy").Add<Character>();
    auto& idle = GameObject::Make("Idle").Add<Character>();
    CharacterManager::Instance->characters = {{0, busy}, {1, idle}};
    busy.currentRecipes = idle.currentRecipes = std::make_shared<RecipeConfig>();
    // While both have an end time, neither asks for attention. Taking it from one gives red, and a
    // reward waiting with the other then turns the badge green, although the first still has no
    // end time.
    busy.recipeEndTime = idle.recipeEndTime = DateTime(2026, 6, 1);
    EXPECT_EQ(BadgeOf("RightThumb/Orders"), "");
    idle.recipeEndTime.reset();
    EXPECT_EQ(BadgeOf("RightThumb/Orders"), "red");
    busy.pendingReward = {{14, 0}};
    EXPECT_EQ(BadgeOf("RightThumb/Orders"), "green");
}

TEST_F(HudTest, AnEventHasOneButton) {
    auto& events = *EventButtons::Instance;
    const auto progress = std::make_shared<LeaderBoardRewardProgressData>();
    progress->eventId = 7;
    events.AddLeaderBoardButton(progress);
    const Ref<GameObject> first = events.GetLeaderBoardButtonTrasform(7);
    // A second button for event 7 replaces the first. The old object is gone after the next frame,
    // which the emptied reference shows, and the count proves that no double is left.
    events.AddLeaderBoardButton(progress);
    Frame(0);
    EXPECT_FALSE(first);
    EXPECT_TRUE(events.GetLeaderBoardButtonTrasform(7));
    EXPECT_EQ(Part("buttonPerent")->GetAllBelow<LeaderBoardButton>().size(), 1u);

    events.RemoveLeaderBoardButton(7);
    // Removing a button that is gone, or setting its rank, must do nothing, as must asking for it.
    events.RemoveLeaderBoardButton(7);
    events.SetRankNumberLeaderBoardButton(7, 1, true);
    EXPECT_FALSE(events.GetLeaderBoardButtonTrasform(7));
    EXPECT_FALSE(events.GetPasiveEventButtonTrasform(7));
}

TEST_F(HudTest, TheOfferOfAnEventTakesThePlaceOfTheUsualOne) {
    DataManager::Level().SetAmount(5);
    auto& offers = GameObject::Make("Offers").Add<IAPOfferManager>();
    // The event's offer gets its button template before it is shown.
    offers.passiveEventOffer[30].offerViewButton = Template("views/IAPOfferViewButton");
    auto& row = *OfferButtons::Instance;
    const auto isOffered = [this] { return hud->object.Child("ShopStreet/Street/signs/decoyOfferButton")->IsActive(); };
    row.SetDecoyOfferButton();
    EXPECT_TRUE(isOffered());
    // The usual offer steps aside while the event's offer runs, and returns when that one stops.
    offers.ShowPassiveEventIAPOffer(30, Clock::Now() + TimeSpan::Days(1), true);
    EXPECT_FALSE(isOffered());
    offers.StopIAPOffer(30);
    EXPECT_TRUE(isOffered());
    // At level 5 the usual offer was there; at level 4 it is not, so removing the event's button
    // must check the level again instead of simply bringing the sign back.
    DataManager::Level().SetAmount(4);
    row.RemoveOfferButton(30);
    EXPECT_FALSE(isOffered());
}

}  // namespace
