/*
 * Saves settings, starts again on the same folder and checks what comes back, also after damage,
 * trouble with the disk, a fork or a kill. Settings is one store for the whole process: SetFolder
 * makes it begin anew, so naming the same folder again stands for a restart, and Flush puts the
 * file on the disk before a test looks at it or harms it. Forked processes play the second game
 * and the games that are killed; these keep a diary that the test reads afterwards to measure what
 * was lost.
 */
#include <signal.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <thread>

#include "tests/engine/TestParts.h"
#include "tests/runner/Processes.h"

using namespace engine;
namespace files = std::filesystem;

namespace {

// The stream is closed at the end of the statement, so the file is complete on return. What it
// held before is replaced.
void WriteWhole(const files::path& path, const std::string& text) { std::ofstream(path, std::ios::binary) << text; }

}  // namespace

// A folder of its own for each test.
class StoreTest : public EngineTest {
protected:
    StoreTest() { StartAgain(); }
    // Runs before the members are destroyed, so the store has left the temporary folder when that
    // is removed.
    ~StoreTest() override { Settings::SetFolder(""); }

    void StartAgain() { Settings::SetFolder(folder); }

    // Whether a second game may not use the folder now.
    static bool IsRefusedToAnother() {
        const pid_t second = fork();
        // Open returns an empty text on success, so the child ends with 1 if it got the folder and
        // with 0 if it was refused. _exit skips the destructors, which would tidy up what belongs
        // to the parent.
        if (second == 0) _exit(Settings::Open().empty());
        int ending = 0;
        waitpid(second, &ending, 0);
        return ending == 0;
    }

    const TemporaryFolder temporary;
    const files::path& folder = temporary.path;
};

TEST_F(StoreTest, RemembersOneValueForEachKey) {
    // The length is given because a zero byte within would end the text early. The 15 bytes
    // include the closing zero.
    const std::string anything("a=1\nwhole 0\0\"\xff", 15);
    // The smallest int, written as a difference because 2147483648 doesn't fit into one.
    Settings::SetInt("coins", -2147483647 - 1);
    Settings::SetFloat("zoom", 0.1f);
    Settings::SetText(anything, anything);
    Settings::SetText("record", {std::make_shared<std::string>("{"), std::make_shared<std::string>("}")});
    Settings::SetText("changed", "text");
    Settings::SetInt("changed", 5);
    Settings::SetInt("gone", 1);
    Settings::Delete("gone");

    for (const char* moment : {"at once", "after a start"}) {
        SCOPED_TRACE(moment);
        EXPECT_EQ(Settings::GetInt("coins"), -2147483647 - 1);
        EXPECT_EQ(Settings::GetFloat("zoom"), 0.1f);
        EXPECT_EQ(Settings::GetText(anything), anything);
        EXPECT_EQ(Settings::GetText("record"), "{}");
        EXPECT_EQ(Settings::GetInt("changed"), 5);
        EXPECT_EQ(Settings::GetText("changed", "another kind"), "another kind");
        EXPECT_FALSE(Settings::Has("gone"));
        EXPECT_EQ(Settings::GetInt("gone", 7), 7);
        // Nothing was flushed before this, so starting again must itself save what is still
        // waiting.
        StartAgain();
    }
    Settings::DeleteAll();
    StartAgain();
    EXPECT_FALSE(Settings::Has("coins"));
}

TEST_F(StoreTest, SetsADamagedFileAsideAndUsesTheOneBefore) {
    const struct {
        const char* name;
        void (*damage)(std::string& text);
    } cases[] = {
        {"half-written", [](std::string& text) { text.resize(text.size() / 2); }},
        {"empty", [](std::string& text) { text.clear(); }},
        {"one letter changed", [](std::string& text) { text[text.find('2')] = '3'; }},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.name);
        Settings::DeleteAll();
        Settings::SetInt("level", 1);
        Settings::Flush();
        Settings::SetInt("level", 2);
        // The second flush makes the file with level 1 the one before, which is what the damaged
        // start has to fall back on.
        Settings::Flush();
        std::string text = ReadFile(folder / "settings").value();
        one.damage(text);
        WriteWhole(folder / "settings", text);

        const int errors = NewErrors();
        StartAgain();
        EXPECT_EQ(Settings::GetInt("level"), 1);
        EXPECT_EQ(NewErrors(), errors + 1);
        // The cases are numbered 1 to 3, so each damaged file is kept under a name of its own,
        // exactly as it was found.
        EXPECT_EQ(ReadFile(folder / Text("settings.damaged", 1 + (&one - cases))), text);
    }
    // The start above must have left the file before in place, or nothing would be left to fall
    // back on now.
    WriteWhole(folder / "settings", "damaged again, before anything was saved");
    StartAgain();
    EXPECT_EQ(Settings::GetInt("level"), 1);
}

