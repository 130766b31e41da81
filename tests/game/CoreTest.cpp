/*
 * Runs the game's core in a test scene and checks settings, the save record, currencies, energy
 * that grows with time, and waits that outlast a closed game. The tests change values through
 * Prefs, DataManager, Clock or App, then compare what can be read back and what the Listener has
 * logged. StartAgain plays the closing and reopening of the game: the scenes go, the wall clock
 * moves, and a new scene with a new Listener begins. Play and Frames let the game itself run,
 * while Clock::MoveWallClock shifts the device's clock alone, and many cases depend on that
 * difference.
 */
#include <filesystem>
#include <fstream>

#include "game/core/text/Extension.h"
#include "game/core/text/ExtensionClass.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/time/Countdown.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;
using Prefs = PlayerPrefbsHelper;

namespace {

// Notes what it is told.
class Listener : public Component {
public:
    // One log takes all kinds of events, so a single comparison checks their order and number as
    // well as their amounts.
    std::string told;
    void OnAmount(int amount) { told += Text("=", amount, " "); }
    void OnEarned(int amount, vec3) { told += Text("+", amount, " "); }
    void OnSpent(int amount, vec3) { told += Text("-", amount, " "); }
    void OnUnits(int units) { told += Text("u", units, " "); }
    void OnDone() { told += "done "; }
    // Reading empties the log, so a check sees just what came since the last one.
    std::string Told() { return std::exchange(told, ""); }
    FIELDS_OF(Component)
};
REGISTER(Listener)

class CoreTest : public GameTest {
protected:
    CoreTest() { Start(); }

    void Start() {
        Scenes::Open("cases/Core");
        listener = GameObject::Make("Listener").Add<Listener>();
        // The frame has no length: the scene gets a turn, but no play time passes before the test
        // begins.
        Frame(0);
    }
    // The game was closed for a while and begins again.
    void StartAgain(TimeSpan away) {
        // The clock moves between the unloading and Start, so the new game finds the time already
        // gone and no running game sees the jump. Start then makes another Listener, and events
        // must be registered again for it.
        Scenes::UnloadAll();
        Frame(0);
        Template::Forget();
        Clock::MoveWallClock(away);
        Start();
    }
    // Covers the Listener of this moment only. After StartAgain it has to be called anew.
    void Hear(Currency& currency) {
        currency.RegisterOnCurrencyChangeEvent({listener.Get(), &Listener::OnAmount});
        currency.RegisterOnCurrencyEarnedEvent({listener.Get(), &Listener::OnEarned});
        currency.RegisterOnCurrencySpendEvent({listener.Get(), &Listener::OnSpent});
    }

