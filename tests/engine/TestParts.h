#pragma once

#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/objects/Life.h"

// What the engine's own tests share: a scene that stands only for one test, and frames that pass on demand.
class EngineTest : public testing::Test {
protected:
    EngineTest() { errorsBefore = engine::ErrorsLogged(); }
    ~EngineTest() override { engine::Scenes::UnloadAll(), Frame(0); }

    static void Frame(float seconds = 0.02f) { engine::App::Frame(seconds); }
    static void Frames(int count, float seconds = 0.02f) {
        while (count-- > 0) Frame(seconds);
    }
    int NewErrors() const { return engine::ErrorsLogged() - errorsBefore; }

    int errorsBefore;
};
