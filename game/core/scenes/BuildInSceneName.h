#pragma once

namespace com::brenk::merge_game {

// The scenes that the code knows by name.
struct BuildInSceneName {
    static constexpr const char* GAMEPLAY_SCENE = "GamePlay";
    static constexpr const char* CUT_SCENE_SCENE = "CutScene";
    static constexpr const char* INTRO_SCENE = "Intro";  // the boot scene
    static constexpr const char* RESTART_SCENE = "RestartScene";
    static constexpr const char* META_GAMEPLAY_SCENE = "MetaGamePlayScene";
};

}  // namespace com::brenk::merge_game
