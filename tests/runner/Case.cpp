#include "tests/runner/Case.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <fstream>
#include <sstream>

#include "tests/runner/Processes.h"
#include "tests/runner/Words.h"

using namespace engine;

// How far a case has come. The game may end and start again on the way, each time in a process of its own.
struct Case::Course {
    int lives = 0;
    size_t step = 0;  // the next one
    DateTime now{2026, 6, 1, 12};
    int differences = 0;
    bool isOver = false;
};

namespace {

int* differences = nullptr;  // of the case that is played

// What a case says of itself; all else are words.
constexpr std::string_view kOwnWords[] = {"name", "scene", "steps", "expect"};

void Say(const std::string& difference) {
    ++*differences;
    std::printf("  %s\n", difference.c_str());
    std::fflush(stdout);
}

void Do(const Words::Table& table, const std::string& word, const Json& with) {
    const Words::Does does = Words::Find(table, word);
    if (!does) return Say(Text(with.Place(), ": nobody knows the word \"", word, "\""));
    try {
        does(with);
    } catch (const std::exception& error) {
        Say(Text(with.Place(), ": \"", word, "\" ended early: ", error.what()));
    }
}

// Ends this process without any farewell.
[[noreturn]] void Leave() {
    std::fflush(nullptr);
    _exit(0);
}

}  // namespace

void Differs(const std::string& what, const Json& expected, const Json& found) {
    Say(Text(expected.Place(), ": ", what, " should be ", expected.Write(), " but is ", found.Write()));
}

std::vector<Case> Case::In(const std::string& file) {
    std::ostringstream text;
    text << std::ifstream(file).rdbuf();
    std::string mistake;
    const Json json = Json::Parse(text.str(), &mistake, file);
    if (!mistake.empty()) throw std::runtime_error(Text(file, ", ", mistake));

    std::vector<Case> cases;
    if (!json.IsList()) return {Case(file, json)};
    for (const Json& one : json.AsList()) cases.push_back(Case(file, one));
    return cases;
}

std::string Case::Name() const { return json["name"].Text().empty() ? file : json["name"].Text(); }

int Case::Play() const {
    const TemporaryFolder folder;
    const Shared<Course> course;
    while (!course->isOver) {
        std::fflush(nullptr);
        const pid_t life = fork();
        if (life == 0) Live(*course, folder.path);
        int ending = 0;
        waitpid(life, &ending, 0);
        ++course->lives;
        if (ending == 0) continue;
        std::printf("  the game broke down in step %zu\n", course->step);
        return course->differences + 1;
    }
    return course->differences;
}

// One run of the game: up to the step that ends it, or to the end of the case.
void Case::Live(Course& course, const std::string& folder) const {
    differences = &course.differences;
    const int errors = ErrorsLogged();
    Clock::UseFakeWallClock(course.now);
    Random::Seed(uint64_t(course.lives));
    Settings::SetFolder(folder);
    if (course.lives == 0) Prepare();

    StartOptions options;
    if (json["scene"].IsText()) options.scene = json["scene"].Text();
    options.dataFolder = folder;
    options.size = {1920, 1080};
    options.isVisible = false;
    App::Start(options);
    player::Play(0.1f);

    const Json::List& steps = json["steps"].AsList();
    while (course.step < steps.size()) {
        const Json& step = steps[course.step++];
        course.now = Clock::Now();
        for (const auto& [word, with] : step.AsMap()) {
            if (word == "restart") App::End();
            if (word == "restart" || word == "kill") Leave();
            Do(Words::All().steps, word, with);
        }
    }
    Check();
    App::End();
    if (ErrorsLogged() > errors) Say("errors were logged");
    course.isOver = true;
    Leave();
}

void Case::Prepare() const {
    for (const auto& [word, with] : json.AsMap())
        if (std::find(std::begin(kOwnWords), std::end(kOwnWords), word) == std::end(kOwnWords))
            Do(Words::All().before, word, with);
    Settings::Flush();
}

void Case::Check() const {
    for (const auto& [word, with] : json["expect"].AsMap()) Do(Words::All().expectations, word, with);
}
