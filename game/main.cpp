#include "game/Game.h"

int main(int count, char** words) {
    engine::StartOptions options;
    return options.Read(count, words) ? engine::App::Run(options) : 2;
}
