/*
 * Plays travels between scenes and asks for the notes that one scene gives about another. Both
 * tests begin in "Intro" after four seconds of play and work on shared singletons. A travel needs
 * played time to arrive, while the notes are asked at set scenes and times of the wall clock.
 */
#include "game/core/scenes/CrossSceneNotificationManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/events/active/ActiveEventHelper.h"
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
    // No frame has run since the first call, so that travel is still under way. This one is
    // dropped and not kept for later: four seconds on, only Row12 is there.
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
    // The island's energy is the island's, also for who is elsewhere.
    SceneManager::SetCurrentScene("cases/Row12");
    DataManager::Energy().Add(-2);
    const DateTime full = TimeManager::Now() + TimeSpan::Seconds(2 * DataManager::Energy().UnitTimeUpdate());
    for (int second : {-1, 1}) {
        Clock::UseFakeWallClock(full + TimeSpan::Seconds(second));
        EXPECT_EQ(notes.IsEnergyFull("GamePlay"), second > 0);
        EXPECT_FALSE(notes.IsEnergyFull("cases/Row12"));
    }
    SceneManager::SetCurrentScene("GamePlay");

    // The next turn of the wheel waits from its time on, as long as the wheel turns.
    const DateTime tomorrow = TimeManager::Now().Date() + TimeSpan::Days(1);
    notes.SaveSpinTime(tomorrow + TimeSpan::Hours(12));
    // The turn is saved for noon tomorrow. At 11 it is too early, at 13 it is there, at 23 the
    // wheel stands still, and hour 32 is eight in the morning of the day after, when the same turn
    // still waits.
    for (auto [hour, isThere] : {std::pair(11, false), {13, true}, {23, false}, {24 + 8, true}}) {
        Clock::UseFakeWallClock(tomorrow + TimeSpan::Hours(hour));
        EXPECT_EQ(notes.IsSpinAvailable("GamePlay"), isThere) << hour;
    }
}

}  // namespace
