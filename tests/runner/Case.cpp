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
bool isForgiving = false;      // a step that has lost its sense does nothing
int errorsBefore = 0;          // this life of the game

// The seconds that the start and each step may take on a busy machine: a game that hangs is broken too.
constexpr unsigned kLongestStep = 300;

// What a case says of itself; all else are words.
constexpr std::string_view kOwnWords[] = {"name",   "scene",    "size",    "steps", "at random", "forgiving", "expect",
                                          "errors", "tutorial", "opening", "seed",  "date",      "speaks",    "plan"};

// What takes place on certain days, by the name of its record. In a case it doesn't unless that says so.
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
    if (!text) mistake = "there is no such file";
    if (!mistake.empty() || !json.IsList()) return {Case(file, json, mistake)};

    std::vector<Case> cases;
    for (const Json& one : json.AsList()) cases.push_back(Case(file, one, {}));
    return cases;
}

std::string Case::Name() const { return json["name"].IsText() ? json["name"].Text() : file; }

// What is played on a board of its own has prices, caps and levels of its own, too: those of the island may change.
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
    alarm(kLongestStep);
    errorsBefore = ErrorsLogged();
    if (SlowFrames::areWatched) {  // what a graphics card does doesn't count
        setenv("GALLIUM_NOOP", "1", 1);
        setenv("GALLIUM_THREAD", "0", 1);  // the stand-in for one breaks down on it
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
    if (ending != "kill") App::End();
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
    std::vector<std::string> planned, unplanned;
    FromJson(json["plan"], planned);
    if (!json["destinations"].IsNull()) planned.push_back("ActiveEvent");
    for (const char* name : kPlanned)
        if (!Contains(planned, name)) unplanned.push_back(name);
    outside::GiveOrders(Json::Map{{"unplanned", ToJson(unplanned)}});
    if (!json["tutorial"].Bool())
        for (auto endLessons : AllWords().taught) endLessons();
    if (!json["opening"].Bool()) Settings::SetInt("CutScenePlayed", 1);
    for (const auto& [word, with] : json.AsMap())
        if (!std::ranges::count(kOwnWords, word) && !Knows(AllWords().content, word)) Do(AllWords().before, word, with);
    Settings::Flush();
}

