#include <SDL2/SDL.h>

#include <filesystem>

#include "engine/app/Doorbell.h"
#include "tests/engine/TestParts.h"
#include "tests/runner/Processes.h"

using namespace engine;

class AppTest : public EngineTest {};

// Somebody clears the folder of the open game: then nobody can ring any more, but the game still ends.
TEST_F(AppTest, TheDoorbellRingsAndLetsTheGameEnd) {
    const TemporaryFolder folder;
    SDL_InitSubSystem(SDL_INIT_EVENTS);
    Doorbell::Ring(folder.path);  // at nobody
    Doorbell::Hang(folder.path);
    Doorbell::Ring(folder.path);
    SDL_Event heard{};
    EXPECT_TRUE(SDL_WaitEventTimeout(&heard, 5000));
    EXPECT_EQ(heard.type, Doorbell::Sound());
    std::filesystem::remove(folder.path / "doorbell");
    Doorbell::TakeDown();
    SDL_QuitSubSystem(SDL_INIT_EVENTS);
}
