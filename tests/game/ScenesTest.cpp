#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneLoadingView.h"
#include "game/core/scenes/SceneManager.h"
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
    EXPECT_FALSE(PlayerPrefbsHelper::HasKey("LastLoadedSceneName"));

    int answers = 0;
    const Callback count{&scenes, [&answers] { ++answers; }};
    scenes.LoadScene("cases/Ball", count);
    EXPECT_EQ(SceneManager::CurrentScene(), "cases/Ball");
    Play(0.5f);
    EXPECT_TRUE(Scenes::IsLoaded("cases/Ball"));

    scenes.UnloadLastLoadedScene(count, true);
    EXPECT_TRUE(cover.IsActive());
    Play(1.5f);
    EXPECT_FALSE(Scenes::IsLoaded("cases/Ball"));
    EXPECT_FALSE(cover.IsActive());
    EXPECT_EQ(answers, 2);
}

TEST_F(ScenesTest, TheLoadingViewTellsHowFarItIs) {
    auto& view = *GlobalUIManager::Instance->GetView<LoadingView>();
    const Label& text = *view.object.Child("textLoadingProgress")->Get<Label>();
    for (auto [amount, shown] :
         {std::pair(0.015f, "Loading...2 %"), {0.5f, "Loading...50 %"}, {0.999f, "Loading...99 %"}}) {
        view.SetLoadingBar(amount);
        EXPECT_EQ(text.text, shown);
    }
    view.SetDownloadingBar(0.5f, 10 << 20, 20 << 20);
    EXPECT_EQ(text.text, "Downloading...5.00 MB/10.00 MB");
}

TEST_F(GameTest, TheGameBeginsAnewWithoutLeavingTheProgram) {
    Scenes::Open("Intro");
    Play(4);
    ASSERT_TRUE(Scenes::IsLoaded("GamePlay"));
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

}  // namespace
