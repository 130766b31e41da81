#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What happens at one moment of a shot: somebody falls asleep, a bell rings.
struct Cue {
    float at = 0;  // in seconds
    AuthoredEvent event;
    FIELDS(at, event)
};

// One picture of a film: a clip that moves what is seen in it.
struct Shot {
    std::string clip;
    std::vector<Cue> cues;  // by time
    FIELDS(clip, cues)
};

// Plays a film by its animator, shot after shot. After each but the last it pauses until it is told to go on.
class PlayableDirector : public Component {
public:
    void Play();
    void Resume();                                // told too early, it hurries through the rest of the shot
    bool IsPlaying() const { return isPlaying; }  // also in a pause between two shots

    void OnFrame() override;

    FIELDS_OF(Component, animator, shots)

private:
    void Begin(size_t shot);

    Ref<Animator> animator;
    std::vector<Shot> shots;

    bool isPlaying = false;
    bool mayGoOn = false;
    size_t current = 0;
    size_t nextCue = 0;
    float time = 0;  // since the shot began
};

}  // namespace com::brenk::merge_game
