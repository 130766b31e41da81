#pragma once

#include "engine/objects/Component.h"

namespace engine {

// Plays a sound event when it becomes active, and a looping one for as long as it is: the music of a scene. Other
// events are played at content's command.
class SoundEmitter : public Component {
public:
    std::string event;

    void OnActivated() override;
    void OnDeactivated() override;
    void PlaySound(const std::string& event);

    FIELDS_OF(Component, event)
    OPERATIONS(PlaySound)
};

}  // namespace engine
