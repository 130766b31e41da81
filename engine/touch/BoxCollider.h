#pragma once

#include "engine/objects/Component.h"

namespace engine {

// A box that rays hit, in its object's own space. It may be flat: the ground is one large flat box.
class BoxCollider : public Component {
public:
    vec3 Size() const { return size; }
    vec3 Center() const { return center; }
    const std::string& Layer() const { return layer; }
    void SetSize(vec3 size);
    void SetCenter(vec3 center);
    void SetLayer(std::string layer);

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, size, center, layer)

private:
    vec3 size{1};
    vec3 center{0};
    std::string layer = "Default";
};

// What a component implements to be told of the pointer over a collider of its object, or of one above. The UI doesn't
// hide colliders: ask `EventSystem::IsPointerOverUI()`. Press and release go to the nearest collider, enter and leave
// to every one under the pointer.
class PointerTarget {
public:
    virtual void OnPress() {}
    virtual void OnRelease() {}
    virtual void OnEnter() {}
    virtual void OnLeave() {}
};

}  // namespace engine
