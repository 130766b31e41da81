#pragma once

#include "engine/pictures/Drawable.h"
#include "engine/pictures/SortingGroup.h"

namespace engine {

class Camera;

// All that stands in the world to be seen. It is drawn back to front: by layer, by order, by the distance along the
// camera's way, and then as it came.
class World {
public:
    static void Join(Drawable& drawable);
    static void Leave(Drawable& drawable);
    static void Join(SortingGroup& group);
    static void Leave(SortingGroup& group);

    static void Draw(Painter& painter, const Camera& camera);

private:
    struct Thing;
    static std::vector<Thing>& Things();
    static const std::vector<size_t>& FindSeen(std::vector<Thing>& things, const Camera& camera);
    static void GiveGroupPlaces(std::vector<Thing>& things, const GameObject& object, const SortingGroup& group,
                                uint32_t& part);
};

}  // namespace engine
