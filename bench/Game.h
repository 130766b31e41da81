#pragma once

#include "bench/Frames.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"

using namespace com::brenk::merge_game;

// The game itself, on a Saturday full of live events, with a folder of its own.
class Game {
public:
    static constexpr float kFrame = 0.016f;

    explicit Game(std::string scene);
    ~Game();

    void Restart();
    void Travel(const std::string& to);  // until the other board stands
    void FillLand();                     // all of it is open and awake, and something lies on every cell
    void LookFromAfar();
    void Play(int frames);
    void MeasureFrames(benchmark::State& state);  // while every tenth thing glides home and the camera pans

    double secondsToStart = 0, secondsToTravel = 0;

private:
    void Start();
    void CloseWindows();

    const std::string folder, scene;
};
