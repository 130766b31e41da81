#include "engine/touch/PointerTargets.h"

#include <algorithm>

#include "engine/app/Log.h"
#include "engine/pictures/Camera.h"
#include "engine/touch/Picking.h"
#include "engine/touch/Touches.h"
#include "engine/ui/EventSystem.h"

namespace engine {

namespace {

std::vector<Ref<GameObject>> under;  // the finger, nearest first
Ref<GameObject> pressed;

void Tell(const Ref<GameObject>& ref, void (PointerTarget::*what)()) {
    GameObject* object = ref.Get();
    if (!object || !object->IsActiveInHierarchy()) return;
    const std::vector<Component*> components = object->Components();
    for (const Ref<Component> component : components) {
        if (!component || !component->IsActive()) continue;
        if (auto* target = dynamic_cast<PointerTarget*>(component.Get()))
            RunStep([&] { return Text("a touch on \"", object->name, "\""); }, [&] { (target->*what)(); });
    }
}

std::vector<Ref<GameObject>> ObjectsUnder(const Touch& touch) {
    std::vector<Ref<GameObject>> found;
    if (Camera* camera = Camera::Main())
        for (const Hit& hit : Picking::All(camera->RayThrough(touch.position))) found.push_back(hit.object);
    return found;
}

bool Has(const std::vector<Ref<GameObject>>& list, const Ref<GameObject>& object) {
    return std::find(list.begin(), list.end(), object) != list.end();
}

void MoveOver(std::vector<Ref<GameObject>> now) {
    const auto before = std::exchange(under, std::move(now));
    const auto after = under;
    for (auto& object : before)
        if (!Has(after, object)) Tell(object, &PointerTarget::OnLeave);
    for (auto& object : after)
        if (!Has(before, object)) Tell(object, &PointerTarget::OnEnter);
}

void Lift() {
    Tell(std::exchange(pressed, nullptr), &PointerTarget::OnRelease);
    MoveOver({});
}

}  // namespace

void detail::TellPointerTargets() {
    const Touch* touch = Touches::First();
    if (!touch || !EventSystem::IsInputOn()) return Lift();

    MoveOver(ObjectsUnder(*touch));
    if (touch->hasBegun && !under.empty()) Tell(pressed = under.front(), &PointerTarget::OnPress);
    if (touch->HasEnded()) Lift();
}

}  // namespace engine
