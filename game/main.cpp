#include "game/Game.h"
#include "outside/local/LocalNotices.h"

int main(int count, char** words) {
    engine::StartOptions options;
    if (count == 3 && std::string_view(words[1]) == "--remind") {
        options.dataFolder = words[2];
        engine::Device::openedBy = outside::LocalNotices::Remind(options.dataFolder);
        if (engine::Device::openedBy.empty()) return 0;
    } else if (!options.Read(count, words)) {
        return 2;
    }
    return engine::App::Run(options);
}
