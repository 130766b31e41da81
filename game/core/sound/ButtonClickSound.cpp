/*
 * Adds the tap sound to the clicks of the button on the same object; an object without a button is
 * left alone.
 */
#include "game/core/sound/ButtonClickSound.h"

#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(ButtonClickSound)

void ButtonClickSound::OnCreated() {
    if (auto* button = object.Get<Button>()) button->click.Add({this, &ButtonClickSound::PlayButtonClickSound});
}

void ButtonClickSound::PlayButtonClickSound() { SoundManager::Play(SFXType::UI_Tap); }

}  // namespace com::brenk::merge_game
