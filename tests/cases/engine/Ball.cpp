#include "engine/Engine.h"

using namespace engine;

namespace {

// A ball on the ground that comes to the finger, and lies where it was left at the next start.
class Ball : public Component {
public:
    void OnCreated() override {
        if (vec3 place; FromText(Settings::GetText("ball"), place)) object.SetPosition(place);
    }

    void OnFrame() override {
        if (Touches::Count() == 0) return;
        const Touch& touch = Touches::At(0);
        const Ray ray = Camera::Main()->RayThrough(touch.position);
        object.SetPosition(ray.from - ray.direction * (ray.from.y / ray.direction.y));
        if (touch.HasEnded()) Settings::SetText("ball", ToText(object.Position()));
    }

    FIELDS_OF(Component)
};
REGISTER(Ball)

}  // namespace
