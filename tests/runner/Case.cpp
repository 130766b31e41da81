#include "tests/runner/Case.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cctype>
#include <cstdio>
#include <fstream>

#include "engine/app/SlowFrames.h"
#include "engine/data/DidYouMean.h"
#include "engine/objects/Blueprint.h"
#include "outside/local/Database.h"
#include "outside/local/Serve.h"
#include "outside/server/Server.h"
#include "tests/runner/AtRandom.h"
#include "tests/runner/Processes.h"
#include "tests/runner/Words.h"

using namespace engine;

// How far a case has come. The game may end and start again on the way, each time in a process of its own.
struct Case::Course {
    int lives = 0;
    size_t step = 0;  // the next one
    DateTime now{2026, 6, 1, 12};
    DateTime opens;     // when the next life begins, at the earliest
    double played = 0;  // seconds, in earlier lives
    int differences = 0;
    char first[200] = "";  // difference
    int errors = 0;        // error lines in the log
    bool isOver = false;
    char device[32] = "phone";  // the one that is played on
};

namespace {

Case::Course* told = nullptr;  // of the case that is played
bool isForgiving = false;      // a step that isn't possible is left out
int errorsBefore = 0;          // this life of the game

// A game that hangs is broken, too: the start and each step may work for so many seconds.
constexpr int kLongestStep = 300;

// What a case says of itself; all else are words.
constexpr std::string_view kOwnWords[] = {"name",   "scene",    "size",    "steps", "at random", "forgiving", "expect",
                                          "errors", "tutorial", "opening", "seed",  "date",      "speaks",    "plan"};

// What takes place on certain days, by the names of the records. In a case none of it does, unless the case's "plan"
// names some, or is `true` for all; "destinations" brings the live event.
constexpr const char* kPlanned[] = {"ActiveEvent", "PassiveEvent", "LeaderBoardEvent", "SeasonalEvent",
                                    "BoosterEventNewConfig"};

void Say(const std::string& difference) {
    if (told->differences++ == 0) std::snprintf(told->first, sizeof told->first, "%s", difference.c_str());
    std::printf("  %s\n", difference.c_str());
    std::fflush(stdout);
}

bool Knows(const Words::Table& table, const std::string& word) {
    return std::ranges::any_of(table, [&](const auto& entry) { return entry.first == word; });
}

void Do(const Words::Table& table, const std::string& word, const Json& with) {
    const auto known = std::ranges::find_if(table, [&](const auto& entry) { return entry.first == word; });
    if (known == table.end()) {
        std::vector<std::string> words;
        for (const auto& entry : table) words.push_back(entry.first);
        return Say(Text(with.Place(), ": nobody knows the word \"", word, "\"", DidYouMean(word, words)));
    }
    try {
        known->second(with);
    } catch (const std::exception& error) {
        if (isForgiving) return;
        Say(Text(with.Place(), ": \"", word, "\" ended early: ", error.what()));
        std::printf("    one can read %s\n    and tap the buttons %s\n", player::TextsInSight().Write().c_str(),
                    player::ButtonsInSight().Write().c_str());
    }
}

void Check(const Json& expected) {
    for (const auto& [word, with] : expected.AsMap()) Do(AllWords().expectations, word, with);
}

// What went wrong, without the numbers and places of this time.
std::string KindOf(const std::string& difference) {
    std::string kind;
    for (char letter : difference.substr(0, difference.find(" should be ")))
        if (!std::isdigit(static_cast<unsigned char>(letter))) kind += letter;
    return kind;
}

}  // namespace

void Complain(const std::string& what) { Say(what); }

void Differs(const std::string& what, const Json& expected, const Json& found) {
    const std::string place = expected.Place();
    Say(Text(place, place.empty() ? "" : ": ", what, " should be ", expected.Write(), " but is ", found.Write()));
}

void Case::ReadAhead() {
    for (const char* scene : {"scenes/Intro", "scenes/GamePlay", "scenes/cases/Intro", "scenes/cases/Row12"})
        Blueprint::Of(scene);
}

std::vector<Case> Case::In(const std::string& file) {
    const auto text = ReadFile(file);
    std::string mistake;
    const Json json = Json::Parse(text.value_or(""), &mistake, file);
    if (!text || std::filesystem::is_directory(file)) mistake = "there is no such file";
    if (!mistake.empty() || !json.IsList()) return {Case(file, json, mistake)};

    std::vector<Case> cases;
    for (const Json& one : json.AsList()) cases.push_back(Case(file, one, {}));
    return cases;
}

std::string Case::Name() const { return json["name"].IsText() ? json["name"].Text() : file; }

// A case on a board of its own has prices, caps and levels of its own, too: those of the island may change.
std::string Case::Scene() const {
    if (json["scene"].IsText()) return json["scene"].Text();
    return json["board"].IsNull() ? StartOptions().scene : "cases/Intro";
}

int Case::Play() const {
    const Shared<Course> course;
    Play(*course);
    return course->differences;
}

