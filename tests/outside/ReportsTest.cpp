/*
 * Lets a forked game abort, then starts twice in the same folder and checks that the crash is
 * logged in a single line.
 */
#include "outside/Reports.h"

#include <gtest/gtest.h>
#include <sys/wait.h>

#include <csignal>

#include "outside/local/Database.h"
#include "tests/runner/Processes.h"

using namespace engine;

TEST(ReportsTest, ACrashIsToldOfOnceAtTheNextStart) {
    const TemporaryFolder folder;
    Settings::SetFolder(folder.path);
    outside::Database::SetFolder(folder.path);

    const pid_t game = fork();
    if (game == 0) {
        outside::Reports::Get().WatchForCrashes();
        std::abort();
    }
    int ending = 0;
    waitpid(game, &ending, 0);
    EXPECT_TRUE(WIFSIGNALED(ending) && WTERMSIG(ending) == SIGABRT) << "it ends as ever";

    // The first start finds what the dead process left; the second must add nothing, hence exactly
    // one line break in the log.
    for (int start = 0; start < 2; ++start) outside::Reports::Get().WatchForCrashes();
    const std::string reports = ReadFile(folder.path / "asked.log").value_or("");
    EXPECT_NE(reports.find("Aborted"), reports.npos) << reports;
    EXPECT_EQ(std::ranges::count(reports, '\n'), 1) << reports;
    Settings::SetFolder("");
}
