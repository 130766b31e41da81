/*
 * Starts the tests, the recorded cases, random games or one of the diaries, as the first word of
 * the command line says. Cases become GoogleTest tests while the program runs, through Register,
 * and then run side by side with the others. The diaries and the shortening don't go through
 * GoogleTest and return from main early. Whatever the way, the exit code is zero only if nothing
 * failed.
 */
#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <random>

#include "tests/diary/Timetables.h"
#include "tests/runner/Case.h"
#include "tests/runner/SideBySide.h"

namespace {

namespace files = std::filesystem;

class CaseTest : public testing::Test {
public:
    explicit CaseTest(Case played) : played(std::move(played)) {}

private:
    void TestBody() override {
        if (played.Play() > 0) FAIL() << "What differs stands above.";
    }
    Case played;
};

void Register(const Case& one) {
    // The factory holds a copy of the case, because the one passed in may belong to a list that is
    // gone when the tests run. GoogleTest deletes the test that it gets.
    testing::RegisterTest("Cases", one.Name().c_str(), nullptr, nullptr, __FILE__, __LINE__,
                          [one]() -> testing::Test* { return new CaseTest(one); });
}

void RegisterCases(const std::vector<std::string>& files) {
    for (const std::string& file : files)
        for (const Case& one : Case::In(file)) Register(one);
}

// Linux links this path to the running program, so the folder is found wherever it was started
// from.
files::path BuildFolder() { return files::read_symlink("/proc/self/exe").parent_path(); }

std::vector<std::string> AllCases() {
    std::vector<std::string> found;
    // The paths are relative to the current folder, so main reads the cases before it moves to
    // another one.
    for (const auto& entry : files::recursive_directory_iterator(BuildFolder() / "cases"))
        if (entry.path().extension() == ".json") found.push_back(files::relative(entry.path()));
    // A directory is listed in no certain order; sorted, the cases are registered alike each time.
    std::ranges::sort(found);
    return found;
}

// Some games at once share the time. Without a seed, each run is another one.
void RegisterRandomPlay(const std::vector<std::string>& minutesAndSeed) {
    const double minutes = minutesAndSeed.empty() ? 1 : std::atof(minutesAndSeed[0].c_str());
    if (minutesAndSeed.size() > 1) return Register(Case::AtRandom(minutes, std::stoull(minutesAndSeed[1])));
    // 2.5 minutes make two games of 1.25 each, 20 make eight of 2.5, and half a minute is still
    // one game. With a seed there is a single game that gets all the time.
    const int games = std::clamp(int(minutes), 1, 8);
    std::random_device chance;
    for (int i = 0; i < games; ++i) Register(Case::AtRandom(minutes / games, chance() % 1'000'000));
}

constexpr const char* kHelp = R"(
./test runs all tests and cases, or what its first word says:
  [--case] FILE...                     only the cases of these files
  --play-at-random [MINUTES [SEED]]    plays by chance
  --diary [DAYS [SEED [SIZE]]]         somebody plays for a week, and tells how it was; with a size also in pictures.
                                       After that who it is: Coins, Films, Casual, Keen or Traveller
  --isle-diary [SEED [Keen [WEEKS]]]   the same for the four days of a live event, coming four times a day or
                                       every two hours; so many weeks later
  --snoring-diary [SEED [Hoarder]]     the same for three weeks on the Snoring Island, coming twice a day; perhaps
                                       it is one who keeps all he can
  --shorten FILE...                    leaves out of a case whatever its fault doesn't need
  --sanitized ...                      before any of these: watched by sanitizers)";

}  // namespace

int main(int argc, char** argv) {
    // This takes GoogleTest's own flags out of the arguments, so it has to come before they are
    // copied.
    testing::InitGoogleTest(&argc, argv);
    setenv("LANG", "en", 1), unsetenv("LANGUAGE");  // whatever this machine speaks
    setenv("SERVER", "", 0);                        // and whatever server its players have, unless one is named
    std::vector<std::string> asked(argv + 1, argv + argc);
    std::string word = asked.empty() ? "" : asked.front();
    if (!word.empty()) testing::GTEST_FLAG(filter) = "Cases.*";
    if (word.starts_with('-'))
        asked.erase(asked.begin());
    else if (!word.empty())
        word = "--case";
    if (word == "--diary") {
        engine::SetLogFilter(engine::LogFilter::ErrorsOnly);
        Case::ReadAhead();
        std::string who;
        // The name is taken off the end before the list is filled up, or it would be read as a
        // number. "--diary 3 Keen" gives three days, seed 0, no size and Keen.
        if (!asked.empty() && std::isalpha(asked.back()[0])) who = asked.back(), asked.pop_back();
        asked.resize(3);
        const int days = asked[0].empty() ? 7 : std::stoi(asked[0]);
        return Diary(days, std::atoi(asked[1].c_str()), asked[2], who).Play() > 0;
    }
    if (word == "--isle-diary") {
        engine::SetLogFilter(engine::LogFilter::ErrorsOnly);
        asked.resize(3);
        return IsleDiary(asked[1] == "Keen", std::atoi(asked[0].c_str()), std::atoi(asked[2].c_str())).Play() > 0;
    }
    if (word == "--snoring-diary") {
        engine::SetLogFilter(engine::LogFilter::ErrorsOnly);
        Case::ReadAhead();
        asked.resize(2);
        return SnoringDiary(std::atoi(asked[0].c_str()), asked[1]).Play() > 0;
    }
    // This stops at the first file that can't be shortened and leaves those after it alone.
    if (word == "--shorten" && !asked.empty()) return !std::ranges::all_of(asked, &Case::Shorten);
    if (word == "--play-at-random") {
        RegisterRandomPlay(asked);
    } else if (word == "--case" && !asked.empty()) {
        RegisterCases(asked);
    } else if (word.empty()) {
        RegisterCases(AllCases());
        files::current_path(BuildFolder());  // where nobody minds their pictures
    } else {
        std::puts(kHelp);  // below that of GoogleTest, if that was asked for
        // An unknown word ends here with 1, and so does "--case" or "--shorten" without a file.
        return word != "--help";
    }

    // Whoever lists the tests or splits them into shards expects GoogleTest's usual run in this
    // one process.
    if (GTEST_FLAG_GET(list_tests) || std::getenv("GTEST_TOTAL_SHARDS")) return RUN_ALL_TESTS();
    Case::ReadAhead();
    return RunSideBySide() > 0;
}
