/*
 * Ties a sound event to a component's active time; one that doesn't loop rings out after
 * deactivation.
 */
#include "engine/sound/SoundEmitter.h"

#include "engine/sound/Sounds.h"

namespace engine {

REGISTER(SoundEmitter)

void SoundEmitter::OnActivated() { Sounds::Play(event); }
void SoundEmitter::OnDeactivated() {
    if (Sounds::IsLooping(event)) Sounds::Stop(event);
}

void SoundEmitter::PlaySound(const std::string& event) { Sounds::Play(event); }

}  // namespace engine
