/*
 * Steps through the shots of a film frame by frame, firing cues as their time comes. Play starts
 * the first shot, OnFrame drives the rest, and Resume allows the next one.
 */
#include "game/goals/story/PlayableDirector.h"

namespace com::brenk::merge_game {

REGISTER(PlayableDirector)

void PlayableDirector::Play() {
    // A film without shots is over at once, so nobody waits for it.
    isPlaying = !shots.empty();
    if (isPlaying) Begin(0);
}

void PlayableDirector::Begin(size_t shot) {
    current = shot;
    nextCue = 0;
    time = 0;
    mayGoOn = false;
    // Undoes the hurry that Resume may have left.
    animator->speed = 1;
    animator->Play(shots[shot].clip);
}

void PlayableDirector::Resume() {
    constexpr float kHurry = 6;
    mayGoOn = true;
    animator->speed = kHurry;
}

void PlayableDirector::OnFrame() {
    if (!isPlaying) return;
    // Scaled by the speed, so cues keep step with the clip: at speed 6, 9 seconds of film pass in
    // 1.5.
    time += Clock::FrameTime() * animator->speed;
    const Shot& shot = shots[current];
    while (nextCue < shot.cues.size() && shot.cues[nextCue].at <= time) shot.cues[nextCue++].event();
    if (time < animator->LengthOf(shot.clip)) return;
    if (current + 1 == shots.size())
        isPlaying = false;
    else if (mayGoOn)
        Begin(current + 1);
}

}  // namespace com::brenk::merge_game
