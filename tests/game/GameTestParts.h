#pragma once

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "tests/engine/TestParts.h"
#include "tests/runner/Processes.h"

// What tests of the game share: saved data of their own and a wall clock that they move.
class GameTest : public EngineTest {
protected:
    GameTest() {
        engine::Settings::SetFolder(temporary.path);
        com::brenk::merge_game::PlayerPrefbsHelper::DeleteAllKey();
        com::brenk::merge_game::PlayerPrefbsHelper::OnNewGame();
        engine::Settings::SetInt("TutorialPlayed", 1);
        SkipOpening();
        engine::Clock::UseFakeWallClock({2026, 6, 1, 12, 0, 0});
    }
    ~GameTest() override {
        engine::Scenes::UnloadAll();
        engine::Template::Forget();
        com::brenk::merge_game::PlayerPrefbsHelper::DeleteAllLocalSaveKey();
        engine::Settings::SetFolder("");
    }

    static void SkipOpening() { engine::Settings::SetInt("CutScenePlayed", 1); }

    static void Play(float seconds) {
        for (; seconds > 0.0001f; seconds -= 0.05f) Frame(0.05f);
    }

    // The files with wishes: those of the island, and of each chapter of a live event's isle.
    static std::vector<std::string> WishFiles() {
        auto files = engine::Content::List("assets");
        std::erase_if(files, [](auto& file) { return engine::Content::Read(file)["allQuests"].IsNull(); });
        return files;
    }

    const TemporaryFolder temporary;
};