// Up to a "restart", a "kill" or another "device", which it returns.
std::string Case::PlaySteps(Course& course, const std::string& folder) const {
    for (Json step; !(step = NextStep(course, folder)).IsNull();) {
        ++course.step;
        alarm(kLongestStep);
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

namespace {

// When somebody comes each day, for how many minutes, and how he uses shops.
struct Life {
    std::string_view name;
    std::vector<const char*> visits;
    int minutes;
    const char* shops;
    bool travels = false;
};
const std::vector<const char*> kFourVisits{"08:00", "12:30", "17:30", "21:30"};
const Life kLives[] = {{"Coins", kFourVisits, 10, "Coins"},
                       {"Films", kFourVisits, 10, "Films"},
                       {"Casual", {"18:30"}, 8, "Coins"},
                       {"Keen", {"08:00", "10:30", "13:00", "15:30", "18:00", "20:30", "22:30"}, 13, "Coins"},
                       {"Traveller", kFourVisits, 10, "Coins", true},
                       {"", kFourVisits, 10, "None"}};

const Json::List kHome{"Island under the Clouds"}, kToSleepers{"Snoring Island", "Hiccup's Isle"},
    kToIsle{"Hiccup's Isle"};

// He is called away, and the phone ends the game. It goes on as it was in its last second.
Json::List KilledAfter(size_t seconds) {
    return {Step("witness", true), Step("begin to play", int(seconds)), Step("kill", true),
            Step("expect", Step("witnessed", true))};
}

// After what there is to do at home he sails to another island, if a boat goes: every other time for longer, but then
// not to the sleepers. Now and then he ends the game there.
Json::List WithJourney(size_t visit, Json::List atHome, const char* next) {
    const bool isShort = visit % 2 == 1;
    Json::List steps;
    if (visit > 1) steps.push_back(Step("sail", kHome));
    if (visit % 7 == 3) Append(steps, KilledAfter(20 + visit * 37 % 100));
    Append(steps, atHome);
    steps.push_back(Step("sail", isShort ? kToSleepers : kToIsle));
    if (visit % 5 == 0) Append(steps, KilledAfter(20 + visit * 53 % 100));
    steps.push_back(Step("visit", Json::List{isShort ? 5 : 10, next}));
    if (visit % 3 > 0) steps.push_back(Step("sail", kHome));
    return steps;
}

}  // namespace

Case Case::Diary(int days, int seed, const std::string& size, const std::string& who) {
    const auto life = std::ranges::find(kLives, who, &Life::name);
    if (life == std::end(kLives)) return Case("diary", {}, Text("nobody lives like \"", who, "\""));
    Json json = Json::Parse(R"({ "name": "diary", "opening": true, "tutorial": true })");
    json["date"] = Text("2026-06-01T", life->visits.front());
    json["seed"] = seed;
    json["plan"] = Json::List(std::begin(kPlanned), std::end(kPlanned));
    int width = 0, height = 0;
    if (std::sscanf(size.c_str(), "%dx%d", &width, &height) == 2) json["size"] = Json::List{width, height};
    Json::List steps;
    const auto& visits = life->visits;
    for (size_t visit = 1; visit <= size_t(days) * visits.size(); ++visit) {
        const char* next = visits[visit % visits.size()];
        if (width > 0) steps.push_back(Step("stations", "diary-" + size));
        const Json::List atHome{Step("shops", life->shops), Step("session", Json::List{life->minutes, next})};
        Append(steps, life->travels ? WithJourney(visit, atHome, next) : atHome);
        steps.push_back(Step("restart", next));
    }
    steps.push_back(Step("look back", who));
    json["steps"] = std::move(steps);
    return Case("diary", json, {});
}

// From the boat on Thursday to the next one, a week later.
Case Case::IsleDiary(bool isKeen, int seed) {
    Json json = Json::Parse(
        R"({ "name": "isle diary", "tutorial": true, "saved": { "TutorialPlayed": 1 }, "destinations": {} })");
    json["seed"] = seed;
    json["date"] = isKeen ? "2026-05-28T18:05:00" : "2026-05-28T21:30:00";
    std::vector<std::string> visits;
    const auto add = [&](int day, std::initializer_list<const char*> hours) {
        for (const char* hour : hours)
            visits.push_back(Text("2026-", day < 32 ? "05-" : "06-0", day < 32 ? day : day - 31, "T", hour, ":00"));
    };
    if (isKeen) add(28, {"20:00", "22:00"});
    for (const int day : {29, 30, 31})
        isKeen ? add(day, {"08:00", "10:00", "12:00", "14:00", "16:00", "18:00", "20:00", "22:00"})
               : add(day, {"08:00", "12:30", "17:30", "21:30"});
    isKeen ? add(32, {"08:00", "10:00", "12:00", "14:00", "16:00", "17:40", "18:30"})
           : add(32, {"08:00", "12:30", "17:30", "18:30"});

    Json::List steps{Step("wait", 5), Step("tap", "Sail there"), Step("wait", 8)};
    for (const std::string& next : visits) {
        steps.push_back(Step("visit", Json::List{isKeen ? 15 : 10, next}));
        steps.push_back(Step("restart", next));
    }
    Append(steps, Json::List{Step("come home", true), Step("look back", "from the isle"),
                             Step("restart", "2026-06-04T18:30:00"), Step("wait", 5), Step("tap", "Sail there"),
                             Step("wait", 8)});
    json["expect"] = Json::Parse(R"({ "open": [1, 7], "currencies": { "energy": 120 }, "texts": ["0/12"] })");
    json["steps"] = std::move(steps);
    return Case("isle diary", json, {});
}

// Three weeks on the Snoring Island after its lessons, with two short visits a day. Each day the first island has coins
// to spare, and sends blankets.
Case Case::SnoringDiary(int seed, const std::string& who) {
    constexpr int kDays = 21, kMinutes = 5;
    Json json = Json::Parse(R"({ "name": "snoring diary", "date": "2026-06-01T08:00:00",
        "saved": { "LastLoadedSceneName": "MetaGamePlayScene", "Level": 19, "Coin": 2000 } })");
    json["seed"] = seed;
    const Json fromLessons = Json::Parse(
        R"([["DewWells", 3], ["MossBalls", 1], ["Robins", 0], ["Blankets", 0], ["Blankets", 1], ["Pocket", 0]])");
    Json::List steps{Step("wait", 4), Step("bubble", fromLessons)};
    for (int day = 1; day <= kDays; ++day) {
        Append(steps,
               Json::List{Step("wait", 4), Step("earn", Json::Map{{"coins", 1000}}), Step("presents from home", 5)});
        for (const char* next : {"18:00", "08:00"})
            Append(steps, Json::List{Step("wake sleepers", Json::List{kMinutes, day, who}), Step("restart", next)});
    }
    steps.push_back(Step("wait", 4));
    steps.push_back(Step("all home", true));
    json["steps"] = std::move(steps);
    return Case("snoring diary", json, {});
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
        json["plan"] = Json::List(std::begin(kPlanned), std::end(kPlanned));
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

// Null: it is over. A step that chance brings is written down before it is done.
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

void Case::Shorten() const {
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
