/*
 * Tells the components of picked objects when the first finger enters, leaves, presses, releases
 * or taps them. Each call casts a ray through the finger, compares what it meets with `under` from
 * the call before, and tells only the difference. Without a finger, or while input is off, Lift
 * ends whatever was still going on.
 */
#include "engine/touch/PointerTargets.h"

#include <algorithm>

#include "engine/app/Log.h"
#include "engine/data/Lists.h"
#include "engine/pictures/Camera.h"
#include "engine/touch/Picking.h"
#include "engine/touch/Touches.h"
#include "engine/ui/EventSystem.h"

namespace engine {

namespace {

std::vector<Ref<GameObject>> under;  // the finger, nearest first
Ref<GameObject> pressed;
Ref<GameObject> tapped;  // the nearest that wants taps, as long as the touch can become one

template <class Target> void Tell(const Ref<GameObject>& ref, void (Target::*what)()) {
    GameObject* object = ref.Get();
    if (!object || !object->IsActiveInHierarchy()) return;
    const std::vector<Component*> components = object->Components();
    for (const Ref<Component> component : components) {
        if (!component || !component->IsActive()) continue;
        if (auto* target = dynamic_cast<Target*>(component.Get()))
            RunStep([&] { return Text("a touch on \"", object->name, "\""); }, [&] { (target->*what)(); });
    }
}

std::vector<Ref<GameObject>> ObjectsUnder(const Touch& touch) {
    std::vector<Ref<GameObject>> found;
    if (Camera* camera = Camera::Main())
        for (const Hit& hit : Picking::All(camera->RayThrough(touch.position))) found.push_back(hit.object);
    return found;
}

void MoveOver(std::vector<Ref<GameObject>> now) {
    // `under` is already the new list when the handlers run. Going from {A, B} to {B, C}, A hears
    // OnLeave, then C hears OnEnter, and B hears nothing.
    const auto before = std::exchange(under, std::move(now));
    const auto after = under;
    for (auto& object : before)
        if (!Contains(after, object)) Tell(object, &PointerTarget::OnLeave);
    for (auto& object : after)
        if (!Contains(before, object)) Tell(object, &PointerTarget::OnEnter);
}

void Lift() {
    // This runs in every frame without a finger. `pressed` and `under` are emptied as they are
    // told, so a second call in a row tells nobody.
    tapped = nullptr;
    Tell(std::exchange(pressed, nullptr), &PointerTarget::OnRelease);
    MoveOver({});
}

// --- Taps ---

bool WantsTaps(const Ref<GameObject>& object) {
    const auto& all = object->Components();
    return std::ranges::any_of(
        all, [](const Component* each) { return each->IsEnabled() && dynamic_cast<const TapTarget*>(each); });
}

void FollowTap(const Touch& touch) {
    if (touch.hasBegun && !EventSystem::IsPointerOverUI()) {
        // Chosen at the press alone: the nearest that wants taps, even if something that doesn't
        // lies before it.
        const auto wanting = std::ranges::find_if(under, WantsTaps);
        if (wanting != under.end()) tapped = *wanting;
    }
    if (!tapped) return;
    if (touch.gesture != Gesture::Tap) tapped = nullptr;
    if (touch.phase == TouchPhase::Ended && !EventSystem::IsPointerOverUI())
        Tell(std::exchange(tapped, nullptr), &TapTarget::OnTap);
}

}  // namespace

void detail::TellPointerTargets() {
    const Touch* touch = Touches::First();
    if (!touch || !EventSystem::IsInputOn()) return Lift();

    MoveOver(ObjectsUnder(*touch));
    if (touch->hasBegun && !under.empty()) Tell(pressed = under.front(), &PointerTarget::OnPress);
    // Must come before Lift, which forgets `tapped`. A touch shorter than a frame gets enter,
    // press, tap, release and leave in this one call.
    FollowTap(*touch);
    if (touch->HasEnded()) Lift();
}

}  // namespace engine
