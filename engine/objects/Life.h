#pragma once

#include "engine/objects/Component.h"

namespace engine {

// Carries scene objects through their lives: who is created, activated, started, stepped and destroyed, and when.
class Life {
public:
    // Brings the activity of a tree in line with its flags, and tells the components.
    static void Update(GameObject& object);
    static void SetSceneRoot(GameObject& object);

    // `Update` for one component, as when it was just added, enabled or disabled.
    static void Switch(Component& component);

    static void Destroy(GameObject& object);  // at the end of the frame
    static void End(GameObject& object);      // at once
    static void End(Component& component);

    // Frees a tree that never lived.
    static void Discard(GameObject& root);

    // The steps of a frame.
    static void StepStarted();
    static void StepFrames();
    static void StepDestroyed();
    static void FreeMemory();
    static void TellPaused(bool paused);

private:
    static void SetFlags(GameObject& object, bool isOn, std::vector<Ref<Component>>& changed);
    static void Activate(Component& component);
    static void Deactivate(Component& component);
    static void Collect(GameObject& object, std::vector<Component*>& components, std::vector<GameObject*>& objects);
};

}  // namespace engine
