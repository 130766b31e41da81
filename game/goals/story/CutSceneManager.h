#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class PlayableDirector;

// The first thing a player ever sees: how the island fell asleep. Then the main game opens.
class CutSceneManager : public Manager<CutSceneManager> {
public:
    void ResumeTimeLine();  // on to the next picture
    void OnSkipButton();

    void OnStarted() override;

    FIELDS_OF(Manager<CutSceneManager>, playableDirector, SkipButton)
    OPERATIONS(ResumeTimeLine, OnSkipButton)

private:
    Routine Play();
    Routine Rehearse();
    Routine CoolDown();
    void LoadGamePlayScene();

    Ref<PlayableDirector> playableDirector;
    Ref<GameObject> SkipButton;
    int step = 0;
    bool isOver = false;
    RoutineRun coolDown;
};

}  // namespace com::brenk::merge_game
