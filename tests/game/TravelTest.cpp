#include "game/core/scenes/SceneManager.h"
#include "game/travel/ActiveEventHelper.h"
#include "game/travel/CrossSceneNotificationManager.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

class TravelTest : public GameTest {
protected:
    TravelTest() {
        Scenes::Open("Intro");
        Play(4);
    }
};

TEST_F(TravelTest, ASecondTravelIsIgnoredWhileOneRuns) {
    auto& travels = *ActiveEventHelper::Instance;
    travels.Travel("cases/Row12");
    travels.Travel("cases/Row16");
    Play(4);
    EXPECT_TRUE(Scenes::IsLoaded("cases/Row12"));
    EXPECT_FALSE(Scenes::IsLoaded("cases/Row16"));
    EXPECT_FALSE(Scenes::IsLoaded("GamePlay"));

    travels.Travel("cases/Row16");
    Play(4);
    EXPECT_EQ(SceneManager::CurrentScene(), "cases/Row16");
    EXPECT_FALSE(Scenes::IsLoaded("cases/Row12"));
}

TEST_F(TravelTest, NotesTellWhatWaitsInAScene) {
    auto& notes = *CrossSceneNotificationManager::Instance;
    EXPECT_FALSE(notes.IsEnergyFull("cases/Row12"));

    notes.SaveEnergyFullTime(TimeManager::Now() + TimeSpan::Seconds(1));
    EXPECT_FALSE(notes.IsEnergyFull("GamePlay"));
    notes.SaveEnergyFullTime(TimeManager::Now() + TimeSpan::Seconds(-1));
    EXPECT_TRUE(notes.IsEnergyFull("GamePlay"));

    for (auto [text, isThere] : {std::pair("\"2199-01-01T12:00:00\"", true),
                                 {"\"2199-01-01T08:30:00\"", false},
                                 {"\"2001-01-01T12:00:00\"", false}}) {
        DateTime time;
        ASSERT_TRUE(FromText(text, time));
        notes.SaveSpinTime(time);
        EXPECT_EQ(notes.IsSpinAvailable("GamePlay"), isThere) << text;
    }
}

}  // namespace
