#include "engine/sound/SoundEmitter.h"

#include "engine/sound/Sounds.h"

namespace engine {

REGISTER(SoundEmitter)

void SoundEmitter::OnActivated() { Sounds::Play(event); }
void SoundEmitter::OnDeactivated() {
    if (Sounds::IsLooping(event)) Sounds::Stop(event);
}

}  // namespace engine
