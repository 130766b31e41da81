#pragma once

#include <gtest/gtest.h>

#include <fstream>

#include "engine/Engine.h"
#include "engine/objects/Life.h"
#include "tests/runner/Processes.h"

// What the engine's own tests share: a scene that stands only for one test, and frames that pass on demand.
class EngineTest : public testing::Test {
protected:
    EngineTest() {
        errorsBefore = engine::ErrorsLogged();
        engine::Random::Seed(1);  // each time the same
    }
    ~EngineTest() override { engine::Scenes::UnloadAll(), Frame(0); }

    static void Frame(float seconds = 0.02f) { engine::App::Frame(seconds); }
    static void Frames(int count, float seconds = 0.02f) {
        while (count-- > 0) Frame(seconds);
    }
    int NewErrors() const { return engine::ErrorsLogged() - errorsBefore; }

    int errorsBefore;
};

// Content that a test writes itself, in place of the game's.
class OwnContent {
public:
    OwnContent() {
        engine::Template::Forget();
        engine::Content::SetFolder(Folder());
    }
    ~OwnContent() {
        engine::Template::Forget();
        engine::Content::SetFolder(usual);
    }

    void Write(const std::string& file, std::string_view text) const {
        const auto path = Folder() / file;
        std::filesystem::create_directories(path.parent_path());
        std::ofstream(path) << text;
    }
    const std::filesystem::path& Folder() const { return temporary.path; }

private:
    const std::string usual = engine::Content::Folder();
    const TemporaryFolder temporary;
};
