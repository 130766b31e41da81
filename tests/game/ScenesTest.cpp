/*
 * Checks how the game moves between scenes: opening, covering and closing one, telling the
 * progress of loading, starting anew and resetting to a new game. Tests boot the game from Intro
 * or open a scene made for them, let time run with Play or Frame, and then look at the scenes,
 * views and saved records that are there. Time has to run between most requests and their checks,
 * because loading, unloading and restarting end in later frames.
 */
#include "game/board/cells/AreaManager.h"
#include "game/core/popups/InfoView.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneLoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

class ScenesTest : public GameTest {
protected:
    ScenesTest() { Scenes::Open("cases/Views"); }
};

TEST_F(ScenesTest, ASceneIsRememberedAndItsEndIsCovered) {
    auto& scenes = *SceneManager::Instance;
    const auto& cover = *GlobalUIManager::Instance->GetView<SceneLoadingView>();
    EXPECT_EQ(SceneManager::CurrentScene(), "GamePlay");
    // GamePlay is the answer while no name is stored, and asking for it doesn't store one.
    EXPECT_FALSE(PlayerPrefbsHelper::HasKey("LastLoadedSceneName"));

    int answers = 0;
    // The same callback goes to the loading and to the unloading, which is why 2 answers are
    // expected at the end.
    const Callback count{&scenes, [&answers] { ++answers; }};
    scenes.LoadScene("cases/Ball", count);
    // The name changes at once, before the scene has had a frame to load in.
    EXPECT_EQ(SceneManager::CurrentScene(), "cases/Ball");
    Play(0.5f);
    EXPECT_TRUE(Scenes::IsLoaded("cases/Ball"));

    // The cover shows at once and goes away by itself after the scene has gone.
    scenes.UnloadLastLoadedScene(count, true);
    EXPECT_TRUE(cover.IsActive());
    Play(1.5f);
    EXPECT_FALSE(Scenes::IsLoaded("cases/Ball"));
    EXPECT_FALSE(cover.IsActive());
    EXPECT_EQ(answers, 2);
}

TEST_F(ScenesTest, TheLoadingViewTellsHowFarItIs) {
    auto& view = *GlobalUIManager::Instance->GetView<LoadingView>();
    const Label& text = *view.object.Child("island")->Child("textLoadingProgress")->Get<Label>();
    view.Show();
    // 1.5 is told as 2, but 99.9 as 99, so that the text doesn't claim 100 too early.
    for (auto [amount, shown] :
         {std::pair(0.015f, "Loading... 2 %"), {0.5f, "Loading... 50 %"}, {0.999f, "Loading... 99 %"}}) {
        view.SetLoadingBar(amount);
        Play(1);
        EXPECT_EQ(text.text, shown);
    }
    view.SetDownloadingBar(0.5f, 10 << 20, 20 << 20);
    EXPECT_EQ(text.text, "Downloading...5.00 MB/10.00 MB");
}

TEST_F(GameTest, TheGameBeginsAnewWithoutLeavingTheProgram) {
    Scenes::Open("Intro");
    Play(4);
    ASSERT_TRUE(Scenes::IsLoaded("GamePlay"));
    // A Ref turns false when its object is gone, which a plain pointer couldn't tell.
    const Ref<DataManager> before = DataManager::Instance;
    const Ref<GameObject> board = Scenes::Find("GamePlay");

    SceneManager::Instance->RestartGame();
    Play(8);
    EXPECT_FALSE(before);
    EXPECT_FALSE(board);
    EXPECT_EQ(Scenes::Names(), (std::vector<std::string>{"Intro", "GamePlay"}));
    EXPECT_FALSE(GlobalUIManager::Instance->GetView<LoadingView>()->IsActive());
    EXPECT_TRUE(EventSystem::IsInputOn());
    EXPECT_EQ(NewErrors(), 0);
}

