/*
 * Reads the sources of two folders line by line and reports each include of a game header from
 * outside them, with game/Game.h as the one exception.
 */
#include <filesystem>
#include <fstream>

#include "tests/game/GameTestParts.h"

using namespace engine;
namespace files = std::filesystem;

// What core and services need from above comes through a `Hook`, or to who listens.
TEST_F(GameTest, CoreAndServicesStandOnNothingAboveThem) {
    const files::path content = files::read_symlink("/proc/self/exe").parent_path() / "content";
    // Resolves links, so a linked content folder beside the program leads to the real one, next to
    // which game lies.
    const files::path game = files::canonical(content).parent_path() / "game";
    const std::string core = "#include \"game/core/", services = "#include \"game/services/";
    int lines = 0;
    for (const char* floor : {"core", "services"})
        for (const auto& file : files::recursive_directory_iterator(game / floor)) {
            std::ifstream text(file.path());
            for (std::string line; std::getline(text, line); ++lines) {
                if (!line.starts_with("#include \"game/") || line == "#include \"game/Game.h\"") continue;
                EXPECT_TRUE(line.starts_with(core) || line.starts_with(services)) << file.path() << ": " << line;
            }
        }
    // Without this, a wrong path to empty folders would pass unnoticed.
    EXPECT_GT(lines, 1000);
}
