#include "tests/runner/Case.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>

#include "engine/objects/Tree.h"
#include "tests/runner/Processes.h"
#include "tests/runner/Words.h"

using namespace engine;

// How far a case has come. The game may end and start again on the way, each time in a process of its own.
struct Case::Course {
    int lives = 0;
    size_t step = 0;  // the next one
    DateTime now{2026, 6, 1, 12};
    int differences = 0;
    int errors = 0;  // error lines in the log
    bool isOver = false;
};

namespace {

int* differences = nullptr;  // of the case that is played

// What a case says of itself; all else are words.
constexpr std::string_view kOwnWords[] = {"name", "scene", "size", "steps", "expect", "errors"};

void Say(const std::string& difference) {
    ++*differences;
    std::printf("  %s\n", difference.c_str());
    std::fflush(stdout);
}

void Do(const Words::Table& table, const std::string& word, const Json& with) {
    const auto known = std::find_if(table.begin(), table.end(), [&](const auto& entry) { return entry.first == word; });
    if (known == table.end()) return Say(Text(with.Place(), ": nobody knows the word \"", word, "\""));
    try {
        known->second(with);
    } catch (const std::exception& error) {
        Say(Text(with.Place(), ": \"", word, "\" ended early: ", error.what()));
    }
}

}  // namespace

void Differs(const std::string& what, const Json& expected, const Json& found) {
    Say(Text(expected.Place(), ": ", what, " should be ", expected.Write(), " but is ", found.Write()));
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
std::string Case::Scene() const { return json["scene"].IsText() ? json["scene"].Text() : StartOptions().scene; }

int Case::Play() const {
    const TemporaryFolder folder;
    const Shared<Course> course;
    differences = &course->differences;
    if (!mistake.empty()) {
        Say(Text(file, ": ", mistake));
        return 1;
    }
    Tree::Resolved(Text("scenes/", Scene()));  // read once for all cases that begin there

    while (!course->isOver && course->differences == 0) {
        std::fflush(nullptr);
        const pid_t life = fork();
        if (life == 0) Live(*course, folder.path);
        int ending = 0;
        waitpid(life, &ending, 0);
        if (ending != 0) Say(Text(file, ": the game broke down in step ", course->step));
        ++course->lives;
    }
    if (course->isOver && course->errors != json["errors"].Int())
        Say(Text(file, ": ", course->errors, " errors were logged, expected ", json["errors"].Int()));
    return course->differences;
}

// One run of the game: up to the step that ends it, or to the end of the case.
void Case::Live(Course& course, const std::string& folder) const {
    constexpr unsigned kLongest = 120;  // in seconds; a game that hangs is broken too
    alarm(kLongest);
    const int errorsBefore = ErrorsLogged();
    Clock::UseFakeWallClock(course.now);
    Random::Seed(uint64_t(course.lives));
    Settings::SetFolder(folder);
    if (course.lives == 0) Prepare();

    StartOptions options;
    options.scene = Scene();
    options.dataFolder = folder;
    options.size = {json["size"][0].Int(1920), json["size"][1].Int(1080)};
    options.isVisible = false;
    if (!App::Start(options)) std::_Exit(1);
    App::FinishLoading();
    player::Play(0.1f);
    const auto& ready = AllWords().ready;
    for (int tries = 0; tries < 100 && !std::all_of(ready.begin(), ready.end(), [](auto isReady) { return isReady(); });
         ++tries)
        player::Play(0.1f);

    const std::string ending = PlaySteps(course);
    if (ending.empty()) Check();
    if (ending != "kill") App::End();
    course.now = Clock::Now();
    course.errors += ErrorsLogged() - errorsBefore;
    course.isOver = ending.empty();
    std::fflush(nullptr);
    _exit(0);
}

void Case::Prepare() const {
    for (const auto& [word, with] : json.AsMap())
        if (std::find(std::begin(kOwnWords), std::end(kOwnWords), word) == std::end(kOwnWords))
            Do(AllWords().before, word, with);
    Settings::Flush();
}

// Up to a "restart" or a "kill", which it returns.
std::string Case::PlaySteps(Course& course) const {
    const Json::List& steps = json["steps"].AsList();
    while (course.step < steps.size())
        for (const auto& [word, with] : steps[course.step++].AsMap()) {
            if (word == "restart" || word == "kill") return word;
            Do(AllWords().steps, word, with);
        }
    return {};
}

void Case::Check() const {
    for (const auto& [word, with] : json["expect"].AsMap()) Do(AllWords().expectations, word, with);
    if (Touches::IsAnyHeld()) return;
    if (const std::string wrong = player::WaitForRest(); !wrong.empty()) Say(Text(json.Place(), ": ", wrong));
}