    // Start replaces it, so take it afresh after StartAgain rather than keeping a copy from
    // before.
    Ref<Listener> listener;
};

// --- Settings ---

TEST_F(CoreTest, WhileSavingIsOffOnlyTheGameKnows) {
    EXPECT_EQ(Prefs::GetInt("a", 5), 5);
    EXPECT_EQ(Prefs::GetInt("a", 7), 5);  // the first default stays
    Prefs::RegisterEvent("a", {listener.Get(), &Listener::OnDone});
    // Registering the same listener and method twice must count once: a single "done " is expected
    // below.
    Prefs::RegisterEvent("a", {listener.Get(), &Listener::OnDone});
    Prefs::SetSaveData(false);
    Prefs::SetInt("a", 3);
    EXPECT_EQ(Prefs::GetInt("a", 0), 3);
    // With saving off the new value stays in memory. GetSavedInt and HasKey look at what is
    // stored, so one gives its default and the other false, although GetInt already gives 3 and
    // the listener was told.
    EXPECT_EQ(Prefs::GetSavedInt("a", 0), 0);
    EXPECT_FALSE(Prefs::HasKey("a"));
    EXPECT_EQ(listener->Told(), "done ");
    // Writes what was held back, even though saving is still switched off.
    Prefs::SaveAllData();
    EXPECT_EQ(Prefs::GetSavedInt("a", 0), 3);
    // Deleting also forgets the remembered default: 7 comes back now, where the earlier call with
    // 7 still gave 5.
    Prefs::DeleteKey("a");
    EXPECT_EQ(Prefs::GetInt("a", 7), 7);
}

TEST_F(CoreTest, TheDevelopersFileBringsAllBack) {
    Prefs::SetInt("n", 4);
    // Quotes, an umlaut and a four-byte character show whether the text survives being JSON inside
    // a JSON string.
    Prefs::SetString("t", "Ärger \"und\" 🌱");
    Prefs::SetFloat("f", 0.5f);
    Prefs::SaveDataInFile();
    std::string file;
    // The test doesn't know the file's name and looks for the ending. This has to happen before
    // other.txt is written, or the search could find that one instead.
    for (auto& entry : std::filesystem::directory_iterator(temporary.path))
        if (entry.path().extension() == ".txt") file = entry.path();
    Prefs::SetInt("n", 5);
    // A path that leads nowhere must leave the values alone; the first check for 5 below covers
    // this too.
    Prefs::SaveDataToPrefabs("/nowhere");
    const auto load = [this](const char* text) {
        // The stream is a temporary that closes at the end of this statement, so the text is on
        // disk before the next line reads it.
        std::ofstream(temporary.path / "other.txt") << text;
        Prefs::SaveDataToPrefabs(temporary.path / "other.txt");
    };
    // The second text has a good int part and a broken float part. Loading is all or nothing: were
    // the parts applied one by one, the good one would already have wiped n.
    for (const char* broken : {R"({"intPrefab":"{)", R"({"intPrefab":"{}","floatPrefab":"{"})", "{}"}) {
        load(broken);
        EXPECT_EQ(Prefs::GetInt("n", 0), 5) << "what can't be read changes nothing: " << broken;
    }
    // A readable file replaces everything instead of being merged in: n becomes 6, and t, which
    // the file doesn't mention, is gone.
    load(R"({"intPrefab":"{\"n\":6}"})");
    EXPECT_EQ(Prefs::GetInt("n", 0), 6);
    EXPECT_FALSE(Prefs::HasKey("t")) << "the file lacks its part";
    Prefs::SaveDataToPrefabs(file);
    EXPECT_EQ(Prefs::GetInt("n", 0), 4);
    EXPECT_EQ(Prefs::GetSavedString("t", ""), "Ärger \"und\" 🌱");
    EXPECT_EQ(Prefs::GetFloat("f", 0), 0.5f);
}

// --- The save record ---

TEST_F(CoreTest, TheRecordsPiecesAreItsJson) {
    auto& data = *DataManager::Instance;
    // A new game stores no record until something is saved, hence the small save on the next line.
    EXPECT_FALSE(Prefs::HasKey("PlayerData"));
    data.SaveLeaderBoardData(2);
    // What players have saved keeps its names, whatever is added.
    const Json known = Json::Parse(
        R"({"cellData":{},"mineData":{},"castleData":{},"dragonData":{},"bubbleData":[],"passiveEventData":{},)"
        R"("passiveEventPoint":{},"otherData":{},"otherGameSaveRewardBubble":null,"seasonalEventCloverData":[],)"
        R"("seasonalEventData":{},"unlockArea":[],"energyShopData":null,"marketData":null,"extraWorkerData":null,)"
        R"("iapOfferDataConfig":null,"piggyBankData":null,"inventoryData":null,"leaderboardCurrentLeauge":2,)"
        R"("discoveries":{},"areasByRow":[]})");
    const Json saved = Json::Parse(Prefs::GetString("PlayerData", ""));
    // Checks just the known names, so new fields may join the record. Renaming one, even to mend
    // its spelling, would cut players off from what they have saved.
    for (const auto& [name, value] : known.AsMap())
        EXPECT_TRUE(saved.AsMap().Has(name) && saved[name] == value) << name;
    // The stored text must match the whole record written out in one go. The same comparison is
    // repeated after each kind of change, to catch a piece that was left stale.
    EXPECT_EQ(Prefs::GetString("PlayerData", ""), ToText(DataManager::PlayerData()));

    // The order is deliberate: area 1 comes after area 3, cells are added behind and between
    // others, and (3, 7) returns at the end to replace its first entry.
    for (const auto& [area, cellId] : {std::pair(3, 7), {1, 7}, {3, 8}, {1, 9}, {3, 7}}) {
        auto cell = std::make_shared<CellConfig>();
        cell->healCount = area + cellId;
        cell->itemData = FieldMap{{"Level", 2}, {"ItemID", 14}};
        data.SaveCellData(area, cellId, cell);
        cell->healCount *= 2;  // a cell goes on with the record that it has given
        data.SaveCellData(area, cellId, cell);
        EXPECT_EQ(Prefs::GetString("PlayerData", ""), ToText(DataManager::PlayerData()));
    }
    data.SaveInventoryData("{\"a\":1}");
    // Index -1 appends a bubble and index 0 then overwrites it, so one bubble is left after the
    // restart.
    data.SaveBubbleData(-1, {{"x", 1}});
    data.SaveBubbleData(0, {{"x", 2}});
    data.AddToUnlockArea(3);
    // Unlocking an area twice must do no harm to the record.
    data.AddToUnlockArea(3);
    EXPECT_EQ(Prefs::GetString("PlayerData", ""), ToText(DataManager::PlayerData()));

    StartAgain(TimeSpan::Hours(1));
    auto& again = *DataManager::Instance;
    EXPECT_EQ(again.GetCellData(3, 7)->itemData->Get("ItemID").Int(), 14);
    EXPECT_EQ(again.GetAllBubbleData().size(), 1u);
    EXPECT_EQ(again.GetInventoryData(), "{\"a\":1}");
    EXPECT_TRUE(again.IsAreaUnlock(3));
    EXPECT_FALSE(again.IsAreaUnlock(1));
}

// A record cut off in the middle can't be parsed. The game starts with an empty one, reports the
// loss and keeps the exact text under another key.
TEST_F(CoreTest, ADamagedRecordIsKeptAside) {
    DataManager::Instance->SaveMarketData("{}");
    Prefs::SetString("PlayerData", "{\"cellData\":{\"1\":");
    StartAgain({});
    EXPECT_TRUE(DataManager::Instance->WasRecordLost());
    EXPECT_FALSE(DataManager::Instance->GetMarketData());
    EXPECT_EQ(Prefs::GetString("PlayerData_bad", ""), "{\"cellData\":{\"1\":");
}

TEST_F(CoreTest, ARecordThatHoldsSomethingElseIsKeptAsideToo) {
    // These are valid JSON of the wrong shape. The third has one bad field beside a good one, and
    // it must stay last because the check after the loop reads its marketData.
    for (const char* text : {"[1,2]", "\"island\"", R"({"cellData":7,"marketData":"good"})"}) {
        Prefs::SetString("PlayerData", text);
        StartAgain({});
        EXPECT_TRUE(DataManager::Instance->WasRecordLost()) << text;
        EXPECT_EQ(Prefs::GetString("PlayerData_bad", ""), text);
    }
    EXPECT_EQ(DataManager::Instance->GetMarketData(), "good") << "what can be read stays";
}

TEST_F(CoreTest, TheRecordOfAMomentBeforeHelpsOut) {
    for (const char* text : {"{\"cellData\":{\"1\":", "{\"cellData\":[]}"}) {
        DataManager::Instance->SaveMarketData("good");
        Scenes::UnloadAll();
        // The first Flush stores the good record, the second puts the damaged text over it.
        // Reading the folder again must then fall back to the earlier state, and since that
        // succeeds, the record doesn't count as lost.
        Settings::Flush();
        Settings::SetText("PlayerData", text);
        Settings::Flush();
        Settings::SetFolder(temporary.path);  // as at the start of a process
        // The record is still found afterwards, so this call doesn't cost the player what the
        // folder holds.
        Prefs::DeleteAllKey();
        StartAgain({});
        EXPECT_EQ(DataManager::Instance->GetMarketData(), "good") << text;
        EXPECT_FALSE(DataManager::Instance->WasRecordLost()) << text;
    }
}

// Only in an old record do the numbers go on where the first row ends. A record of the first row alone keeps its
// numbers: the land may have got its second row since.
TEST_F(CoreTest, CellsThatWereCountedOneByOneFindTheirPlaces) {
    const std::vector<int> kCells{3, 4, 5, 101, 102, 103};
    const struct {
        std::vector<int> saved, after;
    } kCases[] = {{{1, 2, 3, 4, 5, 6}, kCells}, {{3, 4, 5}, {3, 4, 5}}, {kCells, kCells}};
    for (const auto& one : kCases) {
        PlayerData record;
        for (const int cell : one.saved) record.SaveCellData(1, cell, std::make_shared<CellConfig>());
        // Old numbers are taken as positions in kCells: 1 becomes 3, 3 becomes 5 and 6 becomes
        // 103. Old and new numbers overlap, so moving cells one at a time could drop cell 1 onto 3
        // before that has moved on.
        record.RenumberCells(1, kCells);
        std::vector<int> found;
        for (auto& [cell, config] : *record.cellData.Find(1)) found.push_back(cell);
        EXPECT_EQ(found, one.after);
    }
}

TEST_F(CoreTest, ANewGameReadsTheSettingsAnew) {
    Prefs::SetInt("Visits", 1);
    // Goes past Prefs, which still holds 1 from the line before. A new game must drop such held
    // values and read 2.
    Settings::SetInt("Visits", 2);  // as when it begins with those of another folder
    StartAgain({});
    EXPECT_EQ(Prefs::GetInt("Visits", 0), 2);
}

// After a reset, what still lives of the old game must not write its progress back.
TEST_F(CoreTest, OldProgressStaysGoneAfterAReset) {
    DataManager::Coin().Add(100);
    Prefs::DeleteAllLocalSaveKey();
    Prefs::OnRestart();
    // The old game is still alive here and goes on earning. Neither these coins nor the
    // leaderboard value may reach the storage that was just emptied.
    DataManager::Coin().Add(1000);
    DataManager::Instance->SaveLeaderBoardData(3);
    StartAgain({});
    EXPECT_EQ(DataManager::Coin().Value(), 50);
    EXPECT_EQ(DataManager::Instance->GetLeaderBoardData(), 0);
    // Saving has to work again in the new game: the 50 coins it begins with and this one are
    // stored as 51.
    DataManager::Coin().Add(1);
    EXPECT_EQ(DataManager::Coin().SavedValue(), 51);
}

// --- Currencies ---

TEST_F(CoreTest, PricesAreWrittenOut) {
    using Price = std::pair<std::string, std::string>;
    // 4.999 is rounded to 5 without trailing zeros, and large amounts keep their digits instead of
    // turning into 1.23457e+07. Where the second text is no number, both are joined as they are.
    for (const auto& [price, text] : {std::pair(Price{"EUR", "4.999"}, "EUR 5"),
                                      {{"KRW", "100000"}, "KRW 100000"},
                                      {{"IDR", "12345678.9"}, "IDR 12345678.9"},
                                      {{"4.99", "USD"}, "4.99 USD"}})
        EXPECT_EQ(Extension::GetIapPriceText(price), text);
}

TEST_F(CoreTest, SpendingTellsInOrderAndNeverGoesBelowZero) {
    Hear(DataManager::Gems());
    // The 30 gems at the start pay for this, leaving 10. The new amount is told first, then the
    // spending, then the buyer's callback. The same call again can't be paid from 10, so nothing
    // changes and nobody is told.
    DataManager::Gems().Add(-20, {listener.Get(), &Listener::OnDone});
    EXPECT_EQ(listener->Told(), "=10 -20 done ");
    DataManager::Gems().Add(-20, {listener.Get(), &Listener::OnDone});
    EXPECT_EQ(listener->Told(), "");
    // Earning doesn't run the callback, which belongs to a purchase that went through.
    DataManager::Gems().Add(5, {listener.Get(), &Listener::OnDone});
    EXPECT_EQ(listener->Told(), "=15 +5 ");
    DataManager::Gems().Add(0, {listener.Get(), &Listener::OnDone});  // what is free is bought all the same
    EXPECT_EQ(listener->Told(), "=15 -0 done ");
    DataManager::Gems().SetAmount(-7);
    EXPECT_EQ(DataManager::Gems().Value(), 0);
    DataManager::Gems().SetAmount(INT32_MAX - 1);
    // The sum would overflow an int, so it stops at the largest value instead of turning negative.
    DataManager::Gems().Add(5);
    EXPECT_EQ(DataManager::Gems().Value(), INT32_MAX);
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(CoreTest, ExperienceRaisesOneLevelAtATime) {
    // 10 of the 35 points pay for one level and 25 remain. They are enough for another, but that
    // one waits for the next call, even if it adds 0.
    DataManager::XP().Add(35);
    EXPECT_EQ(DataManager::Level().Value(), 1);
    EXPECT_EQ(DataManager::XP().Value(), 25);
    DataManager::XP().Add(0);
    EXPECT_EQ(DataManager::Level().Value(), 2);
    DataManager::XP().ForceUpdateLevel();
    EXPECT_EQ(DataManager::Level().Value(), 3);
    EXPECT_EQ(DataManager::XP().Value(), 0);
    EXPECT_EQ(DataManager::XP().TergetXp(), 30);  // the last entry counts for all levels beyond
}

// --- Energy ---

class EnergyTest : public CoreTest {
protected:
    EnergyTest() { DataManager::Energy().Init(); }
    // Sets amount and time in the old game, because Init in the new one does the catching up from
    // what was saved. Registering follows StartAgain since the Listener is new. A negative
    // secondsAgo puts the last unit in the future.
    void Begin(int amount, double secondsAgo) {
        DataManager::Energy().SetValue(amount);
        DataManager::Energy().SetLastUpdateTime(TimeManager::Now() - TimeSpan::Seconds(secondsAgo));
        StartAgain({});
        DataManager::Energy().RegisterOnCurrencyUpdateByTimer({listener.Get(), &Listener::OnUnits});
        DataManager::Energy().Init();
    }
    double SecondsSinceUnit() { return (TimeManager::Now() - DataManager::Energy().LastUpdateTime()).TotalSeconds(); }
};

// A unit takes 120 seconds and 100 is full. After 250 seconds 40 becomes 42 with 10 seconds left
// over. At 100 nothing grows and the time stays as it was. A time 500 seconds ahead is moved back
// by five whole units, to 100 seconds ago, so the player doesn't wait longer than one unit.
TEST_F(EnergyTest, CatchesUpWhenTheGameWasClosed) {
    struct {
        int before;
        double secondsAgo;
        int after;
        double sinceUnit;
    } const kCases[] = {
        {40, 250, 42, 10}, {99, 250, 100, 10}, {40, 50, 40, 50}, {100, 5000, 100, 5000}, {40, -500, 40, 100}};
    for (auto& one : kCases) {
        Begin(one.before, one.secondsAgo);
        EXPECT_EQ(DataManager::Energy().Value(), one.after) << one.before << " " << one.secondsAgo;
        EXPECT_NEAR(SecondsSinceUnit(), one.sinceUnit, 0.1) << one.before << " " << one.secondsAgo;
    }
}

TEST_F(EnergyTest, GrowsUnitByUnitWhileTheGameRuns) {
    Begin(98, 0);
    Play(119);
    EXPECT_EQ(DataManager::Energy().Value(), 98);
    Play(2);
    EXPECT_EQ(DataManager::Energy().Value(), 99);
    DataManager::Energy().Add(-1);  // keeps the schedule
    // 241 seconds have passed by the end of this. The unit came at 240 because spending didn't
    // restart the 120 seconds.
    Play(120);
    EXPECT_EQ(DataManager::Energy().Value(), 99);
    Play(125);
    EXPECT_EQ(DataManager::Energy().Value(), 100);
    Play(300);
    EXPECT_EQ(DataManager::Energy().Value(), 100);
    EXPECT_EQ(listener->Told(), "u1 u1 u1 ");
}

// A window that nobody sees may get one frame a second. A clock that is set back meanwhile delays nothing either.
TEST_F(EnergyTest, GrowsAsFastInAWindowThatNobodySees) {
    Begin(50, 0);
    // 200 and 175 frames of one second make 375 seconds: three units and 15 seconds over. The
    // tolerance allows for one such long frame.
    Frames(200, 1);
    Clock::MoveWallClock(TimeSpan::Hours(-1));
    Frames(175, 1);
    EXPECT_EQ(DataManager::Energy().Value(), 53);
    EXPECT_NEAR(SecondsSinceUnit(), 15, 1.1);
}

// The 70 seconds before the pause count too: with 400 away that makes 470, so three units, told as
// one event. The longest absence has more seconds than an int can hold and must still just fill up
// to 100.
TEST_F(EnergyTest, CatchesUpAfterTheBackground) {
    struct {
        int before;
        double away;
        int after;
        const char* told;
    } const kCases[] = {{10, 30, 10, ""}, {10, 400, 13, "u3 "}, {99, 400, 100, "u1 "}, {10, 7e10, 100, "u90 "}};
    for (auto& one : kCases) {
        Begin(one.before, 70);  // 50 seconds are left of the unit
        App::Pause(true);
        Clock::MoveWallClock(TimeSpan::Seconds(one.away));
        App::Pause(false);
        EXPECT_EQ(DataManager::Energy().Value(), one.after) << one.away;
        EXPECT_EQ(listener->Told(), one.told) << one.away;
    }
}

TEST_F(EnergyTest, RestsWhileItIsFrozen) {
    Begin(50, 70);  // 50 seconds are left of the unit
    // Pausing and resuming don't nest. Already the first ResumeTimer starts the time again, so 24
    // and 24 seconds stay below the 50 that are left, and 4 more pass them. Were the calls
    // counted, the unit would come later.
    for (int times = 0; times < 2; ++times) DataManager::Energy().PauseTimer(), Play(150);
    for (int times = 0; times < 2; ++times) DataManager::Energy().ResumeTimer(), Play(24);
    EXPECT_EQ(DataManager::Energy().Value(), 50);
    Play(4);
    EXPECT_EQ(DataManager::Energy().Value(), 51);
}

TEST_F(EnergyTest, GoesOnWhenAllSharedWaitsEnd) {
    Begin(50, 0);
    // Energy must not hang on the shared waits, or ending them would stop its growth for good.
    CoroutineRunner::instance().AllCoroutiesStop();
    Play(125);
    EXPECT_EQ(DataManager::Energy().Value(), 51);
}

// --- Timed waits ---

TEST_F(CoreTest, FinishingAtOnceCostsMoreTheLongerItTakes) {
    const std::pair<double, int> kPrices[] = {{-94, 0},   {0, 0},     {1, 1},       {93, 1},
                                              {94, 2},    {600, 7},   {1800, 20},   {3599, 39},
                                              {3600, 39}, {3601, 40}, {14400, 117}, {86400, 636}};
    // A started gem is paid in full: one second costs 1, and one second past the hour raises 39 to
    // 40. Longer waits are cheaper by the hour, as four hours cost 117 rather than 156. A time
    // already over costs nothing.
    for (const auto& [seconds, gems] : kPrices)
        EXPECT_EQ(ExtensionClass::GetGemsCount(TimeSpan::Seconds(seconds)), gems) << seconds;
}

TEST_F(CoreTest, AnEndTimeIsMetALittleLateButNeverEarly) {
    struct {
        double ahead, from, to;
    } const kCases[] = {{0.5, 1.9, 2.2}, {5, 5.9, 6.3}};
    for (auto& one : kCases) {
        // 5 seconds ahead ends after about 6, and half a second after about 2, which fits rounding
        // up to whole seconds and adding one.
        CoroutineRunner::instance().WaitAndInvoke(TimeManager::Now() + TimeSpan::Seconds(one.ahead),
                                                  {listener.Get(), &Listener::OnDone});
        Play(float(one.from));
        EXPECT_EQ(listener->Told(), "") << one.ahead;
        Play(float(one.to - one.from));
        EXPECT_EQ(listener->Told(), "done ") << one.ahead;
    }
    CoroutineRunner::instance().WaitAndInvoke(TimeManager::Now(), {listener.Get(), &Listener::OnDone});
    EXPECT_EQ(listener->Told(), "done ");  // a time that has passed, at once
}

TEST_F(CoreTest, ACountdownGoesOnWhileTheGameIsClosedAndIsNotLengthenedByTheClock) {
    Countdown wait;
    EXPECT_TRUE(wait.IsOver());
    wait.Begin(30);
    // The saved text is that of the end time alone, which is enough to take the wait up again.
    EXPECT_EQ(ToText(wait), ToText(wait.End()));
    Clock::MoveWallClock(TimeSpan::Hours(-1));
    EXPECT_NEAR(wait.Left().TotalSeconds(), 30, 0.1);

    // Takes the wait through its saved text and a restart, as a real game would, and gives the
    // seconds left.
    const auto leftAfter = [&](TimeSpan away) {
        const std::string saved = ToText(wait);
        StartAgain(away);
        EXPECT_TRUE(FromText(saved, wait));
        return wait.Left().TotalSeconds();
    };
    EXPECT_NEAR(leftAfter(TimeSpan::Seconds(10)), 20, 0.5);
    EXPECT_NEAR(leftAfter(TimeSpan::Hours(-1)), 20, 0.5);
    Clock::MoveWallClock(TimeSpan::Hours(-1));
    EXPECT_NEAR(leftAfter(TimeSpan()), 20, 0.5);
    // An hour forward counts as passed, although the clock was set back before. The zero tolerance
    // demands exactly 0, never a negative rest.
    EXPECT_NEAR(leftAfter(TimeSpan::Hours(1)), 0, 0);

    // A device that wakes without its battery thinks it is 1970, until somebody sets it right.
    for (int times = 0; times < 3; ++times) {
        wait.Begin(30);
        EXPECT_NEAR(leftAfter(TimeSpan::Days(-20'000)), 30, 0.5);
        EXPECT_NEAR(leftAfter(TimeSpan::Days(20'000)), 30, 0.5);
    }
    wait.Begin(30);
    EXPECT_NEAR(leftAfter(TimeSpan::Days(-20'000)), 30, 0.5);
    EXPECT_NEAR(leftAfter(TimeSpan::Days(20'001)), 0, 0);  // a day passed while the battery was empty
}

TEST_F(CoreTest, AClockThatIsSetRightEndsNoWait) {
    struct {
        const char* clock;
        std::vector<double> goesOnBy;  // days
        // The days that the wait should count. Steps back count as nothing, and plain steps
        // forward count in full, even after a step back. A long jump that undoes a long step back
        // counts only for what goes beyond it: -20'000 and 20'002 give 2.
        double passed;
    } const kCases[] = {
        {"begins anew in 1970, and the battery was empty for two days", {-20'000, 20'002}, 2},
        {"the same after the hour that autumn brings", {-0.04, -20'000, 20'000.5}, 0.5},
        {"begins anew in March, when the device's system was made", {-90, 0.1, 90}, 0.1},
        {"the same for two days, which was noticed after three more", {-90, 3, 92}, 5},
        {"comes from 1970 to March by itself", {-20'000, 19'910, 90}, 0},
        {"is set to 6 January in place of 1 June", {-90, -56, 146}, 0},
        {"is set right before it knows where it is", {-90, 89.9, 0.1}, 0.1},
        {"was a year ahead before, and the battery was empty for two days", {365, -365, 1, -20'000, 20'002}, 368},
        {"was a year ahead before, and comes from 1970 to March by itself", {365, -365, 1, -20'000, 19'910, 90}, 366},
        {"was a year ahead before, and begins anew in March", {365, -365, 1, -90, 90}, 366},
        {"was two days ahead before, and nobody played for a day", {2, -2, 1}, 3},
        {"was a month ahead before; when it gets there again nobody plays for five days", {30, -30, 8, 8, 8, 5, 5}, 64},
        {"travels, and nobody plays for a day", {-0.9, 1}, 1},
    };
    for (const bool isClosed : {true, false})
        for (const auto& one : kCases) {
            // The old scenes must go before the keys are deleted, or they could write again what
            // the last case knew of the clock. The fixed day then makes the labels true: 146 days
            // earlier is 6 January.
            Scenes::UnloadAll();
            Prefs::DeleteAllLocalSaveKey();
            Clock::UseFakeWallClock({2026, 6, 1, 12, 0, 0});
            StartAgain({});
            Countdown wait;
            // Longer than the 368 days of the longest case, so the wait never ends and what has
            // passed can still be measured.
            wait.Begin(TimeSpan::Days(400).TotalSeconds());
            for (const double days : one.goesOnBy) {
                const TimeSpan by = TimeSpan::Seconds(days * 24 * 60 * 60);
                if (isClosed) StartAgain(by);
                if (!isClosed) Clock::MoveWallClock(by);
                // Lets the game notice this jump before the next one. Without a frame between
                // them, two moves of the running clock would look like a single one.
                Frame(0.05f);
            }
            EXPECT_NEAR((TimeSpan::Days(400) - wait.Left()).TotalSeconds() / (24 * 60 * 60), one.passed, 0.01)
                << one.clock << (isClosed ? " while the game is closed" : "");
        }
}

}  // namespace
