/*
 * Sends each effect to the sound event that the content lists for it, and mutes the two buses by
 * the player's saved switches. OnCreated fills the map and applies both switches, so effects asked
 * for before that stay silent.
 */
#include "game/core/sound/SoundManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

REGISTER(SoundManager)

namespace {

constexpr const char* musicBusPath = "bus:/Music";
constexpr const char* soundBusPath = "bus:/Sfx";
constexpr const char* musicKey = "Music";
constexpr const char* soundKey = "Sound";

void SwitchBus(const char* bus, const char* key, bool isOn) {
    Sounds::SetMuted(bus, !isOn);
    SetFlag(key, isOn);
}

}  // namespace

void SoundManager::OnCreated() {
    Manager::OnCreated();
    // Only the manager that Instance names fills its map and touches the buses, which are shared
    // by the whole game.
    if (Instance != this) return;
    for (const auto& event : listFmodSoundEvents)
        if (event && !mapFmodSoundEvents.Has(event->sfxType)) mapFmodSoundEvents[event->sfxType] = event;
    SetSFXVolume(IsSoundOn());
    SetMusicVolume(IsMusicOn());
}

void SoundManager::PlaySfx(SFXType sfxType, int higher) {
    if (const auto* event = mapFmodSoundEvents.Find(sfxType)) (*event)->Play(higher);
}

void SoundManager::PlayMergeSFX(int count) {
    // Each of the two sounds starts from its own base note: 3 things give Merge at 0 and 4 give it
    // at 1, while 5 give Merge5 at 0 and 10 give it at 5.
    count % 5 == 0 ? PlaySfx(SFXType::Merge5, count - 5) : PlaySfx(SFXType::Merge, count - 3);
}

bool SoundManager::IsMusicOn() const { return GetFlag(musicKey, true); }
bool SoundManager::IsSoundOn() const { return GetFlag(soundKey, true); }
void SoundManager::SetMusicVolume(bool isMusicOn) { SwitchBus(musicBusPath, musicKey, isMusicOn); }
void SoundManager::SetSFXVolume(bool isSFXOn) { SwitchBus(soundBusPath, soundKey, isSFXOn); }

void SoundManager::Rest(bool isResting) {
    // The flags are only read here, so Rest(false) brings back just what the player had switched
    // on.
    Sounds::SetMuted(musicBusPath, isResting || !IsMusicOn());
    Sounds::SetMuted(soundBusPath, isResting || !IsSoundOn());
}

}  // namespace com::brenk::merge_game
