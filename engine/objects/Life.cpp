/*
 * Moves components through their states and keeps the lists that a frame works off. `Update` and
 * `Switch` compare the flags with what a component was last told, and call only the steps that are
 * due. Activation fills `toStart`; `StepStarted` empties it and enters classes with a frame step
 * in `stepped`, which `StepFrames` runs. `Destroy` only queues an object for `StepDestroyed`,
 * while `End` tells the components, makes references absent and leaves the memory in `gone` until
 * `FreeMemory`.
 */
#include "engine/objects/Life.h"

#include <algorithm>
#include <map>

#include "engine/app/Log.h"
#include "engine/data/Lists.h"
#include "engine/objects/Scenes.h"

namespace engine {

namespace {

std::vector<Ref<Component>> toStart;
std::map<int, std::vector<Ref<Component>>> stepped;  // by the class's turn, in order of creation
std::vector<Ref<GameObject>> toDestroy;
std::vector<Referable*> gone;  // their memory goes at the end of the frame

void RunLifeStep(Component& component, const char* step, void (Component::*call)()) {
    RunStep([&] { return Text(component.Class().name, "::", step, " of \"", component.object.name, "\""); },
            [&] { (component.*call)(); });
}

}  // namespace

void Life::SetSceneRoot(GameObject& object) {
    object.isSceneRoot = true;
    Update(object);
}

void Life::Update(GameObject& object) {
    const bool isBelowActive = object.isSceneRoot || (object.parent && object.parent->activeInHierarchy);
    const bool isOn = object.active && isBelowActive && !object.isGone;
    // No change here means none below either, since the flags below follow from this one.
    if (isOn == object.activeInHierarchy) return;

    std::vector<Ref<Component>> changed;
    // All flags are set before the first component is told, so each step sees the whole tree in
    // its new state. The list holds references because one step may destroy a component that comes
    // later.
    SetFlags(object, isOn, changed);
    for (auto& one : changed)
        if (Component* component = one.Get()) Switch(*component);
}

void Life::SetFlags(GameObject& object, bool isOn, std::vector<Ref<Component>>& changed) {
    object.activeInHierarchy = isOn;
    Append(changed, object.components);
    for (GameObject* child : object.children)
        if (child->active && child->activeInHierarchy != isOn) SetFlags(*child, isOn, changed);
}

void Life::Switch(Component& component) {
    // Only the object has to be active: a disabled component is created too, but not activated.
    if (component.object.activeInHierarchy && !component.isCreated) {
        // Set before the call, so that a nested `Switch` can't create it twice.
        component.isCreated = true;
        RunLifeStep(component, "OnCreated", &Component::OnCreated);
    }
    // Asked afresh, as `OnCreated` may have disabled the component or its object.
    if (component.IsActive() && !component.isActivated)
        Activate(component);
    else if (!component.IsActive() && component.isActivated)
        Deactivate(component);
    if (!component.object.activeInHierarchy) component.StopRoutines();
}

void Life::Activate(Component& component) {
    component.isActivated = true;
    // One switched off and on again before its start is listed twice; `StepStarted` passes over
    // the second entry.
    if (!component.isStarted) toStart.push_back(component);
    RunLifeStep(component, "OnActivated", &Component::OnActivated);
}

void Life::Deactivate(Component& component) {
    component.isActivated = false;
    RunLifeStep(component, "OnDeactivated", &Component::OnDeactivated);
}

void Life::Destroy(GameObject& object) {
    if (object.isDying) return;
    object.isDying = true;
    toDestroy.push_back(object);
}

void Life::Collect(GameObject& object, std::vector<Component*>& components, std::vector<GameObject*>& objects) {
    objects.push_back(&object);
    Append(components, object.components);
    for (GameObject* child : object.children) Collect(*child, components, objects);
}

void Life::End(GameObject& object) {
    if (object.isGone) return;
    object.isGone = object.isDying = true;
    // Switches the tree off while it is still whole. Collecting comes after, because
    // `OnDeactivated` may still change what is below.
    Update(object);

    std::vector<Component*> components;
    std::vector<GameObject*> objects;
    Collect(object, components, objects);
    // Marked before any `OnDestroyed` runs: a nested `End` on one of them then does nothing, and
    // `SetParent` can't move one out.
    for (GameObject* each : objects) each->isGone = each->isDying = true;
    for (Component* component : components) End(*component);
    // Only now, so that `OnDestroyed` still finds the parent and references to the objects still
    // hold.
    object.Detach();
    for (GameObject* each : objects) {
        each->BecomeAbsent();
        gone.push_back(each);
    }
}

void Life::End(Component& component) {
    if (component.isGone) return;
    component.isGone = true;
    // Within a dying tree `Update` has done this already; it matters for a component ended alone.
    if (component.isActivated) Deactivate(component);
    component.StopRoutines();
    // Also called on a component whose object was never active, which had no `OnCreated` before
    // it.
    RunLifeStep(component, "OnDestroyed", &Component::OnDestroyed);
    component.BecomeAbsent();
    gone.push_back(&component);
}

void Life::Discard(GameObject& root) {
    std::vector<Component*> components;
    std::vector<GameObject*> objects;
    // Gathered first, as the walk reads lists that the deletes take away.
    Collect(root, components, objects);
    for (Component* component : components) delete component;
    for (GameObject* object : objects) delete object;
}

void Life::StepStarted() {
    for (size_t i = 0; i < toStart.size(); ++i) {  // one started step may create others
        Component* component = toStart[i].Get();
        // One that is inactive now drops out of the list, and `Activate` enters it again.
        if (!component || !component->isActivated || component->isStarted) continue;
        component->isStarted = true;
        // Entered only here, so no `OnFrame` comes before `OnStarted`. Lower turns run first: -1
        // before 0.
        if (component->Class().hasFrame) stepped[component->Class().frameTurn].push_back(component);
        RunLifeStep(*component, "OnStarted", &Component::OnStarted);
    }
    toStart.clear();
}

void Life::StepFrames() {
    for (auto& [turn, components] : stepped) {
        bool isAnyGone = false;
        for (size_t i = 0; i < components.size(); ++i) {
            Component* component = components[i].Get();
            if (!component)
                isAnyGone = true;
            else if (component->isActivated)
                RunLifeStep(*component, "OnFrame", &Component::OnFrame);
        }
        // Erased after the loop, so that no index shifts and nobody misses a frame.
        if (isAnyGone) std::erase_if(components, [](auto& component) { return !component; });
    }
}

void Life::StepDestroyed() {
    // The size is read anew each time: objects queued by an `OnDestroyed` end in the same run.
    for (size_t i = 0; i < toDestroy.size(); ++i)
        if (GameObject* object = toDestroy[i].Get()) End(*object);
    toDestroy.clear();
}

void Life::FreeMemory() {
    std::vector<Referable*> freed;
    // Swapped out first, so a destructor that adds to `gone` can't disturb the loop.
    freed.swap(gone);
    for (Referable* one : freed) delete one;
}

void Life::TellPaused(bool paused) {
    for (Component* component : Scenes::All<Component>())
        if (component->IsActive())
            RunStep([&] { return Text(component->Class().name, "::OnPaused"); }, [&] { component->OnPaused(paused); });
}

}  // namespace engine
