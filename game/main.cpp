#include "game/Game.h"
#include "outside/local/LocalNotices.h"

int main(int count, char** words) {
    if (count == 3 && std::string_view(words[1]) == "--remind") return outside::LocalNotices::Remind(words[2]);
    engine::StartOptions options;
    return options.Read(count, words) ? engine::App::Run(options) : 2;
}
