#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/sound/SFXType.h"

namespace com::brenk::merge_game {

// Which sound event answers for an effect.
struct FmodSoundEvent {
    std::string eventName;
    SFXType sfxType = SFXType::None;
    bool fadeOutOnStop = false;

    // Once more from the beginning, if it sounds already.
    void Play(int higher = 0) const { Sounds::Play(eventName, higher); }
    void Stop() const { fadeOutOnStop ? Sounds::Stop(eventName) : Sounds::StopNow(eventName); }
    void Release() const { Sounds::Release(eventName); }

    FIELDS(eventName, sfxType, fadeOutOnStop)
};

// Plays the sound effects, and keeps the player's two switches for effects and music.
class SoundManager : public Manager<SoundManager> {
public:
    // What most callers want: silent where there is no manager.
    static void Play(SFXType sfxType, int higher = 0) {
        if (Instance) Instance->PlaySfx(sfxType, higher);
    }

    void PlaySfx(SFXType sfxType, int higher = 0);  // by notes of the scale; an effect without a sound is silent
    void PlayMergeSFX(int count);                   // the more things were merged, the higher

    bool IsMusicOn() const;
    bool IsSoundOn() const;
    void SetMusicVolume(bool isMusicOn);
    void SetSFXVolume(bool isSFXOn);
    void Rest(bool isResting);  // nothing is heard for a while, whatever the player has switched on

    void OnCreated() override;

    FIELDS_OF(Manager<SoundManager>, listFmodSoundEvents)

private:
    std::vector<std::shared_ptr<FmodSoundEvent>> listFmodSoundEvents;
    OrderedMap<SFXType, std::shared_ptr<FmodSoundEvent>> mapFmodSoundEvents;  // of two for one effect the first counts
};

}  // namespace com::brenk::merge_game
