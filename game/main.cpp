/*
 * Runs the game and passes on its exit code. Started with `--remind`, a folder and a time, it
 * first waits for the notices, and opens the game only if they return something.
 */
#include "game/Game.h"
#include "outside/local/LocalNotices.h"
#include "outside/server/Server.h"

int main(int count, char** words) {
    engine::StartOptions options;
    options.title = "The Island under the Clouds";
    engine::DateTime begun;
    // The count of 4 includes the program's own name.
    if (count == 4 && std::string_view(words[1]) == "--remind" && engine::FromText(words[3], begun)) {
        options.dataFolder = words[2];
        engine::Device::openedBy = outside::LocalNotices::Remind(options.dataFolder, begun);
        if (engine::Device::openedBy.empty()) return 0;
    } else if (!options.Read(count, words)) {
        return 2;
    }
    if (const int trouble = engine::App::Run(options)) return trouble;
    outside::Server::Finish();  // what was done last leaves after the window has gone
    return 0;
}
