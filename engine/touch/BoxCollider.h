#pragma once

#include "engine/objects/Component.h"

namespace engine {

// A box that rays hit, in its object's own space. It may be flat: the ground is one large flat box.
class BoxCollider : public Component {
public:
    vec3 Size() const { return size; }
    vec3 Center() const { return center; }
    void SetSize(vec3 size);
    void SetLayer(std::string layer);

    void OnActivated() override;
    void OnDeactivated() override;
    void OnMoved() override;

    FIELDS_OF(Component, size, center, layer)

private:
    void Join();
    void Leave();
    void Change();

    vec3 size{1};
    vec3 center{0};
    std::string layer = "Default";

    // Where it stands among the colliders that rays can hit.
    static constexpr size_t kNowhere = ~size_t(0);
    size_t joined = kNowhere;
    size_t place = 0;
};

// What a component beside a collider implements to be told of the pointer. The UI doesn't hide colliders: ask
// `EventSystem::IsPointerOverUI()`. A finger presses the nearest collider, which is also told of its release; enter and
// leave go to every collider under it, and lifting it leaves them all.
class PointerTarget {
public:
    virtual void OnPress() {}
    virtual void OnRelease() {}
    virtual void OnEnter() {}
    virtual void OnLeave() {}
};

// What a component beside a collider implements to be told of taps: a finger came down on it and was lifted there. Not
// through the UI, not at the end of a drag, a pan or a pinch.
class TapTarget {
public:
    virtual void OnTap() = 0;
};

}  // namespace engine
