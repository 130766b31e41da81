/*
 * Each entry, exit or change of event updates the shared state first and then lets PlayLast
 * compare what the last place wants with what is playing.
 */
#include "game/core/sound/Music.h"

namespace com::brenk::merge_game {

REGISTER(Music)

void Music::OnActivated() {
    places.push_back(this);
    PlayLast();
}

void Music::OnDeactivated() {
    std::erase(places, Ref(this));
    PlayLast();
}

void Music::Change(const std::string& newEvent) {
    event = newEvent;
    PlayLast();
}

void Music::PlayLast() {
    const std::string wanted = places.empty() ? "" : places.back()->event;
    // Going between two places with the same event doesn't start it again.
    if (wanted == playing) return;
    if (!playing.empty()) Sounds::Stop(playing);
    if (!wanted.empty()) Sounds::Play(wanted);
    playing = wanted;
}

}  // namespace com::brenk::merge_game
