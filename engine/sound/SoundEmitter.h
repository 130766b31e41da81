#pragma once

#include "engine/objects/Component.h"

namespace engine {

// Plays a sound event when it becomes active, and a looping one for as long as it is: the music of a scene.
class SoundEmitter : public Component {
public:
    std::string event;

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, event)
};

}  // namespace engine