void Case::Play(Course& course) const {
    const TemporaryFolder folder;
    told = &course;
    if (json["date"].IsText()) DateTime::FromText(json["date"].Text(), course.now);
    if (!mistake.empty()) return Say(Text(file, ": ", mistake));

    while (!course.isOver && course.differences == 0) {
        std::fflush(nullptr);
        const pid_t life = fork();
        if (life == 0) Live(course, folder.path);
        int ending = 0;
        waitpid(life, &ending, 0);
        if (ending != 0) Say(Text(file, ": the game broke down in step ", course.step));
        ++course.lives;
    }
    if (course.isOver && course.errors != json["errors"].Int())
        Say(Text(file, ": ", course.errors, " errors were logged, expected ", json["errors"].Int()));
    if (course.differences > 0 && !json["at random"].IsNull()) Keep(folder.path);
}

// One run of the game: up to the step that ends it, or to the end of the case.
void Case::Live(Course& course, const std::string& folder) const {
    EndAfterWork(kLongestStep);
    errorsBefore = ErrorsLogged();
    if (SlowFrames::areWatched) {  // what a graphics card does doesn't count
        setenv("GALLIUM_NOOP", "1", 1);
        setenv("GALLIUM_THREAD", "0", 1);  // with threads, the card's stand-in breaks down
    }
    if (json["speaks"].IsText()) setenv("LANG", json["speaks"].Text().c_str(), 1);
    Clock::UseFakeWallClock(course.now);
    Random::Seed(uint64_t(course.lives + 1000 * json["seed"].Int()));
    isForgiving = json["forgiving"].Bool() || !json["at random"].IsNull();
    // Each device has data of its own; what is outside of them is the same for all.
    const std::string device = folder + "/" + course.device;
    std::filesystem::create_directories(device);
    Settings::SetFolder(device);
    outside::Database::SetFolder(folder + "/outside");
    ChangeContent();
    if (course.lives == 0) Prepare();

    StartOptions options;
    options.scene = Scene();
    options.dataFolder = device;
    options.size = {json["size"][0].Int(1920), json["size"][1].Int(1080)};
    options.isVisible = false;
    if (!App::Start(options)) std::_Exit(1);
    App::FinishLoading();
    player::Play(0.1f);
    const auto& ready = AllWords().ready;
    for (int tries = 0; tries < 100 && !std::ranges::all_of(ready, [](auto isReady) { return isReady(); }); ++tries)
        player::Play(0.1f);

    const std::string ending = PlaySteps(course, folder);
    if (ending.empty()) Check(json["expect"]);
    if (ending.empty() && !Touches::IsAnyHeld()) player::Rest();
    if (ending != "kill") App::End(), outside::Server::Finish();
    course.played += Clock::GameTime();
    course.now = std::max(Clock::Now(), course.opens);
    course.errors += ErrorsLogged() - errorsBefore;
    course.isOver = ending.empty();
    std::fflush(nullptr);
    _exit(0);
}

void Case::ChangeContent() const {
    for (const auto& [word, with] : json.AsMap())
        if (Knows(AllWords().content, word)) Do(AllWords().content, word, with);
}

void Case::Prepare() const {
    const bool isAllPlanned = json["plan"].Bool();
    std::vector<std::string> planned, unplanned;
    if (!isAllPlanned) FromJson(json["plan"], planned);
    if (!json["destinations"].IsNull()) planned.push_back("ActiveEvent");
    for (const char* name : kPlanned)
        if (!isAllPlanned && !Contains(planned, name)) unplanned.push_back(name);
    outside::GiveOrders(Json::Map{{"unplanned", ToJson(unplanned)}});
    if (!json["tutorial"].Bool())
        for (auto endLessons : AllWords().taught) endLessons();
    if (!json["opening"].Bool()) Settings::SetInt("CutScenePlayed", 1);
    for (const auto& [word, with] : json.AsMap())
        if (!std::ranges::count(kOwnWords, word) && !Knows(AllWords().content, word)) Do(AllWords().before, word, with);
    Settings::Flush();
}

// Plays up to a "restart", a "kill" or another "device", and returns that word; none at the end of the case.
std::string Case::PlaySteps(Course& course, const std::string& folder) const {
    for (Json step; !(step = NextStep(course, folder)).IsNull();) {
        ++course.step;
        EndAfterWork(kLongestStep);
        for (const auto& [word, with] : step.AsMap()) {
            if (word == "restart" || word == "kill" || word == "device") {
                if (word == "device")
                    std::snprintf(course.device, sizeof course.device, "%s", with.Text().c_str());
                else if (with.IsText())
                    course.opens = Next(with.Text());
                return player::Play(0.01f), word;
            }
            if (word == "expect")
                Check(with);
            else
                Do(AllWords().steps, word, with);
        }
    }
    return {};
}

// --- At random ---

namespace {

std::string StepsIn(const std::string& folder) { return folder + "/steps"; }

}  // namespace