TEST_F(StoreTest, GoesBackWhenTheMainRecordCantBeRead) {
    for (const char* record : {"whole", "broken"}) {
        Settings::SetText("record", record);
        Settings::Flush();
    }
    StartAgain();
    EXPECT_TRUE(Settings::UseFileBefore());
    EXPECT_EQ(Settings::GetText("record"), "whole");
    // There is one step back and no more; a second try changes nothing.
    EXPECT_FALSE(Settings::UseFileBefore());
    EXPECT_EQ(Settings::GetText("record"), "whole");
}

TEST_F(StoreTest, OneFolderIsForOneGame) {
    EXPECT_EQ(Settings::Open(), "");
    Settings::SetInt("coins", 1);
    Settings::Flush();
    EXPECT_TRUE(IsRefusedToAnother());
    // Opening only to look gives up the claim on the folder, and with it the right to save, as the
    // 2 below shows.
    EXPECT_EQ(Settings::OpenToLook(), "");
    EXPECT_EQ(Settings::GetInt("coins"), 1);
    EXPECT_FALSE(IsRefusedToAnother()) << "who only looks is in nobody's way";
    Settings::SetInt("coins", 2);
    Settings::Flush();
    StartAgain();
    EXPECT_EQ(Settings::GetInt("coins"), 1) << "and changes nothing";
}

TEST_F(StoreTest, AHomeThatCantBeWrittenIsNamedAndNothingIsSavedElsewhere) {
    setenv("XDG_DATA_HOME", "/dev/null", 1);  // which no administrator can write into
    Settings::SetFolder("");
    EXPECT_NE(Settings::Open().find("Nothing can be saved in /dev/null/merge-game: Not a directory"),
              std::string::npos);
    unsetenv("XDG_DATA_HOME");
}

// A file that can't be read, for lack of rights or because of the disk, needn't be damaged: the game doesn't start.
TEST_F(StoreTest, AFileThatCantBeReadIsLeftAlone) {
    for (const char* name : {"settings", "settings.before"}) {
        StartAgain();
        WriteWhole(folder / "settings", "damaged");
        files::remove(folder / name);
        files::create_directory(folder / name);  // there, and unreadable even for an administrator
        EXPECT_NE(Settings::Open().find("Is a directory"), std::string::npos) << name;
        // Nothing was set aside, not even in the second round, where the settings really are
        // damaged but the file before can't be read.
        EXPECT_FALSE(files::exists(folder / "settings.damaged1"));
        files::remove(folder / name);
        // Opening a pipe that has no writer would wait for ever, so its kind has to be noticed
        // first.
        mkfifo((folder / name).c_str(), 0600);  // nobody will ever write into it
        EXPECT_NE(Settings::Open().find("Not a file"), std::string::npos) << name;
        files::remove(folder / name);
    }
    WriteWhole(folder / "settings", "damaged");
    EXPECT_EQ(Settings::Open(), "");
    // Now both files are damaged or absent, so the game starts empty and says so until a value is
    // set.
    EXPECT_TRUE(Settings::WereLost());
    Settings::SetInt("coins", 1);
    EXPECT_FALSE(Settings::WereLost());
}

TEST_F(StoreTest, TellsOfTroubleOnceAndKeepsTrying) {
    struct Player : Referable {
        int told = 0;
        void Tell() { ++told; }
    } player;
    Settings::OnTrouble.Add({&player, &Player::Tell});
    EXPECT_FALSE(Settings::Has("coins"));  // the game has begun
    // This removes a folder only when it is empty, so nothing may have been written into it up to
    // here.
    files::remove(folder);
    WriteWhole(folder, "a file stands where the folder should be");

    for (int coins : {1, 2}) {
        Settings::SetInt("coins", coins);
        Settings::Flush();
        Frame();
    }
    // Both flushes failed, but player and log are told once. The values live on in memory.
    EXPECT_EQ(player.told, 1);
    EXPECT_EQ(NewErrors(), 1);
    EXPECT_EQ(Settings::GetInt("coins"), 2);

    files::remove(folder);
    // No value was set since the failure, so the unsaved ones must still be waiting, and the
    // folder has to be made again.
    Settings::Flush();
    StartAgain();
    EXPECT_EQ(Settings::GetInt("coins"), 2);
}

