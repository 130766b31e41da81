#include "tests/runner/SideBySide.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <map>
#include <string>
#include <thread>
#include <vector>

#include "tests/runner/Processes.h"

namespace {

using Time = std::chrono::steady_clock;

// A test that works for more than `kLongest` seconds hangs, or asks for too much. One that waits for ever does no work:
// it ends after `kLongestWait` seconds.
constexpr int kLongest = 600;
constexpr unsigned kLongestWait = 3600;

struct Running {
    std::string name;
    Time::time_point begun;
    std::FILE* output;
};

// How many run at once: as many as compile, where somebody has said so, or one on each processor.
size_t Places() {
    const char* wanted = std::getenv("CMAKE_BUILD_PARALLEL_LEVEL");
    const int places = wanted ? std::atoi(wanted) : 0;
    return places > 0 ? size_t(places) : std::max(std::thread::hardware_concurrency(), 1u);
}

// The tests that the filter chooses, in the order in which GoogleTest counts them. Only as it lists them does
// GoogleTest apply the filter.
std::vector<std::string> Chosen() {
    {
        const Silence silence;
        GTEST_FLAG_SET(list_tests, true);
        [[maybe_unused]] const int listed = RUN_ALL_TESTS();
        GTEST_FLAG_SET(list_tests, false);
    }
    std::vector<std::string> names;
    const auto& all = *testing::UnitTest::GetInstance();
    for (int suite = 0; suite < all.total_test_suite_count(); ++suite)
        for (int test = 0; test < all.GetTestSuite(suite)->total_test_count(); ++test) {
            const auto& info = *all.GetTestSuite(suite)->GetTestInfo(test);
            if (info.should_run()) names.push_back(std::string(info.test_suite_name()) + "." + info.name());
        }
    return names;
}

// Says only what is wrong; the rest is said by the process that began the test.
class Complaints : public testing::EmptyTestEventListener {
    void OnTestPartResult(const testing::TestPartResult& part) override {
        if (part.failed()) std::printf("%s:%d: %s\n", part.file_name(), part.line_number(), part.message());
    }
};

[[noreturn]] void Run(size_t index, size_t count, std::FILE* output) {
    prctl(PR_SET_PDEATHSIG, SIGKILL);
    EndAfterWork(kLongest);
    alarm(kLongestWait);
    dup2(fileno(output), STDOUT_FILENO);
    dup2(fileno(output), STDERR_FILENO);
    setenv("GTEST_TOTAL_SHARDS", std::to_string(count).c_str(), 1);
    setenv("GTEST_SHARD_INDEX", std::to_string(index).c_str(), 1);
    auto& listeners = testing::UnitTest::GetInstance()->listeners();
    delete listeners.Release(listeners.default_result_printer());
    listeners.Append(new Complaints);
    const int result = RUN_ALL_TESTS();
    std::fflush(nullptr);
    _exit(result);
}

std::map<pid_t, Running>::node_type NextToEnd(std::map<pid_t, Running>& running, int& ending) {
    for (;;)
        if (auto ended = running.extract(waitpid(-1, &ending, 0))) return ended;
}

bool HasPassed(const Running& test, int ending) {
    std::rewind(test.output);
    char text[4096];
    while (const size_t length = std::fread(text, 1, sizeof text, test.output)) std::fwrite(text, 1, length, stdout);
    std::fclose(test.output);

    if (WIFSIGNALED(ending) && WTERMSIG(ending) == SIGPROF)
        std::printf("  it wasn't over after %d seconds of work\n", kLongest);
    else if (WIFSIGNALED(ending) && WTERMSIG(ending) == SIGALRM)
        std::printf("  it wasn't over after %u seconds\n", kLongestWait);
    else if (WIFSIGNALED(ending))
        std::printf("  it died: %s\n", strsignal(WTERMSIG(ending)));
    const auto took = std::chrono::duration_cast<std::chrono::milliseconds>(Time::now() - test.begun);
    std::printf("%s %s (%d ms)\n", ending == 0 ? "[       OK ]" : "[  FAILED  ]", test.name.c_str(), int(took.count()));
    std::fflush(stdout);
    return ending == 0;
}

}  // namespace

int RunSideBySide() {
    const std::vector<std::string> tests = Chosen();
    const size_t places = Places();
    std::map<pid_t, Running> running;
    std::vector<std::string> failed;
    if (tests.empty()) return std::puts("No test was found."), 1;

    // The last ones are cases, which take longest: they begin.
    for (size_t next = tests.size(); next > 0 || !running.empty();) {
        if (next > 0 && running.size() < places) {
            std::printf("[ RUN      ] %s\n", tests[--next].c_str());
            std::fflush(stdout);
            std::FILE* output = std::tmpfile();
            const pid_t process = fork();
            if (process == 0) Run(next, tests.size(), output);
            running[process] = {tests[next], Time::now(), output};
            continue;
        }
        int ending = 0;
        const auto ended = NextToEnd(running, ending);
        if (!HasPassed(ended.mapped(), ending)) failed.push_back(ended.mapped().name);
    }

    for (const std::string& name : failed) std::printf("failed: %s\n", name.c_str());
    std::printf("%zu passed, %zu failed\n", tests.size() - failed.size(), failed.size());
    return int(failed.size());
}