// As when the cloud's copy wins at login, and knows of another scene than the one that is about to open.
TEST_F(GameTest, ABootThatIsCutShortLeavesNothingOfItsOwn) {
    using Moment = bool (*)();
    // Lambdas without captures convert to the plain function pointers that Moment asks for. The
    // first one is true at once, so that restart comes before a single frame has passed.
    const std::pair<const char*, Moment> kMoments[] = {
        {"at its beginning", [] { return true; }},
        {"while the scene loads", [] { return Scenes::IsBusy(); }},
        {"when the scene has just opened", [] { return Scenes::IsLoaded("cases/Row12"); }},
    };
    for (const auto& [what, hasCome] : kMoments) {
        PlayerPrefbsHelper::SetSaveData(true);  // a new game forgets what was done without saving
        SceneManager::SetCurrentScene("cases/Row12");
        Scenes::Open("Intro");
        while (!hasCome()) Frame(0.05f);
        // Forgets the stored scene before the restart, so the new boot has to open GamePlay and
        // not cases/Row12.
        PlayerPrefbsHelper::DeleteAllLocalSaveKey();
        SkipOpening();
        SceneManager::Instance->RestartGame();
        Play(6);
        EXPECT_EQ(Scenes::Names(), (std::vector<std::string>{"Intro", "GamePlay"})) << what;
        EXPECT_FALSE(GlobalUIManager::Instance->GetView<LoadingView>()->IsActive()) << what;
        // Clears the scenes and templates, so that the next moment doesn't begin with what this
        // one left.
        Scenes::UnloadAll();
        Frame(0.05f);
        Template::Forget();
    }
    EXPECT_EQ(NewErrors(), 0);
}

// Nothing of the old game writes its progress into the new one, however long it lives on.
TEST_F(GameTest, AResetLeadsToANewGame) {
    const auto island = [](const std::string& record) {
        Json all = Json::Parse(record);
        all["marketData"] = {};  // tells when that game began
        return all.Write();
    };
    // The same seed is set again while the old game ends, so that both islands are drawn alike and
    // their records can be compared as text.
    Random::Seed(1);
    Scenes::Open("Intro");
    Play(4);
    const std::string newIsland = island(PlayerPrefbsHelper::GetString("PlayerData", ""));
    // The reset comes alone the first time, and the second time after a restart has already been
    // asked for.
    for (const bool isUnderWay : {false, true}) {
        DataManager::Coin().Add(100);
        AreaManager::Instance->FindCell(1, 2)->RemoveItem(nullptr, 0);
        // Makes sure that the record has changed, or the comparison after the reset would prove
        // nothing.
        EXPECT_NE(island(PlayerPrefbsHelper::GetString("PlayerData", "")), newIsland);
        const Ref<DataManager> old = DataManager::Instance;
        if (isUnderWay) SceneManager::Instance->RestartGame();
        old->ClearAllDataAndRestartGame();
        // Runs until the old DataManager is gone, and tries in each frame to get coins and
        // discoveries into the save. The settings and the seed are set anew each time, as the new
        // game may begin in any of these frames.
        for (; old; Frame(0.05f)) {
            DataManager::Coin().Add(1000);
            old->SaveDiscovery();
            SkipOpening();
            Settings::SetInt("TutorialPlayed", 1);  // in the first lessons nothing is saved
            Random::Seed(1);  // what trees hold is drawn anew
        }
        Play(4);
        EXPECT_EQ(island(PlayerPrefbsHelper::GetSavedString("PlayerData", "")), newIsland);
        EXPECT_EQ(DataManager::Coin().Value(), DataManager::Coin().defaultValue);
    }
    EXPECT_EQ(NewErrors(), 0);
}

// What lies on both would be saved in one place.
TEST_F(GameTest, OfTwoLandsWithOneIdOnlyTheFirstIsThere) {
    Template board;
    board.ReadFrom(Json::Parse(R"({ "AreaManager": {}, "children": [
        { "template": "board/Area", "name": "Old", "Area": { "areaId": 7 }, "rows": [".."] },
        { "template": "board/Area", "name": "New", "Area": { "areaId": 7 }, "rows": [".."] } ] })"));
    const GameObject& made = board.Copy();
    EXPECT_TRUE(made.Child("Old")->IsActive());
    // The order of the children decides: the second land with areaId 7 is still made, but
    // inactive, and one error is reported for it.
    EXPECT_FALSE(made.Child("New")->IsActive());
    EXPECT_EQ(NewErrors(), 1);
}

TEST_F(GameTest, WindowsOfTheIslandWaitUntilItCanBeSeen) {
    Scenes::Open("Intro");
    while (!GameplayUIManager::Instance) Frame(0.05f);
    // The wait above ends in the first frame that has the island's manager, while the island is
    // still hidden. The other window belongs to the global manager and needn't wait.
    auto& window = *GameplayUIManager::Find<InfoView>();
    auto& bootWindow = *GlobalUIManager::Find<InfoView>();
    window.Show("Title", "Message", false);
    bootWindow.Show("Title", "Message", false);
    Frame(0.05f);
    EXPECT_FALSE(window.IsActive());
    EXPECT_TRUE(bootWindow.IsActive());
    // Show isn't called again: the request is kept, and the window opens by itself.
    Play(4);
    EXPECT_TRUE(window.IsActive());
}

}  // namespace