TEST_F(StoreTest, AForkedGameHasSettingsOfItsOwn) {
    Settings::SetInt("coins", 1);
    const pid_t child = fork();
    if (child == 0) {
        Settings::SetFolder(folder / "child");
        // The new folder holds no coins, so this is 0 + 5. A 6 would mean that the parent's value
        // had come along.
        Settings::SetInt("coins", Settings::GetInt("coins") + 5);
        Settings::Flush();
        _exit(0);
    }
    waitpid(child, nullptr, 0);
    Settings::SetInt("coins", 2);
    StartAgain();
    EXPECT_EQ(Settings::GetInt("coins"), 2);
    Settings::SetFolder(folder / "child");
    EXPECT_EQ(Settings::GetInt("coins"), 5);
}

TEST_F(StoreTest, AFrameReachesTheDiskAsAWhole) {
    Settings::Hold();
    Settings::SetInt("wood", 1);
    // Time enough for a save to happen by itself, if the store weren't held. Half a frame on the
    // disk would be wood without houses.
    std::this_thread::sleep_for(std::chrono::milliseconds(600));
    EXPECT_FALSE(files::exists(folder / "settings"));
    Settings::SetInt("houses", 1);
    Settings::LetGo();
    Settings::Flush();
    StartAgain();
    EXPECT_EQ(Settings::GetInt("wood") + Settings::GetInt("houses"), 2);
}

namespace {

// Games that are killed at random moments, all at once, each with a folder and a diary that outlive it.
class Killed {
public:
    explicit Killed(files::path folder) : folder(std::move(folder)) {}

    void Live() {
        game = fork();
        if (game == 0) Play();
    }

    void Kill() {
        kill(game, SIGKILL);
        // Waits until the game is really gone, so that it neither holds the folder nor writes into
        // the diary when Lost looks.
        waitpid(game, nullptr, 0);
    }

    // How many seconds were lost: from the value with which the next start begins to the last one that was set.
    double Lost() {
        const int errors = ErrorsLogged();
        Settings::SetFolder(folder);
        const int value = Settings::GetInt("value"), last = diary->last;
        // Number and record are set one after the other, so a kill in between may leave them one
        // apart. The number ends at the space before the long rest of the record.
        EXPECT_LE(std::abs(std::atoi(Settings::GetText("record").c_str()) - value), 1);
        EXPECT_EQ(ErrorsLogged(), errors);
        return diary->setAt[last] - diary->setAt[value];
    }

private:
    struct Diary {
        // Written by one process and read by another, so the compiler may not keep these in a
        // register.
        volatile int last;
        volatile double setAt[100'000];
    };

    // Runs on only as fast as the game does: what a busy machine takes away from both isn't counted.
    static double Now() {
        constexpr double kLongestStep = 0.003;
        static double last = 0, passed = 0;
        const double now = std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
        if (last == 0) passed = last = now;
        // A step counts as 3 milliseconds at most: steps of 1, 2 and 40 milliseconds add up to 6.
        passed += std::min(now - std::exchange(last, now), kLongestStep);
        return passed;
    }

    [[noreturn]] void Play() {
        Settings::SetFolder(folder);
        diary->setAt[Settings::GetInt("value")] = Now();  // the player goes on from here
        // Makes each record 300,000 letters long, so that saving takes a while and a kill can fall
        // into it.
        const TextPiece large = std::make_shared<std::string>(300'000, 'x');
        // Goes on from the diary, not from the saved value, so a number that was lost isn't used
        // twice and its time isn't overwritten.
        for (int value = diary->last + 1;; ++value) {
            diary->setAt[value] = Now();
            // The time is noted first, so last points to an entry that is filled in, and the value
            // is set after both, so what is saved is never ahead of the diary.
            diary->last = value;
            Settings::SetInt("value", value);
            Settings::SetText("record", {std::make_shared<std::string>(Text(value, " ")), large});
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    }

    files::path folder;
    Shared<Diary> diary;
    pid_t game = 0;
};

}  // namespace

TEST_F(StoreTest, LosesAtMostTheLastSecondWhenKilled) {
    constexpr int kGames = 8, kLives = 4;
    std::vector<std::unique_ptr<Killed>> games;
    for (int i = 0; i < kGames; ++i) games.push_back(std::make_unique<Killed>(folder / std::to_string(i)));

    double most = 0;
    for (int life = 0; life < kLives; ++life) {
        for (auto& game : games) game->Live();
        for (auto& game : games) {
            // Each wait is at most 0.2 seconds, so the first game dies early, while the eighth may
            // live for 1.6, longer than the second that may be lost.
            std::this_thread::sleep_for(std::chrono::duration<float>(Random::Range(0.f, 1.6f / kGames)));
            game->Kill();
        }
        // Looked at once all are dead, because Lost moves this process's own settings to the
        // folder of each game in turn.
        for (auto& game : games) most = std::max(most, game->Lost());
    }
    EXPECT_LE(most, 1);
    RecordProperty("SecondsLost", std::to_string(most));
}
