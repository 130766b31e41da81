#include <gtest/gtest.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>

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

void Register(const std::string& file) {
    for (const Case& one : Case::In(file))
        testing::RegisterTest("Cases", one.Name().c_str(), nullptr, nullptr, file.c_str(), 1,
                              [one]() -> testing::Test* { return new CaseTest(one); });
}

std::vector<std::string> AllCases() {
    const auto program = files::read_symlink("/proc/self/exe");
    std::vector<std::string> found;
    for (const auto& entry : files::recursive_directory_iterator(program.parent_path() / "cases"))
        if (entry.path().extension() == ".json") found.push_back(files::relative(entry.path()));
    std::sort(found.begin(), found.end());
    return found;
}

}  // namespace

// Runs all tests and cases, or with --case FILE... only the cases of these files.
int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    std::vector<std::string> asked(argv + 1, argv + argc);
    if (!asked.empty() && asked.front() == "--case") {
        asked.erase(asked.begin());
        testing::GTEST_FLAG(filter) = "Cases.*";
    } else {
        asked = AllCases();
    }
    for (const std::string& file : asked) Register(file);

    if (GTEST_FLAG_GET(list_tests) || std::getenv("GTEST_TOTAL_SHARDS")) return RUN_ALL_TESTS();
    Case::ReadAhead();
    return RunSideBySide() > 0;
}