Case Case::AtRandom(double minutes, uint64_t seed) {
    Json json;
    json["name"] = Text("seed ", seed);
    json["at random"] = Json::List{minutes, int64_t(seed)};
    if (seed % 3 == 0) json["tutorial"] = true;
    if (seed % 3 == 1) {  // old enough for all events, and about to meet some
        // Hours after Monday, 17:58: then stars, races, seasons and boosters change.
        constexpr int kEves[] = {0, 72, 84, 126};
        json["saved"] = Step("Level", 12);
        json["plan"] = true;
        const auto week = TimeSpan::Days(int(7 * (seed / 12 % 24)));
        json["date"] =
            (DateTime(2026, 6, 1, 17, 58) + week + TimeSpan::Hours(kEves[seed / 3 % std::size(kEves)])).ToText();
    }
    if (seed % 6 == 5) {  // on the Snoring Island, where some homes are open
        json["saved"] =
            Json::Map{{"LastLoadedSceneName", "MetaGamePlayScene"}, {"Level", 19}, {"MetaLevel", int(seed / 6 % 18)}};
    }
    return Case(Text("seed ", seed), json, {});
}

// Null when the case is over. A step that chance brings is written down before it is done.
Json Case::NextStep(const Course& course, const std::string& folder) const {
    const Json::List& steps = json["steps"].AsList();
    if (course.step < steps.size()) return steps[course.step];
    const double left = json["at random"][0].Number() * 60 - course.played - Clock::GameTime();
    if (left <= 0 || course.differences > 0 || ErrorsLogged() > errorsBefore) return {};
    const auto who = json["tutorial"].Bool() ? at_random::Who::Newcomer : at_random::Who::Islander;
    const auto seed = uint64_t(json["at random"][1].Whole());
    const Json step = at_random::NextStep(who, seed, int(course.step - steps.size()));
    std::ofstream(StepsIn(folder), std::ios::app) << step.Write() << "\n";
    return step;
}

Case Case::With(Json::List steps) const {
    Json changed(Json::Map{});
    for (const auto& [word, with] : json.AsMap())
        if (word != "at random" && word != "steps") changed[word] = with;
    changed["forgiving"] = true;
    changed["steps"] = std::move(steps);
    return Case(file, changed, {});
}

// Writes what was played as a case, and says how it ended.
void Case::Keep(const std::string& folder) const {
    Json::List steps = json["steps"].AsList();
    std::ifstream lines(StepsIn(folder));
    for (std::string line; std::getline(lines, line);) steps.push_back(Json::Parse(line));

    constexpr size_t kTold = 12;
    std::printf("  the last of %zu steps:\n", steps.size());
    for (size_t i = steps.size() > kTold ? steps.size() - kTold : 0; i < steps.size(); ++i)
        std::printf("    %s\n", steps[i].Write().c_str());

    const std::string name = Text("random-", json["at random"][1].Whole(), ".json");
    With(std::move(steps)).Write(name);
    std::printf("  Play it again with ./test --case %s, make it shorter with ./test --shorten %s\n", name.c_str(),
                name.c_str());
}

void Case::Write(const std::string& name) const {
    std::ofstream out(name);
    out << "{";
    for (const auto& [word, with] : json.AsMap())
        if (word != "steps") out << " " << Json(word).Write() << ": " << with.Write() << ",";
    out << "\n  \"steps\": [\n";
    for (const Json& step : json["steps"].AsList()) out << "    " << step.Write() << ",\n";
    out << "  ] }\n";
}

// --- Shorter ---

// What is left takes the place of the file: nothing else may stand there.
bool Case::Shorten(const std::string& file) {
    const std::vector<Case> cases = In(file);
    const std::string wrong =
        cases.size() == 1 ? cases[0].mistake : "only a case that is alone in its file gets shorter";
    if (!wrong.empty()) return std::printf("%s: %s\n", file.c_str(), wrong.c_str()), false;
    cases[0].LeaveOutSteps();
    return true;
}

void Case::LeaveOutSteps() const {
    const auto ending = [](const Case& tried) {
        const Shared<Course> course;
        const Silence silence;
        tried.Play(*course);
        return KindOf(course->first);
    };
    const std::string fault = ending(*this);
    if (fault.empty()) return void(std::printf("%s: nothing differs\n", file.c_str()));

    // Most faults need only what was done last.
    Json::List steps = json["steps"].AsList();
    for (size_t count = 2; count < steps.size(); count *= 2)
        if (const Json::List last(steps.end() - long(count), steps.end()); ending(With(last)) == fault) steps = last;

    for (size_t part = std::max(steps.size() / 2, size_t(1));; part = std::max(part / 2, size_t(1))) {
        const size_t before = steps.size();
        for (size_t end = steps.size(); end > 0; end = std::min(end - std::min(part, end), steps.size())) {
            Json::List fewer = steps;
            fewer.erase(fewer.begin() + long(end - std::min(part, end)), fewer.begin() + long(end));
            if (ending(With(fewer)) == fault) steps = fewer;
        }
        std::printf("%zu steps\n", steps.size());
        std::fflush(stdout);
        With(steps).Write(file);
        if (part == 1 && steps.size() == before) return;
    }
}
